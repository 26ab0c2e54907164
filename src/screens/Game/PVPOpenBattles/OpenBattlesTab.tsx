import { useAppDispatch } from '@/core/store';
import type { Challenge } from '@/data/records';
import { openBattleMatchup, pushSelectMapBans, pushSelectRoster } from '@/routes/matches';
import { acceptChallenge } from '../challenges/acceptChallenge';
import { ChallengeList } from '../challenges/ChallengeList';
import { openBattles, reloadBattles } from './slice';

/** Whoever joins one plays it at once, with a roster and bans of their own. `componentId`: the screen's. */
export function OpenBattlesTab({ componentId }: { componentId: string }) {
  const dispatch = useAppDispatch();

  const join = (challenge: Challenge) =>
    pushSelectRoster(componentId, {
      onConfirm: ({ componentId: pickerId, rosterId }) =>
        pushSelectMapBans(pickerId, {
          rosterId,
          pvpBannedMapIds: challenge.user1BannedMapIds,
          onConfirm: (bans) =>
            dispatch(
              acceptChallenge({
                challenge,
                rosterId,
                bannedMapIds: bans.userBannedMapIds,
                onSuccess: (breakdown) =>
                  openBattleMatchup(bans.componentId, { breakdown, popToComponentId: componentId }),
              }),
            ),
        }),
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
