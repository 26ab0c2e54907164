import { useNow } from '@/components/ui/useNow';
import type { Circuit } from '@/data/records';
import { lockOf } from './circuitGroups';

/** Why a circuit can't be played. It opens by itself when it starts. */
export const useLock = (circuit: Circuit, before: Circuit | undefined) =>
  lockOf(circuit, before, useNow([circuit.start]));
