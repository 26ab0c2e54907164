import type { GameBreakdown, GameSide } from '@/data/records';
import { colors } from '@/theme/colors';

/** Both sides with their colors, the defenders first. */
export const sidesOf = ({ user1, user2 }: GameBreakdown) => [
  { side: user1.side === 'ct' ? user1 : user2, color: colors.gameCT },
  { side: user1.side === 't' ? user1 : user2, color: colors.gameT },
];

/** A side's chance to win, in percent. The service may send it as a string. */
export const chanceOf = ({ winChance }: GameSide): number => Number(winChance);

export const chanceText = (side: GameSide): string => `${chanceOf(side).toFixed(1)}%`;
