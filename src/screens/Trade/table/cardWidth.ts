/** The widest that a card lies on the table: a share of the window, larger on slender phones. */
export function cardWidth(height: number, width: number): number {
  const ratio = height / width;
  if (ratio < 1.5) return 0.29 * width;
  if (ratio < 1.77) return 0.31 * width;
  return (ratio < 1.9 ? 0.33 : 0.38) * width;
}
