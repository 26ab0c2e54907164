import type { ScoreChange } from './scoreChange';

/** Absent while it is being loaded. */
export type ShownChange = ScoreChange | 'unknown' | undefined;

interface Copies<Item> {
  data: Item[] | undefined;
  error: unknown;
  isFetching: boolean;
}

/** A user's score change by one of the rules, from that user's copies. */
export function changeBy<Item>(
  { data, error, isFetching }: Copies<Item>,
  rule: (copies: Item[]) => ScoreChange,
): ShownChange {
  if (data) return rule(data);
  return error && !isFetching ? 'unknown' : undefined;
}
