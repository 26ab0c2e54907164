import type { Route } from 'playwright-core';
import { journey } from './frame/journey';

export default journey('A collector taps twice, and goes on while a tab is still loading', async (player) => {
  await player.opensSignedIn();
  // The close button comes beneath the finger, and after it the balance again.
  await player.tapsImpatiently(/add funds$/, 250, 1000);
  await player.sees('Add Balance');
  await player.page.waitForTimeout(1300);
  await player.tapsImpatiently('Close', 250, 1000);
  await player.seesNoMore('Add Balance');
  await player.page.waitForTimeout(500);
  await player.seesNoMore('Add Balance');

  await player.sees('CONTENT CALENDAR');
  const held: Route[] = [];
  await player.page.route('**/*.js', (code) => void held.push(code));
  await player.taps('Packs');
  await player.seesNoMore('CONTENT CALENDAR');
  await player.page.getByRole('progressbar', { name: 'Loading' }).filter({ visible: true }).waitFor();
  await player.taps('Home');
  await player.sees('CONTENT CALENDAR');

  player.expectsError(/ERR_FAILED/);
  for (const code of held) await code.abort();
  await player.page.unroute('**/*.js');
  await player.taps('Packs');
  await player.taps('TRY AGAIN');
  await player.sees('SHOP');

  await player.page.route('**/*.js', (code) => code.abort());
  await player.taps(/Diamond Pack 2022/);
  await player.sees('We couldn’t load this.');
  await player.shows('no code');
  await player.taps('GO BACK');
  await player.sees('SHOP');
});
