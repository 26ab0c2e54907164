import { addNotification } from '@/core/notices/slice';
import type { AppAction, Thunk } from '@/network/types';
import type { ChallengePayload } from '@/routes/game';
import type { EnemyUser } from '@/routes/rosters';
import { t } from '@/translations/t';
import { outgoingChallenges } from '../PVPChallenges/slice';
import { confirmSendChallengeSlice } from './slice';

/** Challenges a user. `done` closes the way there: after a refusal it is walked anew. */
export const sendPVPChallenge = (
  payload: ChallengePayload,
  { username }: EnemyUser,
  done: () => void,
): AppAction => {
  const notSent = (subtitle: string) =>
    addNotification({
      type: 'error',
      title: t('notification_challengeNotSent', 'Challenge was not sent'),
      subtitle,
    });
  return confirmSendChallengeSlice.invite(
    { ...payload, message: '' },
    {
      onSent: (): Thunk => (dispatch) => {
        dispatch(
          addNotification({
            type: 'success',
            title: t('notification_challengeSent', 'Challenge sent!'),
            subtitle: `${t('notification_youSentChallengeTo', 'You have successfully sent a challenge to')} ${username}.`,
          }),
        );
        dispatch(outgoingChallenges.load());
        done();
      },
      onRefused:
        (reason): Thunk =>
        (dispatch) => {
          done();
          dispatch(notSent(reason));
        },
      onUnsure: notSent,
    },
  );
};
