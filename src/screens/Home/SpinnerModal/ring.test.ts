import type { SpinnerItem } from '@/data/records';
import { createRing, PLACES, PRIZE_PLACE } from './ring';

const items = (amount: number): SpinnerItem[] =>
  Array.from({ length: amount }, (_, index) => ({
    id: index + 1,
    name: '',
    isJackpot: false,
    images: [],
    properties: { coins: 0, craftingcoins: 0 },
  }));

test.each([1, 7, 20, 31])('%i items fill the ring, and the prize stands where the turn ends', (amount) => {
  const ring = createRing(items(amount), amount);
  expect(ring).toHaveLength(PLACES);
  expect(ring.every(Boolean)).toBe(true);
  expect(ring[PRIZE_PLACE]?.id).toBe(amount);
});

test('a prize that the wheel does not know leaves its place empty', () => {
  expect(createRing(items(20), 99)[PRIZE_PLACE]).toBeUndefined();
  expect(createRing([], 1)).toEqual([]);
});
