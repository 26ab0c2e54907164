/** Converts a fraction to percent, rounded down: 0.079 becomes 7, and -0.123 becomes -13. */
export const wholePercent = (fraction: number): number =>
  // Round away floating-point errors: 100 * 0.29 is 28.999999999999996.
  Math.floor(Number((100 * fraction).toFixed(6)));
