/** Converts a rating such as 6.7 into a score such as 67. */
const scoreOf = (rating: number) => Math.round(10 * rating);

interface Rated {
  rating?: number;
}

/** How a user's score changes if only this item is traded. */
export interface ScoreChange {
  change: number;
  /** Whether to show "YOU NEED" or "THEY NEED" next to the change. */
  needs: boolean;
}

const bestFirst = (copies: readonly Rated[]) =>
  copies.map(({ rating = 0 }) => rating).sort((one, other) => other - one);

/** Score change for the user who gives a card. A score only counts the best copy, so the next best one replaces it. */
export function giverScoreChange({ rating = 0 }: Rated, copies: readonly Rated[]): ScoreChange {
  const [best = 0, next] = bestFirst(copies);
  if (next === undefined) return { change: 0 - scoreOf(rating), needs: true };
  return { change: best === rating ? 0 - scoreOf(best - next) : 0, needs: false };
}

/** Score change for the user who gets a card or sticker. */
export function receiverScoreChange({ rating = 0 }: Rated, copies: readonly Rated[]): ScoreChange {
  const [best] = bestFirst(copies);
  if (best === undefined) return { change: scoreOf(rating), needs: true };
  return { change: best < rating ? scoreOf(rating - best) : 0, needs: false };
}

/**
 * Score change for the user who gives a sticker. The score only drops if this is their last copy: unlike for cards, the
 * copies' ratings aren't compared.
 */
export const stickerGiverScoreChange = ({ rating = 0 }: Rated, copies: readonly Rated[]): ScoreChange => ({
  change: copies.length > 1 ? 0 : 0 - scoreOf(rating),
  needs: copies.length === 0,
});

export const signed = (change: number): string => (change > 0 ? `+${change}` : String(change));
