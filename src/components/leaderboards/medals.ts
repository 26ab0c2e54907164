/*
 * Maps ranks 1 to 3 to a pair of theme colors.
 */
import { colors } from '@/theme/colors';

interface Medal {
  color: string;
  fade: string;
}

const MEDALS = new Map<number, Medal>([
  [1, { color: colors.gold, fade: colors.darkerPurple }],
  [2, { color: colors.silver, fade: colors.silverBack }],
  [3, { color: colors.bronze, fade: colors.bronzeBack }],
]);

/**
 * Undefined from rank 4 on, so callers need a look without a medal.
 */
export const medalOf = (rank: number): Medal | undefined => MEDALS.get(rank);
