import { percentageOf } from '@/data/format/percentageOf';
import type { LeaderboardListEntry } from '@/data/records';

type Entry = Partial<Omit<LeaderboardListEntry, 'user'>>;

/** A leaderboard row in the words of the Home tab's figures; dashes stand for nothing yet. */
export function standingOf({
  rank,
  score = 0,
  cardCount = 0,
  // Doubles are items too, but bring a collection no further.
  entityCount = cardCount,
  totalEntities = 0,
}: Entry) {
  const progress = percentageOf(entityCount, totalEntities);
  const wholeScore = Math.round(score);
  return {
    rank: String(rank ?? '-'),
    progress: progress ? `${progress}%` : '–',
    items: cardCount > 0 ? cardCount.toLocaleString() : '-',
    score: wholeScore > 0 ? String(wholeScore) : '-',
  };
}
