/*
 * Lists the open battles that the user has created and lets them withdraw each one.
 */
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import type { Challenge } from '@/data/records';
import { t } from '@/translations/t';
import { withdrawChallenge } from '../challenges/actions';
import { ChallengeList } from '../challenges/ChallengeList';
import { myBattles, reloadBattles } from './slice';

export function MyBattlesTab() {
  const dispatch = useAppDispatch();
  // Passes `refresh` so that the withdrawal reloads the lists of battles. The tabs for private
  // challenges call the same action without it.
  const withdraw = (challenge: Challenge) =>
    dispatch(
      withdrawChallenge({
        challenge,
        refresh: reloadBattles,
        // The toast's action is returned, not dispatched; `withdrawChallenge` takes care of that.
        onDone: () =>
          addNotification({
            title: t('notification_battleWithdrawn', 'Battle withdrawn'),
            subtitle: t('notification_yourBattleWithdrawn', 'Your open PVP battle has been withdrawn.'),
          }),
      }),
    );
  return (
    <ChallengeList
      list={myBattles}
      reload={reloadBattles}
      actions={[{ label: 'WITHDRAW', translationKey: 'button_withdraw', look: 'primary', onPress: withdraw }]}
    />
  );
}
