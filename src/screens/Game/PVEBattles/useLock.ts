import { useState } from 'react';
import { useWhenPassed } from '@/components/ui/useWhenPassed';
import type { Circuit } from '@/data/records';
import { lockOf } from './circuitGroups';

/** Why a circuit can't be played. It opens by itself when it starts. */
export function useLock(circuit: Circuit, before: Circuit | undefined) {
  const [now, setNow] = useState(Date.now);
  useWhenPassed([circuit.start], () => setNow(Date.now()));
  return lockOf(circuit, before, now);
}
