import type { PackTemplate } from '@/data/records';

/** Returns the current price of one pack. */
export const priceOf = ({ sale, saleCost, cost }: PackTemplate): number => Number(sale ? saleCost : cost);

/** Returns the discount of a sale, in whole percent. */
export function savingOf(packTemplate: PackTemplate): number {
  const cost = Number(packTemplate.cost);
  return cost > 0 ? Math.round(((cost - Number(packTemplate.saleCost)) / cost) * 100) : 0;
}
