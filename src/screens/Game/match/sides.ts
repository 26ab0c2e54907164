import type { GameBreakdown, GameSide } from '@/data/records';
import { colors } from '@/theme/colors';

/** The side that defends, then the one that attacks, each with its colour. */
export const sidesOf = ({ user1, user2 }: GameBreakdown) => [
  { side: user1.side === 'ct' ? user1 : user2, color: colors.gameCT },
  { side: user1.side === 't' ? user1 : user2, color: colors.gameT },
];

/** Per cent; the service may send it as text. */
export const chanceOf = ({ winChance }: GameSide): number => Number(winChance);

export const chanceText = (side: GameSide): string => `${chanceOf(side).toFixed(1)}%`;
