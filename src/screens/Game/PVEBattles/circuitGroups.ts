import type { Circuit } from '@/data/records';

/** A circuit, and after it its prestige circuits in their order. */
type Group = [Circuit, ...Circuit[]];

interface CircuitGroups {
  /** The season's own. */
  core?: Group;
  /** The latest first. */
  partners: Group[];
}

const time = (date = '') => Date.parse(date) || 0;

/** A prestige circuit whose base circuit isn't there is in none. */
const groupsOf = (circuits: readonly Circuit[]) =>
  circuits
    .filter(({ parentCircuitId }) => !parentCircuitId)
    .map((base): Group => {
      const prestige = circuits.filter(({ parentCircuitId }) => parentCircuitId === base.id);
      prestige.sort((one, other) => (one.prestigeOrder ?? 0) - (other.prestigeOrder ?? 0));
      return [base, ...prestige];
    });

export function groupCircuits(circuits: readonly Circuit[]): CircuitGroups {
  const groups = groupsOf(circuits).sort(([one], [other]) => one.id - other.id);
  return {
    core: groups.findLast(([{ isCore }]) => isCore),
    partners: groups
      .filter(([{ isCore }]) => !isCore)
      .sort(([one], [other]) => time(other.start) - time(one.start)),
  };
}

/** Why a circuit can't be played. */
export type Lock = 'notStarted' | 'prestige';

/** `before`: the one that stands before it in its group. */
export function lockOf(circuit: Circuit, before: Circuit | undefined, now: number): Lock | undefined {
  if (time(circuit.start) > now) return 'notStarted';
  const mustWait = circuit.parentCircuitId && before && before.stagesCompleted !== before.totalStages;
  return mustWait ? 'prestige' : undefined;
}

/** The circuits that run now: those of partners, or else the season's own. */
export function liveCircuits(circuits: readonly Circuit[], now: number): Circuit[] {
  const live = circuits.filter(
    ({ parentCircuitId, prestigeOrder, start, end }) =>
      !parentCircuitId && !prestigeOrder && time(start) < now && time(end) > now,
  );
  const partners = live.filter(({ isCore }) => !isCore);
  return partners.length > 0 ? partners : live;
}

/**
 * The circuit to go on with, of those that can be played: the season's own before its prestige circuits, then those of
 * partners by age.
 */
export function nextCircuit(circuits: readonly Circuit[], now: number): Circuit | undefined {
  const open = groupsOf(circuits).flatMap((group) =>
    group.filter(
      (circuit, place) =>
        circuit.stagesCompleted !== circuit.totalStages && !lockOf(circuit, group[place - 1], now),
    ),
  );
  const rank = ({ isCore, parentCircuitId }: Circuit) => (isCore ? (parentCircuitId ? 1 : 0) : 2);
  const place = (circuit: Circuit) => (circuit.isCore ? (circuit.prestigeOrder ?? 0) : time(circuit.start));
  return open.sort((one, other) => rank(one) - rank(other) || place(one) - place(other))[0];
}
