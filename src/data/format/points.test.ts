import { pointsOf, pointsText } from './points';

test('points are rounded, and shown as "-" if there are none', () => {
  const ratings = [8.45, 9.26, 7.25, 7.24, 1.005, undefined].map((rating) => ({ rating }));
  expect(ratings.map(pointsOf)).toEqual([85, 93, 73, 72, 10, 0]);
  expect(ratings.map(pointsText).slice(-2)).toEqual(['10', '-']);
});
