import { wholePercent } from '@/data/format/wholePercent';
import type { Card } from '@/data/records';

export const LEVELS = [1, 2, 3, 4, 5];

/** How much the level adds to the card's stats, in percent. */
export const bonusPercent = ({ levelBonus = 0 }: Partial<Pick<Card, 'levelBonus'>>): number =>
  wholePercent(levelBonus);
