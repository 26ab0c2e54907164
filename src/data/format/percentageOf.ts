/** Whole and rounded down: only a complete collection has 100. */
export const percentageOf = (count: number, total: number): number =>
  total > 0 ? Math.floor((count / total) * 100) : 0;
