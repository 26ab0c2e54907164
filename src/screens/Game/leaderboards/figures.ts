import type { GameLeaderboardEntry } from '@/data/records';

/**
 * Formats the numbers of a leaderboard row: dashes until it has loaded. If the user isn't ranked, the rank is a dash,
 * and the rest are zeros.
 */
export function figuresOf(entry: GameLeaderboardEntry | null | undefined) {
  if (entry === undefined) return { rank: '–', games: '–', won: '–', lost: '–', score: '–' };
  const { rank, wins = 0, losses = 0, score = 0 } = entry ?? {};
  return {
    rank: String(rank ?? '–'),
    games: String(wins + losses),
    won: String(wins),
    lost: String(losses),
    score: String(score),
  };
}
