import { NOT_LOADED, type PagedItems } from '@/core/slices/pagedList';
import type { User } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

export interface Board<Entry> {
  entries: PagedItems<Entry>;
  /** The signed-in user's row: null if the user isn't ranked, undefined until it has loaded. */
  own?: Entry | null;
}

/** Leaderboards by name. Each keeps its rows while another one is open. */
export type Boards<Entry> = Record<string, Board<Entry>>;

/** A change to one leaderboard. `board` is its name in `Boards`. */
export type BoardPart<Entry> = Partial<Board<Entry>> & { board: string };

export const NO_BOARD: Board<never> = { entries: NOT_LOADED };

export const changeBoard = <Entry>(
  boards: Boards<Entry>,
  { board, ...part }: BoardPart<Entry>,
): Boards<Entry> => ({ ...boards, [board]: { ...(boards[board] ?? NO_BOARD), ...part } });

/** Finds the user's row, which the service sends together with the rows around it. */
export const ownRowOf = <Entry extends { user: Pick<User, 'id'> }>(
  around: Entry[],
  userId: number | undefined,
): Entry | null => recordsOf(around, 'user').find(({ user }) => user.id === userId) ?? null;
