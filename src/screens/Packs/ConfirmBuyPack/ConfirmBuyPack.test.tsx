import { fireEvent, screen } from '@testing-library/react-native';
import { addFullscreenNotification } from '@/routes/fullscreen';
import { confirmBuyPack } from '@/routes/packs';
import { plainPage, run, startPlain, wait } from '@/testing/plainPages';
import { startSignedIn } from '@/testing/startSignedIn';

test('news that comes while a pack is paid for waits until the question has closed', async () => {
  const { connection } = await startSignedIn();
  const [packTemplate] = connection.world.catalogue.packTemplates;
  await startPlain({ screen: plainPage('summary') });
  await run(() => confirmBuyPack({ packTemplate, openAfterBuying: true }));

  await connection.dev('fault', { path: 'packs/buy', kind: 'slow', seconds: 0.3, times: 1 });
  await run(() => fireEvent.press(screen.getByText('CONFIRM')));
  await run(() => addFullscreenNotification({ title: 'Token received', subtitle: 'It is yours' }));
  // Above the question the news would have it built anew, ready to be confirmed a second time.
  expect(screen.queryByText('Token received')).toBeNull();
  expect(screen.getByText('Confirm Purchase')).toBeTruthy();

  while (screen.queryByText('Confirm Purchase')) await wait(50);
  expect(screen.getByText('Token received')).toBeTruthy();
});
