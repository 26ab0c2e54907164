import { screen, waitFor } from '@testing-library/react-native';
import { addFullscreenNotification } from '@/routes/fullscreen';
import { confirmBuyPack } from '@/routes/packs';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { mockAppState } from '@/testing/mockAppState';
import { openApp, press, settle } from '@/testing/openApp';
import { setBuyPackSuccess } from './slice';

async function startAsking(fault?: object) {
  const { connection, store } = await openApp(() => {});
  const [packTemplate] = connection.world.catalogue.packTemplates;
  if (fault) await connection.dev('fault', fault);
  // As it is shown by now, whatever becomes of it.
  const shown = packTemplate && { ...packTemplate };
  await settle(() => confirmBuyPack({ packTemplate: shown, openAfterBuying: true }));
  return { connection, store };
}

test('news that comes while a pack is paid for waits until the question has closed', async () => {
  await startAsking();
  const answer = holdNextAnswer('packs/buy');
  await press('CONFIRM');
  await settle(() => addFullscreenNotification({ title: 'Token received', subtitle: 'It is yours' }));
  // Above the question the news would have it built anew, ready to be confirmed a second time.
  expect(screen.queryByText('Token received')).toBeNull();
  expect(screen.getByText('Confirm Purchase')).toBeTruthy();

  await settle(answer);
  // Several screens load their code in between, which takes its time on a busy machine.
  await waitFor(() => expect(screen.queryByText('Confirm Purchase')).toBeNull(), { timeout: 25_000 });
  expect(await screen.findByText('Token received')).toBeTruthy();
});

test('an order that waits for a new session can’t be given a second time', async () => {
  const { connection } = await startAsking();
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeEnabled());
  await connection.dev('expire-sessions', { user: 'collector' });
  const answer = holdNextAnswer('auth/refresh-jwt');
  connection.calls.length = 0;
  await press('CONFIRM');
  await waitFor(() => expect(connection.calls).toContain('POST auth/refresh-jwt?'));
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  await settle(answer);
  await waitFor(() => expect(screen.queryByText('Confirm Purchase')).toBeNull(), { timeout: 25_000 });
});

test('nothing can be bought at a price that nobody knows', async () => {
  const { connection } = await startAsking({ path: 'packs/template/*', kind: 'drop' });
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  // The cache tries twice before it gives up.
  await screen.findByRole('button', { name: 'TRY AGAIN' });
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await press('CONFIRM');
  await waitFor(() => expect(connection.calls.join()).toContain('POST packs/buy'));
});

test('a price that has changed while the phone lay aside is seen before it is paid', async () => {
  const change = mockAppState();
  const { connection } = await startAsking();
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeEnabled());
  Object.assign(connection.world.catalogue.packTemplates[0] ?? {}, { cost: 12 });
  await change('background', 'active');
  await screen.findByText('The price has changed.');
});

test('another pack’s order that comes to light meanwhile doesn’t end the question', async () => {
  const { connection, store } = await startAsking();
  const answer = holdNextAnswer('packs/buy');
  await press('CONFIRM');
  await waitFor(() => expect(connection.calls.join()).toContain('POST packs/buy'));
  const found = { success: true, boughtPackId: 1, boughtPackTemplateId: 0 };
  await settle(() => store.dispatch(setBuyPackSuccess(found)));
  expect(screen.getByText('Confirm Purchase')).toBeTruthy();
  await settle(answer);
  await waitFor(() => expect(screen.queryByText('Confirm Purchase')).toBeNull());
});
