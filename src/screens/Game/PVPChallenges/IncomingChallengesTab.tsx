import { addNotification } from '@/core/notices/slice';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Challenge } from '@/data/records';
import { openBattleMatchup, pushSelectMapBans } from '@/routes/matches';
import { t } from '@/translations/t';
import { acceptChallenge } from '../challenges/acceptChallenge';
import { declineChallenge } from '../challenges/actions';
import { ChallengeList } from '../challenges/ChallengeList';
import type { TabProps } from '.';
import { incomingChallenges, reloadChallenges } from './slice';

/** What others propose. The roster that plays is the one that they have chosen. */
export function IncomingChallengesTab({ componentId }: TabProps) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => auth.user?.id);

  const accept = (challenge: Challenge) => {
    const { user1, user1Roster, user2Roster, user1BannedMapIds } = challenge;
    const roster = user1.id === userId ? user1Roster : user2Roster;
    if (!roster) return;
    pushSelectMapBans(componentId, {
      rosterId: roster.id,
      pvpBannedMapIds: user1BannedMapIds,
      onConfirm: (bans) =>
        dispatch(
          acceptChallenge({
            challenge,
            rosterId: roster.id,
            bannedMapIds: bans.userBannedMapIds,
            onSuccess: (breakdown) =>
              openBattleMatchup(bans.componentId, { breakdown, popToComponentId: componentId }),
          }),
        ),
    });
  };

  const decline = (challenge: Challenge) =>
    dispatch(
      declineChallenge({
        challenge,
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
