import type { PackTemplate } from '@/data/records';

/** What one pack costs now. */
export const priceOf = ({ sale, saleCost, cost }: PackTemplate): number => (sale ? saleCost : cost);

/** How much cheaper the pack is on sale, in whole per cent. */
export const savingOf = ({ saleCost, cost }: PackTemplate): number =>
  cost > 0 ? Math.round(((cost - saleCost) / cost) * 100) : 0;
