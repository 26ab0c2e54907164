import { dataOf } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { sendOrder } from '@/core/slices/sendOrder';
import { addNotification } from '@/core/toasts/slice';
import { queryClient } from '@/data/queryClient';
import { pveCircuitsKey, setPveCircuit, userItemsChanged } from '@/data/queryHooks';
import type { Circuit } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';

declare module '@/core/state' {
  interface ScreenStates {
    /** Counts the claims under way. */
    'game/SelectPVECircuitStage': ScreenSlice;
  }
}

export const selectPVECircuitStageSlice = createScreenSlice({
  name: 'nuvramobile/screens/game/SelectPVECircuitStage',
  initialState,
  reducers: {},
});

interface ClaimedStage {
  circuitId: number;
  stageId: number;
}

const asClaimed = (circuit: Circuit | undefined, stageId: number): Circuit | undefined =>
  circuit && {
    ...circuit,
    stages: circuit.stages.map((stage) => (stage.id === stageId ? { ...stage, isClaimed: true } : stage)),
  };

/** Collects the reward of a completed stage. */
export const claimStageRewards = ({ circuitId, stageId }: ClaimedStage): AppAction =>
  sendOrder({
    slice: selectPVECircuitStageSlice,
    name: `stage ${stageId} of circuit ${circuitId}`,
    request: { method: 'POST', url: `ultimate-team/circuits/${circuitId}/stages/${stageId}/claim` },
    // Another phone of the user's may have been faster.
    looksWhenRefused: true,
    findOut: async (ask) => {
      const answer = dataOf(await ask<{ circuit: Circuit }>({ url: `ultimate-team/circuits/${circuitId}` }));
      return answer?.circuit.stages.some(({ id, isClaimed }) => id === stageId && isClaimed);
    },
    onDone: () => {
      // It stays so until the circuit has been read again.
      setPveCircuit(circuitId, (circuit) => asClaimed(circuit, stageId));
      return addNotification({
        type: 'success',
        title: t('notification_rewardsClaimed', 'Rewards claimed!'),
        subtitle: t('notification_stageRewardsClaimed', 'Successfully claimed the rewards for this stage.'),
      });
    },
    failedTitle: t('notification_unableToClaimRewards', 'Unable to claim rewards'),
    refresh: () => {
      void queryClient.invalidateQueries({ queryKey: pveCircuitsKey() });
      // Packs come as rewards too.
      userItemsChanged();
    },
  });
