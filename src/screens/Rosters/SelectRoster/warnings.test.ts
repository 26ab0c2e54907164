import type { Circuit, UltimateTeamRoster } from '@/data/records';
import { findWarnings } from './warnings';

const roster = (levels: number[], part: Partial<UltimateTeamRoster> = {}) =>
  ({ rating: 70, cards: levels.map((cardLevel) => ({ cardLevel })), ...part }) as UltimateTeamRoster;
const full = [1, 1, 1, 1, 1];

test.each<[string, UltimateTeamRoster, Circuit['rules'], boolean]>([
  ['a lower level is wrong', roster(full, { level: 2 }), { rosterLevel: 3 }, true],
  ['a higher level is wrong', roster(full, { level: 4 }), { rosterLevel: 3 }, true],
  ['a roster without a level counts as level 1', roster(full), { rosterLevel: 1 }, false],
  ['without a required level, every level is fine', roster(full, { level: 4 }), { rosterLevel: 0 }, false],
  [
    'a card above the maximum level is wrong',
    roster([2, 2, 3, 4, 2]),
    { cardLevel: { min: 2, max: 3 } },
    true,
  ],
  ['cards within the limits are fine', roster([2, 3, 3, 2, 3]), { cardLevel: { min: 2, max: 3 } }, false],
  ['a roster without cards is fine', roster([]), { cardLevel: { min: 2, max: 3 } }, false],
])('in a circuit with rules, %s', (_, own, rules, hasWrongLevel) => {
  expect(findWarnings(own, rules).hasWrongLevel).toBe(hasWrongLevel);
});

test.each([
  [86, 75, true],
  [85, 75, false],
  [75, 60, false],
  [90, 0, false],
  [90, undefined, false],
])('a rating of %d is too strong against %s: %s', (rating, enemy, isTooStrong) => {
  expect(findWarnings(roster(full, { rating }), undefined, enemy).isTooStrong).toBe(isTooStrong);
});

test('a roster is incomplete unless it is full and within the salary cap', () => {
  expect(findWarnings(roster([1, 1, 1, 1])).isIncomplete).toBe(true);
  expect(findWarnings(roster(full, { salaryOverLimit: true })).isIncomplete).toBe(true);
  expect(findWarnings(roster(full, { salaryOverLimit: false })).isIncomplete).toBe(false);
});
