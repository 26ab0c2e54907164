import { setPveCircuit } from '@/data/queryHooks';
import type { Circuit } from '@/data/records';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction } from '@/network/types';

/** `callback` gets undefined if the circuit can't be loaded. */
export function fetchCircuit(circuitId: number, callback?: (circuit?: Circuit) => void): AppAction {
  const fail = () => {
    callback?.();
    return undefined;
  };
  return apiRequest<{ circuit: Circuit }>({
    url: `ultimate-team/circuits/${circuitId}`,
    onSuccess: ({ circuit }) => {
      setPveCircuit(circuitId, () => circuit);
      callback?.(circuit);
      return undefined;
    },
    onError: fail,
    onNoResponse: fail,
  });
}
