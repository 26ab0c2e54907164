/*
 * Lists the open battles that the user can join, and starts a match after they have chosen a
 * roster.
 */
import { useAppDispatch } from '@/core/store';
import type { Challenge } from '@/data/records';
import { pushSelectRoster } from '@/routes/matches';
import { ChallengeList } from '../challenges/ChallengeList';
import { playChallenge } from '../challenges/playChallenge';
import { openBattles, reloadBattles } from './slice';

/** `componentId` is that of the whole screen. */
export function OpenBattlesTab({ componentId }: { componentId: string }) {
  const dispatch = useAppDispatch();

  const join = (challenge: Challenge) =>
    pushSelectRoster(componentId, {
      // The next screen opens above the picker, so `above` is the picker's id. `listId` stays that
      // of the list, to which the user returns in the end.
      onConfirm: ({ componentId: pickerId, rosterId }) =>
        dispatch(playChallenge({ challenge, rosterId, above: pickerId, listId: componentId })),
    });

  return (
    <ChallengeList
      list={openBattles}
      reload={reloadBattles}
      actions={[
        { label: 'JOIN BATTLE', translationKey: 'button_joinBattle', look: 'success', onPress: join },
      ]}
    />
  );
}
