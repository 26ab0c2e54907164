/*
 * Tests how differences between two rosters become effects, which earlier roster the hook compares
 * with, and how entries are matched to slots. The data are partial objects cast to the full types.
 */
import { renderHook } from '@testing-library/react-native';
import type { UltimateTeamRole, UltimateTeamRoster } from '@/data/records';
import { effectsOf, useLastEffects } from './effects';
import { slotsOf } from './slots';

/**
 * `stats` is set after `fields` is spread, so stats passed within `fields` would be lost. Use the
 * second argument for them.
 */
const roster = (fields: Partial<UltimateTeamRoster>, stats: Partial<UltimateTeamRoster['stats']> = {}) =>
  ({
    rating: 80,
    salary: 40_000,
    salaryOverLimit: false,
    cards: [],
    ...fields,
    stats,
  }) as unknown as UltimateTeamRoster;

test('the effects of a change list only the values that are different now', () => {
  const before = roster({}, { teamChemistry: 0.04, position: -0.04 });
  expect(effectsOf(before, before)).toEqual([]);
  // The salary is bad because of the flag and not because it rose. The missing `position` counts
  // as 0, so it has gained 4.0% over -0.04.
  const after = roster({ rating: 78, salary: 46_250, salaryOverLimit: true }, { teamChemistry: 0.06 });
  expect(effectsOf(before, after).map(({ label, value, mood }) => `${label} ${value} ${mood}`)).toEqual([
    'RATING -2 bad',
    'SALARY +$6,250 bad',
    'ROLE +4.0% good',
    'TEAM BONUS +2.0% good',
  ]);
});

test('ratings that arrive after a new card belong to the same change, and only the last change counts', () => {
  const withCards = (count: number, salary: number) => {
    const cards = Array.from({ length: count }, (_, place) => ({
      card: { id: place, level: 1 },
      roleId: place,
    }));
    return roster({ cards: cards as UltimateTeamRoster['cards'], salary });
  };
  const { result, rerender } = renderHook(useLastEffects, { initialProps: withCards(0, 0) });
  // Each card takes two renders: first it appears with the old salary, then the salary follows.
  // The last two renders are one change, so the result is 19,500 - 9,750 and not the whole 19,500.
  for (const [count, salary] of [
    [1, 0],
    [1, 9750],
    [2, 9750],
    [2, 19_500],
  ] as const)
    rerender(withCards(count, salary));
  expect(result.current.map(({ value }) => value)).toEqual(['+$9,750']);
});

test('there is a slot for every role, followed by one flexible slot', () => {
  // 'Flex' is second here but has to come out last.
  const roles = ['Rifler', 'Flex', 'Sniper'].map(
    (name, place) => ({ id: place + 1, name }) as UltimateTeamRole,
  );
  // Both entries have role 3, so only `isFlex` tells which one belongs in the flexible slot.
  const entries = [
    { card: { id: 1 }, roleId: 3, isFlex: true },
    { card: { id: 2 }, roleId: 3, isFlex: false },
  ];
  const slots = slotsOf({ cards: entries as UltimateTeamRoster['cards'] }, roles);
  expect(slots.map(({ role, entry }) => [role.name, entry?.card.id])).toEqual([
    ['Rifler', undefined],
    ['Sniper', 2],
    ['Flex', 1],
  ]);
});
