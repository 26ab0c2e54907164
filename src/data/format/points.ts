interface Rated {
  rating?: number;
}

/** Number of points that an item is worth on the leaderboards: its rating times 10. */
export const pointsOf = ({ rating = 0 }: Rated): number =>
  // Round away floating-point errors: 10 * 1.005 is 10.049999999999999.
  Math.round(Number((rating * 10).toFixed(4)));

export const pointsText = (item: Rated): string => String(pointsOf(item) || '-');
