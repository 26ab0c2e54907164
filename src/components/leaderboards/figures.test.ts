/*
 * Runs `figuresOf` on a missing entry, an ordinary one and one whose numbers come to nothing, and
 * compares the whole result.
 */
import type { LeaderboardListEntry } from '@/data/records';
import { figuresOf } from './figures';

// In the second case 5 of 6 is 83.3, shown as 83, and 12.36 * 10 = 123.6 rounds to 124. The comma
// in "12,345" needs a locale that groups digits this way. The dash of `rank` is a longer character
// than the other two.
test.each<[Partial<LeaderboardListEntry> | undefined, ReturnType<typeof figuresOf>]>([
  [undefined, { rank: '–', items: '-', share: 0, score: '-' }],
  [
    { rank: 4, cardCount: 12_345, entityCount: 5, totalEntities: 6, score: 12.36 },
    { rank: '4', items: '12,345', share: 83, score: '124' },
  ],
  // There is nothing to collect, and the score rounds to 0.
  [
    { rank: 1, cardCount: 0, totalEntities: 0, score: 0.04 },
    { rank: '1', items: '-', share: 0, score: '-' },
  ],
])('an entry of %j shows %j', (entry, figures) => {
  expect(figuresOf(entry)).toEqual(figures);
});
