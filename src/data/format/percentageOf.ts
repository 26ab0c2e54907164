/** Rounded down to a whole number, so that 99.9 doesn't become 100. */
export const percentageOf = (count: number, total: number): number =>
  // Multiply first: (29 / 100) * 100 is 28.999999999999996.
  total > 0 ? Math.floor((100 * count) / total) : 0;
