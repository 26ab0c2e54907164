interface Rated {
  rating?: number;
}

/** What an item is worth on the leaderboards: its rating times 10. */
export const pointsOf = ({ rating = 0 }: Rated): number =>
  // Ratings are decimals: 8.45 * 10 is a little less than 84.5.
  Math.round(Number((rating * 10).toFixed(4)));

/** The same as it is shown: "-" for none. */
export const pointsText = (item: Rated): string => String(pointsOf(item) || '-');
