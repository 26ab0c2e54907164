import { useNow } from '@/components/ui/useNow';
import type { Circuit } from '@/data/records';
import { lockOf } from './circuitGroups';

/** Rerenders the component when the circuit starts. */
export const useLock = (circuit: Circuit, previous: Circuit | undefined) =>
  lockOf(circuit, previous, useNow([circuit.start]));
