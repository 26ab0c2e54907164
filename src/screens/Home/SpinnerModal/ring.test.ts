/*
 * Checks that the ring has its full size for few and many items and holds the prize at the
 * stopping place.
 */
import type { SpinnerItem } from '@/data/records';
import { createRing, PRIZE_INDEX, TILE_COUNT } from './ring';

const items = (amount: number): SpinnerItem[] =>
  Array.from({ length: amount }, (_, index) => ({
    id: index + 1,
    name: '',
    isJackpot: false,
    images: [],
    properties: { coins: 0, craftingcoins: 0 },
  }));

// Covers fewer items than tiles, exactly 20, and more. The prize is the last item, whose id equals
// the amount.
test.each([1, 7, 20, 31])('%i items fill the ring, and the prize is at the top after the spin', (amount) => {
  const ring = createRing(items(amount), amount);
  expect(ring).toHaveLength(TILE_COUNT);
  expect(ring.every(Boolean)).toBe(true);
  expect(ring[PRIZE_INDEX]?.id).toBe(amount);
});

test('a prize that isn’t on the wheel leaves its tile empty', () => {
  expect(createRing(items(20), 99)[PRIZE_INDEX]).toBeUndefined();
  expect(createRing([], 1)).toEqual([]);
});
