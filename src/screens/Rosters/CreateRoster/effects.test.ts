import type { UltimateTeamRole, UltimateTeamRoster } from '@/data/records';
import { effectsOf } from './effects';
import { slotsOf } from './slots';

const roster = (fields: Partial<UltimateTeamRoster>, stats: Partial<UltimateTeamRoster['stats']> = {}) =>
  ({
    rating: 80,
    salary: 40_000,
    salaryOverLimit: false,
    cards: [],
    ...fields,
    stats,
  }) as unknown as UltimateTeamRoster;

test('a change is told by what it has moved, and by nothing else', () => {
  const before = roster({}, { teamChemistry: 0.04, position: -0.04 });
  expect(effectsOf(before, before)).toEqual([]);
  const after = roster({ rating: 78, salary: 46_250, salaryOverLimit: true }, { teamChemistry: 0.06 });
  expect(effectsOf(before, after).map(({ label, value, mood }) => `${label} ${value} ${mood}`)).toEqual([
    'RATING -2 bad',
    'OVER SALARY +$6,250 bad',
    'ROLE +4.0% good',
    'TEAM BONUS +2.0% good',
  ]);
});

test('every role has a slot, and the flexible one stands once, at the end', () => {
  const roles = ['Rifler', 'Flex', 'Sniper'].map(
    (name, place) => ({ id: place + 1, name }) as UltimateTeamRole,
  );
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
