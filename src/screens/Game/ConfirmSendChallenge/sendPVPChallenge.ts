import { addNotification } from '@/core/toasts/slice';
import type { AppAction } from '@/network/types';
import type { ChallengePayload } from '@/routes/game';
import type { EnemyUser } from '@/routes/rosters';
import { t } from '@/translations/t';
import { outgoingChallenges } from '../PVPChallenges/slice';
import { confirmSendChallengeSlice } from './slice';

/** `done` closes the screens where the challenge was set up, also after a refusal. */
export const sendPVPChallenge = (
  payload: ChallengePayload,
  { username }: EnemyUser,
  done: () => void,
): AppAction => {
  const sent = t('notification_youSentChallengeTo', 'You have successfully sent a challenge to');
  return confirmSendChallengeSlice.invite(
    { ...payload, message: '' },
    {
      onSent: (earlier) => (dispatch) => {
        dispatch(
          addNotification({
            type: 'success',
            title: t('notification_challengeSent', 'Challenge sent!'),
            subtitle: earlier ?? `${sent} ${username}.`,
          }),
        );
        dispatch(outgoingChallenges.load());
        done();
      },
      failedTitle: t('notification_challengeNotSent', 'Challenge was not sent'),
      onFailed: (_, isRefused) => isRefused && done(),
    },
  );
};
