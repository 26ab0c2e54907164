import { percentageOf } from '@/data/format/percentageOf';
import type { LeaderboardListEntry } from '@/data/records';

type Entry = Partial<Omit<LeaderboardListEntry, 'user'>>;

export function standingOf({
  rank,
  score = 0,
  cardCount = 0,
  // `cardCount` is only a fallback here: it includes duplicates, which don't help to complete a collection.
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
