import type { Circuit } from '@/data/records';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction } from '@/network/types';

/** Reads a circuit anew, for `callback`, which gets nothing when the circuit can't be had. */
export function fetchCircuit(circuitId: number, callback?: (circuit?: Circuit) => void): AppAction {
  const fail = () => {
    callback?.();
    return undefined;
  };
  return apiRequest<{ circuit: Circuit }>({
    url: `ultimate-team/circuits/${circuitId}`,
    onSuccess: ({ circuit }) => {
      callback?.(circuit);
      return undefined;
    },
    onError: fail,
    onNoAnswer: fail,
  });
}
