import type { Card, CardTemplate, Funds } from '@/data/records';
import type { LevelCost } from '@/routes/rosters';
import { chooseUpgradeCost } from '@/screens/Collection/shared';

/** The next level's price in the coin that the user should pay with; nothing for a card without one. */
export function chooseLevelCost(
  { level }: Pick<Card, 'level'>,
  template: Pick<CardTemplate, 'level'> | undefined,
  funds?: Partial<Funds>,
): LevelCost | undefined {
  const next = String((level || 1) + 1);
  const { deruduvi, silvercoins } = template?.level?.costs ?? {};
  return chooseUpgradeCost({ deruduvi: deruduvi?.[next], silvercoins: silvercoins?.[next] }, funds);
}

/** The bonus of the next level, where a card without a level counts as one of level 0. */
export const nextBonus = ({ level = 0 }: Pick<Card, 'level'>, template?: Pick<CardTemplate, 'level'>) =>
  template?.level?.bonuses?.[String(level + 1)] ?? 0;

export const HIGHEST_LEVEL = 5;
