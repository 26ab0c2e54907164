import type { PackTemplate } from '@/data/records';

export const priceOf = ({ sale, saleCost, cost }: PackTemplate): number => Number(sale ? saleCost : cost);

/** Returns the discount of a sale, in whole percent. */
export function savingOf(packTemplate: PackTemplate): number {
  const cost = Number(packTemplate.cost);
  return cost > 0 ? Math.round(((cost - Number(packTemplate.saleCost)) / cost) * 100) : 0;
}
