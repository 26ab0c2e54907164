import type { Funds, UpgradeLevelCosts } from '@/data/records';

export interface UpgradeCost {
  costType: 'deruduvi' | 'silvercoins';
  price: number;
}

/**
 * Chooses the currency for a card's next level: silver coins, unless the level only costs nuvcoins or the user can only
 * afford those. Returns undefined if the level has no price.
 */
export function chooseUpgradeCost(
  { deruduvi = 0, silvercoins = 0 }: UpgradeLevelCosts,
  funds: Partial<Funds> = {},
): UpgradeCost | undefined {
  // An unknown balance becomes NaN, so its comparison is false.
  const canOnlyAffordNuvcoins = Number(funds.deruduvi) >= deruduvi && Number(funds.silvercoins) < silvercoins;
  if (deruduvi > 0 && (silvercoins === 0 || canOnlyAffordNuvcoins)) {
    return { costType: 'deruduvi', price: deruduvi };
  }
  return silvercoins > 0 ? { costType: 'silvercoins', price: silvercoins } : undefined;
}
