import type { Card, CardTemplate, Funds } from '@/data/records';
import type { LevelCost } from '@/routes/rosters';
import { chooseUpgradeCost } from '@/screens/Collection/shared';

/**
 * Returns the price of the next level, in the currency that suits the user's balances. Undefined if it has no price.
 */
export function chooseLevelCost(
  { level }: Pick<Card, 'level'>,
  template: Pick<CardTemplate, 'level'> | undefined,
  funds?: Partial<Funds>,
): LevelCost | undefined {
  const next = String((level || 1) + 1);
  const { deruduvi, silvercoins } = template?.level?.costs ?? {};
  return chooseUpgradeCost({ deruduvi: deruduvi?.[next], silvercoins: silvercoins?.[next] }, funds);
}

export const nextBonus = ({ level = 0 }: Pick<Card, 'level'>, template?: Pick<CardTemplate, 'level'>) =>
  template?.level?.bonuses?.[String(level + 1)] ?? 0;

export const HIGHEST_LEVEL = 5;
