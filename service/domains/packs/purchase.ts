/*
 * Sells packs from the store. buyPacks checks the amount, asks obstacle whether the pack can be
 * bought, and then takes the money, lowers the stock, adds the packs, and reports the purchase to
 * alerts and quests. The payment comes before the other changes because it is refused when the
 * user has too few coins, and then nothing else may have changed.
 */
import type { PackTemplate } from '@service/records';
import { refuse } from '../../core/Refusal';
import { NOT_FOR_SALE } from '../../world/catalogue/packPlans';
import type { World } from '../../world/World';
import { advanceQuests } from '../quests/book';

const MAX_AMOUNT = 30;

const priceOf = ({ sale, saleCost, cost }: PackTemplate) => (sale ? saleCost : cost);

/** Returns why the pack can't be bought now, or nothing if it can. */
function obstacle(template: PackTemplate, amount: number, now: number): string | undefined {
  const { cost, acquireType, starter, limited, legacy, comingSoon, inventoryCount } = template;
  const { purchaseStart, purchaseEnd } = template;
  // The order of the checks decides which reason the user sees when several apply.
  if (cost >= NOT_FOR_SALE || !acquireType.includes('store') || starter || limited || legacy) {
    return 'This pack isn’t for sale.';
  }
  if (comingSoon || (purchaseStart && Date.parse(purchaseStart) > now)) {
    return 'This pack isn’t on sale yet.';
  }
  // The start is inclusive and the end exclusive: at the exact end time, the sale is over.
  if (!purchaseStart || !purchaseEnd || Date.parse(purchaseEnd) <= now) {
    return 'This sale has ended.';
  }
  if (inventoryCount < 1) return 'This pack is sold out.';
  if (inventoryCount < amount) return `Only ${inventoryCount} of these packs left.`;
  return undefined;
}

/** Returns the ids of the new packs. */
export function buyPacks(world: World, userId: number, template: PackTemplate, amount: number): number[] {
  // Has to come before the price is worked out: an amount of -2 at 250 coins would add 500 coins
  // instead of taking them.
  if (!Number.isSafeInteger(amount) || amount < 1 || amount > MAX_AMOUNT) {
    refuse(`You can buy up to ${MAX_AMOUNT} packs at once.`);
  }
  const reason = obstacle(template, amount, world.clock.now());
  if (reason) refuse(reason);

  const price = priceOf(template) * amount;
  world.funds.change(
    userId,
    { [template.costType]: -price },
    amount === 1 ? 'Bought pack' : `Bought ${amount} packs`,
    template.name,
  );
  template.inventoryCount -= amount;
  const ids = Array.from({ length: amount }, () => world.items.addPack(template.id, userId).id);
  world.alerts.add(userId, 'pack-purchased', { packTemplate: { name: template.name }, amount });
  advanceQuests(world, userId, 'buyPack', amount, template.categoryId);
  return ids;
}
