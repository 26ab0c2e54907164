import type { Card } from '@/data/records';

/** Every level that a card can have. */
export const LEVELS = [1, 2, 3, 4, 5];

/** What the level adds to the card's stats. Fractions are inexact: 0.29 × 100 is a little less than 29. */
export const bonusPercent = ({ levelBonus = 0 }: Partial<Pick<Card, 'levelBonus'>>): number =>
  Math.floor(Number((100 * levelBonus).toFixed(4)));
