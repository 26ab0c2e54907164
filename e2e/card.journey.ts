import { journey } from './frame/journey';
import type { Player } from './frame/Player';

/** The card's web page draws this level. */
const drawsLevel = (player: Player, level: number) =>
  player.page.locator(`iframe[src*="level=${level}"]`).waitFor({ state: 'attached' });

export default journey(
  'A collector takes a card in the hand, turns it over and levels it up',
  async (player) => {
    await player.opensSignedIn();
    await player.taps('Library');
    await player.taps(/^Core/);
    await player.taps(/Mastery Roles/i);
    // The only copy, whose front is a page of its own.
    await player.taps(/^rudyy/);
    await player.sees('LEVEL UP');
    await drawsLevel(player, 1);
    await player.shows('front');

    // Over the page that draws the front, and over a back that scrolls.
    await player.swipes([300, 420], [80, 420]);
    await player.taps('HISTORY');
    await player.sees('Card History');
    await player.shows('history');
    await player.taps('STATS');
    const figures = player.page.getByText('Stats Per Round');
    const before = await figures.boundingBox();
    await player.swipes([195, 560], [195, 380]);
    const after = await figures.boundingBox();
    if (!before || !after || after.y >= before.y) throw new Error('The back does not scroll');
    await player.sees('ACCURACY');
    await player.swipes([100, 420], [320, 420]);
    await player.seesNoMore('ACCURACY');

    await player.taps(/LEVEL UP/);
    await player.taps('UPGRADE');
    await player.sees('RENDERING NEW CARD');
    await player.shows('rising', { atOnce: true });
    await player.seesNoMore('RENDERING NEW CARD');
    await drawsLevel(player, 2);
    await player.shows('new picture');

    await player.taps('Item Info');
    await player.sees('CARD ID');
    await player.shows('info');
    await player.taps('Close');
    await player.taps('Close');
    await player.sees(/^3\/4 COLLECTED$/i);
  },
  { isLean: true },
);
