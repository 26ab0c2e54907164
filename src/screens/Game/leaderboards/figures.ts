import type { GameLeaderboardEntry } from '@/data/records';

/** What a row says: dashes as long as it isn't known, and nothing but zeros for who has no place. */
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
