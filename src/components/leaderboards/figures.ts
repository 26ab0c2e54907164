import { percentageOf } from '@/data/format/percentageOf';
import type { LeaderboardListEntry } from '@/data/records';

const formatCount = (count: number) => (count > 0 ? count.toLocaleString() : '-');

/** Without an entry, the numbers are dashes, and `share` is 0. */
export function figuresOf(entry: Partial<LeaderboardListEntry> | null | undefined) {
  const { rank, cardCount = 0, entityCount = cardCount, totalEntities = 0, score = 0 } = entry ?? {};
  return {
    rank: rank ? String(rank) : '–',
    items: formatCount(cardCount),
    // Not `cardCount`: that includes duplicates, which don't help to complete a collection.
    share: percentageOf(entityCount, totalEntities),
    score: formatCount(Math.round(score * 10)),
  };
}
