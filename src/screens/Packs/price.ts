import type { PackTemplate } from '@/data/records';

/** What one pack costs now. */
export const priceOf = ({ sale, saleCost, cost }: PackTemplate): number => Number(sale ? saleCost : cost);

/** How much cheaper the pack is on sale, in whole per cent. */
export function savingOf(packTemplate: PackTemplate): number {
  const cost = Number(packTemplate.cost);
  return cost > 0 ? Math.round(((cost - Number(packTemplate.saleCost)) / cost) * 100) : 0;
}
