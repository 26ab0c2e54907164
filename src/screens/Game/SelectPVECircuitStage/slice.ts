import { noAnswerText } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { queryClient } from '@/data/queryClient';
import { pveCircuitsKey, setPveCircuit, userItemsChanged } from '@/data/queryHooks';
import type { Circuit } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { fetchCircuit } from '../SelectPVECircuit/fetchCircuit';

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

const claimed = () =>
  addNotification({
    type: 'success',
    title: t('notification_rewardsClaimed', 'Rewards claimed!'),
    subtitle: t('notification_stageRewardsClaimed', 'Successfully claimed the rewards for this stage.'),
  });

const notClaimed = (reason: string) =>
  addNotification({
    type: 'error',
    title: t('notification_unableToClaimRewards', 'Unable to claim rewards'),
    subtitle: reason,
  });

/** Collects the reward of a completed stage. When the answer is lost, the circuit tells whether it was paid. */
export const claimStageRewards = ({ circuitId, stageId }: ClaimedStage): AppAction =>
  selectPVECircuitStageSlice.request({
    method: 'POST',
    url: `ultimate-team/circuits/${circuitId}/stages/${stageId}/claim`,
    onSuccess: () => {
      // It stays so until the circuit has been read again.
      setPveCircuit(circuitId, (circuit) => asClaimed(circuit, stageId));
      return claimed();
    },
    onError: ({ response, message }) => notClaimed(response || message),
    onNoAnswer: () => (dispatch) =>
      dispatch(
        fetchCircuit(circuitId, (circuit) => {
          const isPaid = circuit?.stages.find(({ id }) => id === stageId)?.isClaimed;
          dispatch(isPaid ? claimed() : notClaimed(noAnswerText()));
        }),
      ),
    refresh: () => reloadAfterClaim(),
  });

/** Packs come as rewards too. */
const reloadAfterClaim = (): Thunk => (dispatch) => {
  void queryClient.invalidateQueries({ queryKey: pveCircuitsKey() });
  userItemsChanged();
  dispatch(fetchUserFunds());
};
