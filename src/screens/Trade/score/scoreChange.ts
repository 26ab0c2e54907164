/** Ratings are decimals, scores whole numbers. */
const scoreOf = (rating: number) => Math.round(10 * rating);

interface Rated {
  rating?: number;
}

/** What a user's score gains or loses by one item, as if that changed hands alone. */
export interface ScoreChange {
  change: number;
  /** The user has no other copy. */
  needs: boolean;
}

const bestFirst = (copies: readonly Rated[]) =>
  copies.map(({ rating = 0 }) => rating).sort((one, other) => other - one);

/** For the user who gives the card: only the best copy counts in a score, and the next best takes its place. */
export function ownersChange({ rating = 0 }: Rated, copies: readonly Rated[]): ScoreChange {
  const [best = 0, next] = bestFirst(copies);
  if (next === undefined) return { change: 0 - scoreOf(rating), needs: true };
  return { change: best === rating ? 0 - scoreOf(best - next) : 0, needs: false };
}

/** For the user who gets the item. */
export function receiversChange({ rating = 0 }: Rated, copies: readonly Rated[]): ScoreChange {
  const [best] = bestFirst(copies);
  if (best === undefined) return { change: scoreOf(rating), needs: true };
  return { change: best < rating ? scoreOf(rating - best) : 0, needs: false };
}

/** For the user who gives a sticker: one that is left counts as much. */
export const stickerOwnersChange = ({ rating = 0 }: Rated, copies: readonly Rated[]): ScoreChange => ({
  change: copies.length > 1 ? 0 : 0 - scoreOf(rating),
  needs: copies.length === 0,
});

/** "+12", "-2" or "0". */
export const signed = (change: number): string => (change > 0 ? `+${change}` : String(change));
