import type { Circuit } from '@/data/records';
import { DAY } from '@/platform/time';
import { groupCircuits, liveCircuits, lockOf, nextCircuit } from './circuitGroups';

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
const partner = (id: number, start: number, part: Partial<Circuit> = {}) =>
  circuit(id, { isCore: false, start: day(start), ...part });

test('prestige circuits follow their base circuit, and of several core circuits the newest shows', () => {
  const { core, partners } = groupCircuits([
    circuit(9),
    circuit(4),
    circuit(5, { parentCircuitId: 4 }),
    circuit(11, { parentCircuitId: 9, prestigeOrder: 2 }),
    circuit(10, { parentCircuitId: 9, prestigeOrder: 1 }),
    partner(1, -60),
    partner(2, -3),
    // Its base circuit isn't there.
    circuit(12, { parentCircuitId: 77, prestigeOrder: 1 }),
  ]);
  expect(core?.map(({ id }) => id)).toEqual([9, 10, 11]);
  expect(partners.map((group) => group.map(({ id }) => id))).toEqual([[2], [1]]);
});

test.each<[string, Circuit, Circuit | undefined, ReturnType<typeof lockOf>]>([
  ['a running one', circuit(1), undefined, undefined],
  ['one that is over', circuit(1, { end: day(-1) }), undefined, undefined],
  ['one to come', circuit(1, { start: day(1) }), undefined, 'notStarted'],
  ['prestige after an open one', circuit(2, { parentCircuitId: 1 }), circuit(1), 'prestige'],
  ['prestige after a complete one', circuit(2, { parentCircuitId: 1 }), circuit(1, done), undefined],
  ['prestige to come', circuit(2, { parentCircuitId: 1, start: day(1) }), circuit(1), 'notStarted'],
])('the lock of %s', (_, shown, before, lock) => {
  expect(lockOf(shown, before, now)).toBe(lock);
});

test('partners go before the own circuits among those that run', () => {
  const own = [circuit(1), circuit(2, { parentCircuitId: 1 }), circuit(3, { end: day(-1) })];
  expect(liveCircuits(own, now).map(({ id }) => id)).toEqual([1]);
  expect(liveCircuits([...own, partner(4, -1), partner(5, 1)], now).map(({ id }) => id)).toEqual([4]);
});

test.each<[string, Circuit[], number | undefined]>([
  [
    'the prestige of a complete circuit, before partners',
    [circuit(1, done), partner(3, -60), circuit(2, { parentCircuitId: 1, prestigeOrder: 1 })],
    2,
  ],
  ['the oldest partner, even if it is over', [partner(1, -5), partner(2, -60, { end: day(-20) })], 2],
  ['none when all are complete', [circuit(1, done)], undefined],
  ['none that is still to come', [circuit(1, done), partner(2, 11)], undefined],
  [
    'none that waits for another to come',
    [circuit(1, { start: day(1) }), circuit(2, { parentCircuitId: 1 })],
    undefined,
  ],
  ['none without its base circuit', [circuit(2, { parentCircuitId: 1 })], undefined],
])('next comes %s', (_, circuits, id) => {
  expect(nextCircuit(circuits, now)?.id).toBe(id);
});
