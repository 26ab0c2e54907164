/** The whole per cent of a fraction, downward: 7 for 0.079, -13 for -0.123. */
export const wholePercent = (fraction: number): number =>
  // Without what a fraction leaves behind the decimals: 0.29 is 28.999999999999996 %.
  Math.floor(Number((100 * fraction).toFixed(6)));
