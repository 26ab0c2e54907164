import { useNow } from '@/components/ui/useNow';
import type { Circuit } from '@/data/records';
import { lockOf } from './circuitGroups';

/** Returns why a circuit can't be played, if it can't. Rerenders the component when the circuit starts. */
export const useLock = (circuit: Circuit, previous: Circuit | undefined) =>
  lockOf(circuit, previous, useNow([circuit.start]));
