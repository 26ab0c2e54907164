import { journey } from './frame/journey';
import type { Player } from './frame/Player';
import { wealthOf } from './frame/wealth';

const PACK = 'Diamond Pack 2022';
const PRICE = 9.99;

const rows = (player: Player) => player.page.getByText(/^(NEW! \+\d+|OWNED)$/).filter({ visible: true });

export default journey(
  'A collector buys three packs, opens two and sees what was inside',
  async (player) => {
    await player.opensSignedIn();
    const start = await wealthOf(player.service);
    await player.taps('Packs');
    await player
      .finds(/^PACKS/)
      .getByText(String(start.packs))
      .waitFor();
    await player.shows('store');

    await player.taps(new RegExp(PACK));
    await player.sees('Content Distribution');
    const slider = player.page.getByRole('slider');
    const { width = 0 } = (await slider.boundingBox()) ?? {};
    // The third of thirty places.
    await slider.tap({ position: { x: 10 + (width - 20) * (2 / 29), y: 20 } });
    await player.sees('×3');
    await player.shows('pack');
    await player.taps(/^Buy Now/);
    await player.taps('CONFIRM');
    await player.sees('Successfully bought packs');

    const bought = await wealthOf(player.service);
    check(bought, { ...start, usd: start.usd - 3 * PRICE, packs: start.packs + 3 });
    await player.taps('Close');
    await player.sees(`$${bought.usd.toFixed(2)}`);
    await player
      .finds(/^PACKS/)
      .getByText(String(bought.packs))
      .waitFor();

    await player.taps(/^PACKS/);
    await player.sees('My Packs');
    await player.shows('own packs');
    await player.taps(new RegExp(PACK));
    await player.sees(/^1\/\d+$/);
    await player.shows('carousel');
    // The packs beside it must not let a finger pull the whole page along.
    await player.swipes([370, 130], [60, 130]);
    if (await player.page.evaluate(() => visualViewport?.pageLeft))
      throw new Error('The app slides sideways');
    await player.taps('OPEN PACK');
    await player.finds('SKIP ANIMATION').waitFor();
    await player.shows('opening', { atOnce: true });
    await player.sees('Swipe To View Next Item');
    await player.shows('first card');

    const opened = await wealthOf(player.service);
    const found = opened.items - start.items;
    if (found < 5) throw new Error(`The pack held ${found} items`);
    for (let item = 0; item < found; item += 1) {
      await player.swipes([195, 460], [item % 2 ? 20 : 370, 430]);
      if (item === 0) await player.shows('next card', { atOnce: true });
      await player.page.waitForTimeout(700);
    }
    await player.sees('Pack Summary');
    await rows(player)
      .nth(found - 1)
      .waitFor();
    check(
      { rows: await rows(player).count(), packs: opened.packs },
      { rows: found, packs: bought.packs - 1 },
    );
    await player.shows('summary');

    await player.taps('OPEN ANOTHER');
    await player.skipsCards();
    await player.sees('Pack Summary');
    const end = await wealthOf(player.service);
    check({ usd: end.usd, packs: end.packs }, { usd: bought.usd, packs: bought.packs - 2 });
    await player.taps('CLOSE');
    await player.sees(/^1\/\d+$/);
    await player.taps('Back');
    await player.taps('Close');
    await player
      .finds(/^PACKS/)
      .getByText(String(end.packs))
      .waitFor();
  },
  { isLean: true },
);

function check(actual: Record<string, number>, expected: Record<string, number>) {
  for (const [name, value] of Object.entries(expected)) {
    const is = actual[name] ?? Number.NaN;
    if (!(Math.abs(is - value) < 0.001)) throw new Error(`${name}: ${is} instead of ${value}`);
  }
}
