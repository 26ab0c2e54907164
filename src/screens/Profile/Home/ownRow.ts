import { percentageOf } from '@/data/format/percentageOf';
import type { LeaderboardListEntry } from '@/data/records';
import type { RowsAroundUser } from './slice';

/** By rank, rising: object keys that are whole numbers come in that order. */
const rowsOf = (rows: RowsAroundUser) => Object.values(rows);

export const ownRow = (rows: RowsAroundUser | undefined, userId: number): LeaderboardListEntry | undefined =>
  rows && rowsOf(rows).find(({ user }) => user.id === userId);

/** The user's row between its neighbours; the first row alone where the user is in none. */
export function excerptOf(rows: RowsAroundUser, userId: number): LeaderboardListEntry[] {
  const own = rowsOf(rows).findIndex(({ user }) => user.id === userId);
  return rowsOf(rows).slice(Math.max(0, own - 1), own + 2);
}

export const progressOf = ({ entityCount, totalEntities }: LeaderboardListEntry) =>
  percentageOf(entityCount, totalEntities);
