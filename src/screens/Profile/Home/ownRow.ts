import { percentageOf } from '@/data/format/percentageOf';
import type { LeaderboardListEntry } from '@/data/records';
import type { RowsAroundUser } from './slice';

/** Sorted by rank, because JavaScript returns whole-number keys in ascending order. */
const rowsOf = (rows: RowsAroundUser) => Object.values(rows);

export const ownRow = (rows: RowsAroundUser | undefined, userId: number): LeaderboardListEntry | undefined =>
  rows && rowsOf(rows).find(({ user }) => user.id === userId);

/** Returns the user's row and its neighbors. If no row is the user's, returns only the first row. */
export function excerptOf(rows: RowsAroundUser, userId: number): LeaderboardListEntry[] {
  const own = rowsOf(rows).findIndex(({ user }) => user.id === userId);
  return rowsOf(rows).slice(Math.max(0, own - 1), own + 2);
}

export const progressOf = ({ entityCount, totalEntities }: LeaderboardListEntry) =>
  percentageOf(entityCount, totalEntities);
