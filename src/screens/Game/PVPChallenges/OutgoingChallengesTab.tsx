/*
 * Binds the shared challenge list to the challenges that the user has sent and nobody has accepted
 * yet, each with a button to withdraw it.
 */
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import type { Challenge } from '@/data/records';
import { t } from '@/translations/t';
import { withdrawChallenge } from '../challenges/actions';
import { ChallengeList } from '../challenges/ChallengeList';
import { outgoingChallenges, reloadChallenges } from './slice';

/**
 * Takes no `componentId`, unlike the incoming tab, because nothing here opens a screen.
 */
export function OutgoingChallengesTab() {
  const dispatch = useAppDispatch();
  const withdraw = (challenge: Challenge) =>
    dispatch(
      withdrawChallenge({
        challenge,
        // Returns the toast's action without dispatching it. If the challenge has been accepted in
        // the meantime, the user gets that message instead of this one.
        onDone: () =>
          addNotification({
            title: t('notification_challengeWithdrawn', 'Challenge withdrawn'),
            subtitle: t('notification_yourChallengeWithdrawn', 'Your PVP challenge has been withdrawn.'),
          }),
      }),
    );
  return (
    <ChallengeList
      list={outgoingChallenges}
      reload={reloadChallenges}
      actions={[{ label: 'WITHDRAW', translationKey: 'button_withdraw', look: 'primary', onPress: withdraw }]}
    />
  );
}
