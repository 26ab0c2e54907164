import type { ScoreChange } from './scoreChange';

/** Undefined while the user's copies are loading, and 'unknown' if they can't be loaded. */
export type ShownChange = ScoreChange | 'unknown' | undefined;

interface Copies<Item> {
  data: Item[] | undefined;
  error: unknown;
  isFetching: boolean;
}

export function getScoreChange<Item>(
  { data, error, isFetching }: Copies<Item>,
  rule: (copies: Item[]) => ScoreChange,
): ShownChange {
  if (data) return rule(data);
  return error && !isFetching ? 'unknown' : undefined;
}
