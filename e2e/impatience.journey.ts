import type { Route } from 'playwright-core';
import { journey } from './frame/journey';

export default journey('A collector taps twice, and goes on while a tab is still loading', async (player) => {
  await player.opensSignedIn();
  /** Taps on and on for a moment once something else has come beneath the finger. */
  const tapsHastily = async (name: string | RegExp) => {
    const { x = 0, y = 0, width = 0, height = 0 } = (await player.finds(name).boundingBox()) ?? {};
    await player.page.evaluate(
      async ([left, top]) => {
        const first = document.elementFromPoint(left, top);
        let end = Number.POSITIVE_INFINITY;
        for (let now = 0; now < end; now = await new Promise(requestAnimationFrame)) {
          const touched = document.elementFromPoint(left, top);
          if (touched !== first && end === Number.POSITIVE_INFINITY) end = now + 100;
          if (now === 0 || touched !== first) {
            touched?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
          }
        }
      },
      [x + width / 2, y + height / 2] as const,
    );
  };

  // The close button comes beneath the finger, and after it the balance again.
  await tapsHastily(/add funds$/);
  await player.sees('Add Balance');
  // The balance's button drops quick taps by itself.
  await player.page.waitForTimeout(1100);
  await tapsHastily('Close');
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
  await player.sees('This could not be loaded.');
  await player.shows('no code');
  await player.taps('GO BACK');
  await player.sees('SHOP');
});
