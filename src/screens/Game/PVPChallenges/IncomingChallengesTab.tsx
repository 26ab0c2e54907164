/*
 * Binds the shared challenge list to the incoming challenges, with one button to decline and one
 * to accept. Accepting leads on to the map bans and the match, while declining ends in a toast.
 */
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import type { Challenge } from '@/data/records';
import { t } from '@/translations/t';
import { declineChallenge } from '../challenges/actions';
import { ChallengeList } from '../challenges/ChallengeList';
import { playChallenge } from '../challenges/playChallenge';
import type { TabProps } from '.';
import { incomingChallenges, reloadChallenges } from './slice';

/** Challenges from other users. The challenger also chooses the roster that the signed-in user plays with. */
export function IncomingChallengesTab({ componentId }: TabProps) {
  const dispatch = useAppDispatch();

  const accept = (challenge: Challenge) => {
    // Without a roster there is nothing to play with, so the press does nothing.
    const rosterId = challenge.user2Roster?.id;
    if (rosterId === undefined) return;
    // Both ids are this screen's, because no roster picker lies in between. When an open battle is
    // joined, `above` is the picker instead.
    dispatch(playChallenge({ challenge, rosterId, above: componentId, listId: componentId }));
  };

  const decline = (challenge: Challenge) =>
    dispatch(
      declineChallenge({
        challenge,
        // Only builds the toast's action and returns it. Dispatching it is left to
        // `declineChallenge`.
        onDone: () =>
          addNotification({
            title: t('notification_challengeDeclined', 'Challenge declined'),
            subtitle: t('notification_youDeclinedChallenge', 'You have declined this PVP challenge.'),
          }),
      }),
    );

  return (
    <ChallengeList
      list={incomingChallenges}
      reload={reloadChallenges}
      actions={[
        { label: 'DECLINE', translationKey: 'button_decline', look: 'primary', onPress: decline },
        { label: 'ACCEPT', translationKey: 'button_accept', look: 'success', onPress: accept },
      ]}
    />
  );
}
