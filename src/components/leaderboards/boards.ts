import { NOTHING_READ, type PagedItems } from '@/core/slices/pagedList';
import type { User } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

/** A leaderboard as a slice keeps it. */
export interface Board<Entry> {
  entries: PagedItems<Entry>;
  /** The signed-in user's own row: null for somebody who isn't ranked, absent until it is known. */
  own?: Entry | null;
}

/** By name: each keeps its rows, whichever is opened above it. */
export type Boards<Entry> = Record<string, Board<Entry>>;

/** What an action changes of one board. */
export type BoardPart<Entry> = Partial<Board<Entry>> & { board: string };

export const NO_BOARD: Board<never> = { entries: NOTHING_READ };

export const changeBoard = <Entry>(
  boards: Boards<Entry>,
  { board, ...part }: BoardPart<Entry>,
): Boards<Entry> => ({ ...boards, [board]: { ...(boards[board] ?? NO_BOARD), ...part } });

/** The service tells of a user's row together with those around it. */
export const ownRowOf = <Entry extends { user: Pick<User, 'id'> }>(
  around: Entry[],
  userId: number | undefined,
): Entry | null => recordsOf(around, 'user').find(({ user }) => user.id === userId) ?? null;
