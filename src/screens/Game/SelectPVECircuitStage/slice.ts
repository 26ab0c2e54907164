import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { sendOrder } from '@/core/orders/sendOrder';
import { dataOf } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { addNotification } from '@/core/toasts/slice';
import { queryClient } from '@/data/queryClient';
import { pveCircuitsKey, setPveCircuit, userItemsChanged } from '@/data/queryHooks';
import type { Circuit } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';

declare module '@/core/state' {
  interface ScreenStates {
    /** `loading` is above 0 while a stage's reward is being claimed. */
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

export const claimStageRewards = ({ circuitId, stageId }: ClaimedStage): AppAction =>
  sendOrder({
    slice: selectPVECircuitStageSlice,
    kind: 'claim stage reward',
    name: `stage ${stageId} of circuit ${circuitId}`,
    request: { method: 'POST', url: `ultimate-team/circuits/${circuitId}/stages/${stageId}/claim` },
    // The service also refuses if the user has already claimed the reward on another phone.
    reconcilesWhenRefused: true,
    reconcile: async (ask) => {
      const response = dataOf(
        await ask<{ circuit: Circuit }>({ url: `ultimate-team/circuits/${circuitId}` }),
      );
      if (!response) return UNKNOWN;
      const hasClaimed = response.circuit.stages.some(({ id, isClaimed }) => id === stageId && isClaimed);
      return hasClaimed ? done() : NOT_DONE;
    },
    onDone: () => {
      // Update the stage immediately: refetching the circuit takes a moment.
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
      // Refetches the user's items, because the reward may include packs.
      userItemsChanged();
    },
  });
