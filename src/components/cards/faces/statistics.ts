/** A value that may have been kept as JSON text. What can't be read counts as nothing. */
function readForm(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}

const fieldOf = (value: unknown, name: string): unknown =>
  typeof value === 'object' && value !== null ? new Map(Object.entries(value)).get(name) : undefined;

/** The statistic that counts as a rating of 100. */
const BEST_RATING = 1.25;

/** A player's rating from the statistics: a list of names and values, a record, or either as JSON text. */
export function getRating(playerStats: unknown): number {
  const stats = readForm(playerStats);
  const value = Array.isArray(stats)
    ? fieldOf(
        stats.find((entry) => fieldOf(entry, 'name') === 'rating2'),
        'value',
      )
    : fieldOf(stats, 'rating2');
  const rating = Math.round((100 * Number(value ?? 0)) / BEST_RATING);
  return Number.isFinite(rating) ? rating : 0;
}

/** The BLAST score as it is written; nothing without one. */
export function blastScore(blastStats: unknown): string {
  const score = fieldOf(readForm(blastStats), 'score');
  return typeof score === 'number' || typeof score === 'string' ? String(score) : '';
}
