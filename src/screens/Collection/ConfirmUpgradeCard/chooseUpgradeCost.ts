import type { Funds, UpgradeLevelCosts } from '@/data/records';

export interface UpgradeCost {
  costType: 'deruduvi' | 'silvercoins';
  price: number;
}

/**
 * The coin that the next level is paid with: silver coins, unless only the nuvcoins suffice or are taken.
 * Undefined when the card has no price.
 */
export function chooseUpgradeCost(
  { deruduvi = 0, silvercoins = 0 }: UpgradeLevelCosts,
  funds: Partial<Funds> = {},
): UpgradeCost | undefined {
  // A balance that isn't known is neither enough nor too little.
  const onlyNuvcoinsSuffice = Number(funds.deruduvi) >= deruduvi && Number(funds.silvercoins) < silvercoins;
  if (deruduvi > 0 && (silvercoins === 0 || onlyNuvcoinsSuffice)) {
    return { costType: 'deruduvi', price: deruduvi };
  }
  return silvercoins > 0 ? { costType: 'silvercoins', price: silvercoins } : undefined;
}
