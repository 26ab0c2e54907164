import type { Circuit } from '@/data/records';

/** A base circuit, followed by its prestige circuits, which unlock one after the other. */
type Group = [Circuit, ...Circuit[]];

interface CircuitGroups {
  /** The season's own circuits. */
  core?: Group;
  /** The circuits of partners, the latest first. */
  partners: Group[];
}

const time = (date = '') => Date.parse(date) || 0;

/** Leaves out prestige circuits whose base circuit is missing. */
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

/** Why a circuit can't be played: it hasn't started, or the circuit before it must be completed first ('prestige'). */
export type Lock = 'notStarted' | 'prestige';

/** `previous` is the circuit before this one in its group. */
export function lockOf(circuit: Circuit, previous: Circuit | undefined, now: number): Lock | undefined {
  if (time(circuit.start) > now) return 'notStarted';
  const mustWait = circuit.parentCircuitId && previous && previous.stagesCompleted !== previous.totalStages;
  return mustWait ? 'prestige' : undefined;
}

/** The base circuits that are running now: those of partners or, if there are none, the season's own. */
export function liveCircuits(circuits: readonly Circuit[], now: number): Circuit[] {
  const live = circuits.filter(
    ({ parentCircuitId, prestigeOrder, start, end }) =>
      !parentCircuitId && !prestigeOrder && time(start) < now && time(end) > now,
  );
  const partners = live.filter(({ isCore }) => !isCore);
  return partners.length > 0 ? partners : live;
}

/**
 * Chooses the circuit to play next from those that are neither locked nor complete: first the season's own, then its
 * prestige circuits, then those of partners, the oldest first.
 */
export function nextCircuit(circuits: readonly Circuit[], now: number): Circuit | undefined {
  const open = groupsOf(circuits).flatMap((group) =>
    group.filter(
      (circuit, index) =>
        circuit.stagesCompleted !== circuit.totalStages && !lockOf(circuit, group[index - 1], now),
    ),
  );
  const rank = ({ isCore, parentCircuitId }: Circuit) => (isCore ? (parentCircuitId ? 1 : 0) : 2);
  const order = (circuit: Circuit) => (circuit.isCore ? (circuit.prestigeOrder ?? 0) : time(circuit.start));
  return open.sort((one, other) => rank(one) - rank(other) || order(one) - order(other))[0];
}
