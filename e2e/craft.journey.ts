import type { OwnedCardIds, OwnUser } from '@service/records';
import type { Locator } from 'playwright-core';
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';
import type { LocalService } from './helpers/LocalService';

async function fetchCardIds(service: LocalService): Promise<number[]> {
  const { id } = await service.get<OwnUser>('user/info');
  const owned = await service.get<OwnedCardIds[]>(`collections/users/${id}/cardids?categoryId=1`);
  return owned.flatMap(({ cardIds }) => cardIds);
}

/** Returns how much of an element is visible, from 0 to 1: a scroll view may cut off the rest. */
const visiblePart = (target: Locator) =>
  target.evaluate(
    (element) =>
      new Promise<number>((resolve) => {
        new IntersectionObserver(([entry]) => resolve(entry?.intersectionRatio ?? 0)).observe(element);
      }),
  );

export default journey(
  'Users can craft a better card from five dupes',
  async (user) => {
    const { service } = user;
    await user.opensAppSignedIn();
    const start = await fetchInventory(service);
    const before = await fetchCardIds(service);

    await user.taps('Crafting');
    await user.sees('Uncommon Player');
    await user.takesScreenshot('plans');
    await user.taps(/^Uncommon Player/);
    await user.sees('POSSIBLE REWARDS');
    const commons = Number(await user.page.getByText(/^\d+$/).last().textContent());
    await user.takesScreenshot('recipe');
    await user.taps('START');
    await user.sees('0/5');
    await user.takesScreenshot('nothing selected');
    await user.taps('AUTOFILL');
    await user.sees('5/5');
    await user.takesScreenshot('filled');
    await user.taps(/^BEGIN CRAFT/);
    await user.takesScreenshot('confirmation');
    const odds = user.page.getByText('1 of 8').locator('..').last();
    await user.waitsForAnimations(odds);
    if ((await visiblePart(odds)) < 0.95) throw new Error('The prize’s badge is cut off');
    await user.taps('CRAFT NOW');
    await user.sees('Confirm Skip');
    await user.takesScreenshot('price of skipping');
    await user.taps('SKIP');
    await user.skipsAnimation();
    await user.sees('Swipe To View Next Item');
    await user.takesScreenshot('prize');
    await user.skipsToSummary();
    await user.sees('Crafting Summary');
    await user.takesScreenshot('summary');

    const after = await fetchCardIds(service);
    const used = before.filter((id) => !after.includes(id));
    const crafted = after.filter((id) => !before.includes(id));
    const { silvercoins, craftingcoins } = await fetchInventory(service);
    const paid = [start.silvercoins - silvercoins, start.craftingcoins - craftingcoins];
    if (used.length !== 5 || crafted.length !== 1 || String(paid) !== '100,20') {
      throw new Error(`Got ${crafted.length} cards for ${used.length} cards and ${paid} coins`);
    }

    await user.taps('CLOSE');
    await user.taps('Crafting');
    await user.taps(/^Uncommon Player/);
    await user.sees(String(commons - 5));
  },
  { isLean: true },
);
