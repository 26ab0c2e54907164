import type { Circuit, UltimateTeamRoster } from '@/data/records';
import { marksOf } from './marks';

const roster = (levels: number[], part: Partial<UltimateTeamRoster> = {}) =>
  ({ rating: 70, cards: levels.map((cardLevel) => ({ cardLevel })), ...part }) as UltimateTeamRoster;
const full = [1, 1, 1, 1, 1];

test.each<[string, UltimateTeamRoster, Circuit['rules'], boolean]>([
  ['a lower level', roster(full, { level: 2 }), { rosterLevel: 3 }, true],
  ['a higher level', roster(full, { level: 4 }), { rosterLevel: 3 }, true],
  ['no level counts as the first', roster(full), { rosterLevel: 1 }, false],
  ['no rule', roster(full, { level: 4 }), { rosterLevel: 0 }, false],
  ['a card that is too good', roster([2, 2, 3, 4, 2]), { cardLevel: { min: 2, max: 3 } }, true],
  ['cards that fit', roster([2, 3, 3, 2, 3]), { cardLevel: { min: 2, max: 3 } }, false],
  ['no cards', roster([]), { cardLevel: { min: 2, max: 3 } }, false],
])('the rules of a circuit and %s', (_, own, rules, hasWrongLevel) => {
  expect(marksOf(own, rules).hasWrongLevel).toBe(hasWrongLevel);
});

test.each([
  [86, 75, true],
  [85, 75, false],
  [75, 60, false],
  [90, 0, false],
  [90, undefined, false],
])('a rating of %d against %s is too strong: %s', (rating, enemy, isTooStrong) => {
  expect(marksOf(roster(full, { rating }), undefined, enemy).isTooStrong).toBe(isTooStrong);
});

test('a roster plays only when full and within the cap', () => {
  expect(marksOf(roster([1, 1, 1, 1])).isIncomplete).toBe(true);
  expect(marksOf(roster(full, { salaryOverLimit: true })).isIncomplete).toBe(true);
  expect(marksOf(roster(full, { salaryOverLimit: false })).isIncomplete).toBe(false);
});
