/*
 * Opens the purchase dialog in the running app and checks when it can be confirmed, when it closes
 * and which price it shows. `startAsking` signs in, optionally plants a fault, and opens the
 * dialog for the first pack template of the simulated catalogue. The tests then hold back an
 * answer or change the simulated world, and look at the dialog in that in-between state. An answer
 * has to be held before the press that causes its request.
 */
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
  // Comes before the dialog opens, so that the dialog's first price request already meets the
  // fault.
  if (fault) await connection.dev('fault', fault);
  // A copy: the dialog must keep the old price when a test changes the template.
  const shown = packTemplate && { ...packTemplate };
  await settle(() => confirmBuyPack({ packTemplate: shown, openAfterBuying: true }));
  return { connection, store };
}

test('a full-screen notification that arrives during a purchase waits until the dialog has closed', async () => {
  await startAsking();
  // Keeps the purchase pending while the notification arrives; `settle(answer)` below lets it
  // finish.
  const answer = holdNextAnswer('packs/buy');
  await press('CONFIRM');
  await settle(() => addFullscreenNotification({ title: 'Token received', subtitle: 'It is yours' }));
  // If the notification opened above the dialog, the dialog would be mounted again, and could be confirmed twice.
  expect(screen.queryByText('Token received')).toBeNull();
  expect(screen.getByText('Confirm Purchase')).toBeTruthy();

  await settle(answer);
  // Several screens load their code first, which takes a while on a busy machine.
  await waitFor(() => expect(screen.queryByText('Confirm Purchase')).toBeNull(), { timeout: 25_000 });
  expect(await screen.findByText('Token received')).toBeTruthy();
});

test('a purchase that waits for a new session token can’t be confirmed twice', async () => {
  const { connection } = await startAsking();
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeEnabled());
  await connection.dev('expire-sessions', { user: 'collector' });
  const answer = holdNextAnswer('auth/refresh-jwt');
  // Forgets the earlier calls, so that the refresh found below must have been caused by this
  // press.
  connection.calls.length = 0;
  await press('CONFIRM');
  await waitFor(() => expect(connection.calls).toContain('POST auth/refresh-jwt?'));
  // The purchase still counts as loading while the token is being refreshed, which keeps the
  // button disabled.
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  await settle(answer);
  await waitFor(() => expect(screen.queryByText('Confirm Purchase')).toBeNull(), { timeout: 25_000 });
});

test('a pack can’t be bought until its price has loaded', async () => {
  const { connection } = await startAsking({ path: 'packs/template/*', kind: 'drop' });
  // The template passed to the dialog has a price, but that alone doesn't enable the button: the
  // price request must have ended first.
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  // The query retries once before it fails.
  await screen.findByRole('button', { name: 'TRY AGAIN' });
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await press('CONFIRM');
  await waitFor(() => expect(connection.calls.join()).toContain('POST packs/buy'));
});

test('a price that has changed while the app was in the background is shown before the user pays', async () => {
  const change = mockAppState();
  const { connection } = await startAsking();
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeEnabled());
  // Changes the service's template and not the copy in the dialog, so the refetch on return finds
  // a price that differs from the seen one.
  Object.assign(connection.world.catalogue.packTemplates[0] ?? {}, { cost: 12 });
  await change('background', 'active');
  await screen.findByText('The price has changed.');
});

test('the dialog stays open when an earlier purchase of another pack turns out to have succeeded', async () => {
  const { connection, store } = await startAsking();
  const answer = holdNextAnswer('packs/buy');
  await press('CONFIRM');
  await waitFor(() => expect(connection.calls.join()).toContain('POST packs/buy'));
  // The slice stores template id 0 as null, so this success doesn't match the pack in the dialog.
  const found = { success: true, boughtPackId: 1, boughtPackTemplateId: 0 };
  // The user has already pressed CONFIRM here, so only the comparison of template ids keeps the
  // dialog open.
  await settle(() => store.dispatch(setBuyPackSuccess(found)));
  expect(screen.getByText('Confirm Purchase')).toBeTruthy();
  await settle(answer);
  await waitFor(() => expect(screen.queryByText('Confirm Purchase')).toBeNull());
});
