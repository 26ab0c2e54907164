import { percentageOf } from '@/data/format/percentageOf';
import type { LeaderboardListEntry } from '@/data/records';

/** A hyphen stands for nothing. */
const formatCount = (count: number) => (count > 0 ? count.toLocaleString() : '-');

/** What an entry's figures say; without an entry, dashes. */
export function figuresOf(entry: Partial<LeaderboardListEntry> | null | undefined) {
  const { rank, cardCount = 0, entityCount = cardCount, totalEntities = 0, score = 0 } = entry ?? {};
  return {
    rank: rank ? String(rank) : '–',
    items: formatCount(cardCount),
    // Doubles are items too, but bring a collection no further.
    share: percentageOf(entityCount, totalEntities),
    score: formatCount(Math.round(score * 10)),
  };
}
