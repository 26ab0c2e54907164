/*
 * Checks how a flat list of circuits is split into groups, when a circuit is locked, which ones
 * are live and which one comes next. Dates are offsets in days from one fixed moment, so the
 * results don't depend on the clock. The `circuit` builder yields a running, incomplete core
 * circuit, and a case overrides just the fields that it is about.
 */
import type { Circuit } from '@/data/records';
import { DAY } from '@/platform/time';
import { groupCircuits, liveCircuits, lockOf, nextCircuit } from './circuitGroups';

/**
 * Months count from 0 here, so this is 1 June 2022 at midnight UTC.
 */
const now = Date.UTC(2022, 5, 1);
const day = (days: number) => new Date(now + days * DAY).toISOString();

const circuit = (id: number, part: Partial<Circuit> = {}) =>
  ({
    id,
    isCore: true,
    start: day(-10),
    end: day(10),
    stagesCompleted: 0,
    totalStages: 5,
    ...part,
  }) as Circuit;
const done = { stagesCompleted: 5 };
/**
 * `end` stays at day 10 unless `part` changes it. `partner(2, 11)` below therefore starts after
 * its own end, which doesn't matter there, because `lockOf` looks at `start` alone.
 */
const partner = (id: number, start: number, part: Partial<Circuit> = {}) =>
  circuit(id, { isCore: false, start: day(start), ...part });

test('prestige circuits follow their base circuit, and only the newest core circuit is included', () => {
  const { core, partners } = groupCircuits([
    circuit(9),
    circuit(4),
    circuit(5, { parentCircuitId: 4 }),
    circuit(11, { parentCircuitId: 9, prestigeOrder: 2 }),
    circuit(10, { parentCircuitId: 9, prestigeOrder: 1 }),
    partner(1, -60),
    partner(2, -3),
    // Left out, because its base circuit is missing.
    circuit(12, { parentCircuitId: 77, prestigeOrder: 1 }),
  ]);
  // Of the core circuits 4 and 9, the higher id wins. Circuit 11 is passed before 10, but
  // `prestigeOrder` puts 10 first.
  expect(core?.map(({ id }) => id)).toEqual([9, 10, 11]);
  // Circuit 2 started 3 days ago and circuit 1 started 60 days ago, so 2 leads.
  expect(partners.map((group) => group.map(({ id }) => id))).toEqual([[2], [1]]);
});

test.each<[string, Circuit, Circuit | undefined, ReturnType<typeof lockOf>]>([
  ['a running circuit isn’t locked', circuit(1), undefined, undefined],
  ['a circuit that is over isn’t locked', circuit(1, { end: day(-1) }), undefined, undefined],
  ['a circuit is locked until it starts', circuit(1, { start: day(1) }), undefined, 'notStarted'],
  [
    'a prestige circuit is locked while the previous one is incomplete',
    circuit(2, { parentCircuitId: 1 }),
    circuit(1),
    'prestige',
  ],
  [
    'a prestige circuit isn’t locked once the previous one is complete',
    circuit(2, { parentCircuitId: 1 }),
    circuit(1, done),
    undefined,
  ],
  [
    'a prestige circuit is locked until it starts, too',
    circuit(2, { parentCircuitId: 1, start: day(1) }),
    circuit(1),
    'notStarted',
  ],
])('%s', (_, shown, before, lock) => {
  expect(lockOf(shown, before, now)).toBe(lock);
});

test('the live circuits are those of partners or, without any, the season’s own', () => {
  const own = [circuit(1), circuit(2, { parentCircuitId: 1 }), circuit(3, { end: day(-1) })];
  // Circuit 2 is running too, but has a parent, and circuit 3 ended a day ago.
  expect(liveCircuits(own, now).map(({ id }) => id)).toEqual([1]);
  // One running partner circuit is enough to displace circuit 1. Circuit 5 starts a day later, so
  // it isn't live.
  expect(liveCircuits([...own, partner(4, -1), partner(5, 1)], now).map(({ id }) => id)).toEqual([4]);
});

// In the first case, circuit 1 drops out as complete. Circuit 2 then has rank 1 and partner
// circuit 3 has rank 2, so 2 wins although 3 started earlier.
test.each<[string, Circuit[], number | undefined]>([
  [
    'the prestige circuit after a complete one, before those of partners',
    [circuit(1, done), partner(3, -60), circuit(2, { parentCircuitId: 1, prestigeOrder: 1 })],
    2,
  ],
  [
    'the oldest of several partners’ circuits, even if it is over',
    [partner(1, -5), partner(2, -60, { end: day(-20) })],
    2,
  ],
  ['none if all are complete', [circuit(1, done)], undefined],
  ['none if the only incomplete one hasn’t started', [circuit(1, done), partner(2, 11)], undefined],
  [
    'none if the previous one hasn’t started',
    [circuit(1, { start: day(1) }), circuit(2, { parentCircuitId: 1 })],
    undefined,
  ],
  ['none if the base circuit is missing', [circuit(2, { parentCircuitId: 1 })], undefined],
])('the next circuit is %s', (_, circuits, id) => {
  expect(nextCircuit(circuits, now)?.id).toBe(id);
});
