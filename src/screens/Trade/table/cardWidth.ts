/** The largest width of a card in a trade, for a window of this size. */
export function cardWidth(height: number, width: number): number {
  const ratio = height / width;
  if (ratio < 1.5) return 0.29 * width;
  if (ratio < 1.77) return 0.31 * width;
  return (ratio < 1.9 ? 0.33 : 0.38) * width;
}
