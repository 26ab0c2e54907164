import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';
import type { User } from './helpers/User';

const PACK = 'Diamond Pack 2022';
const PRICE = 9.99;

const summaryRows = (user: User) => user.page.getByText(/^(NEW! \+\d+|OWNED)$/).filter({ visible: true });

export default journey(
  'Users can buy several packs, open them and see what was inside',
  async (user) => {
    await user.opensAppSignedIn();
    const start = await fetchInventory(user.service);
    await user.taps('Packs');
    await user
      .finds(/^PACKS/)
      .getByText(String(start.packs))
      .waitFor();
    await user.takesScreenshot('store');

    await user.taps(new RegExp(PACK));
    await user.sees('Content Distribution');
    const slider = user.page.getByRole('slider');
    const { width = 0 } = (await slider.boundingBox()) ?? {};
    // The slider has 30 steps. This is the third.
    await slider.tap({ position: { x: 10 + (width - 20) * (2 / 29), y: 20 } });
    await user.sees('×3');
    await user.takesScreenshot('pack');
    await user.taps(/^Buy Now/);
    await user.taps('CONFIRM');
    await user.sees('Successfully bought packs');

    const bought = await fetchInventory(user.service);
    expectValues(bought, { ...start, usd: start.usd - 3 * PRICE, packs: start.packs + 3 });
    await user.taps('Close');
    await user.sees(`$${bought.usd.toFixed(2)}`);
    await user
      .finds(/^PACKS/)
      .getByText(String(bought.packs))
      .waitFor();

    await user.taps(/^PACKS/);
    await user.sees('My Packs');
    await user.takesScreenshot('my packs');
    await user.taps(new RegExp(PACK));
    await user.sees(/^1\/\d+$/);
    await user.takesScreenshot('carousel');
    // The carousel is wider than the screen. A swipe must scroll only the carousel, not the whole page.
    await user.swipes([370, 130], [60, 130]);
    if (await user.page.evaluate(() => visualViewport?.pageLeft))
      throw new Error('The page has scrolled sideways');
    await user.taps('OPEN PACK');
    await user.finds('SKIP ANIMATION').waitFor();
    await user.takesScreenshot('opening', { immediately: true });
    await user.sees('Swipe To View Next Item');
    await user.takesScreenshot('first card');

    const opened = await fetchInventory(user.service);
    const itemCount = opened.items - start.items;
    if (itemCount < 5) throw new Error(`The pack had ${itemCount} items`);
    for (let item = 0; item < itemCount; item += 1) {
      await user.swipes([195, 460], [item % 2 ? 20 : 370, 430]);
      if (item === 0) await user.takesScreenshot('next card', { immediately: true });
      await user.page.waitForTimeout(700);
    }
    await user.sees('Pack Summary');
    await summaryRows(user)
      .nth(itemCount - 1)
      .waitFor();
    expectValues(
      { rows: await summaryRows(user).count(), packs: opened.packs },
      { rows: itemCount, packs: bought.packs - 1 },
    );
    await user.takesScreenshot('summary');

    await user.taps('OPEN ANOTHER');
    await user.skipsToSummary();
    await user.sees('Pack Summary');
    const end = await fetchInventory(user.service);
    expectValues({ usd: end.usd, packs: end.packs }, { usd: bought.usd, packs: bought.packs - 2 });
    await user.taps('CLOSE');
    await user.sees(/^1\/\d+$/);
    await user.taps('Back');
    await user.taps('Close');
    await user
      .finds(/^PACKS/)
      .getByText(String(end.packs))
      .waitFor();
  },
  { isLean: true },
);

function expectValues(actual: Record<string, number>, expected: Record<string, number>) {
  for (const [name, value] of Object.entries(expected)) {
    const found = actual[name] ?? Number.NaN;
    if (!(Math.abs(found - value) < 0.001)) throw new Error(`${name}: ${found} instead of ${value}`);
  }
}
