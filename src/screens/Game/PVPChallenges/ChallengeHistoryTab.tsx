/*
 * Lists past challenges, each with buttons for its summary and its replay. Both fetch the match
 * first and then open their screen with the result. Unlike the strip of active challenges, this
 * tab doesn't mark anything as seen.
 */
import { useAppDispatch } from '@/core/store';
import type { Challenge } from '@/data/records';
import { isOnTop } from '@/navigation/navigator';
import { openBattleMatchup, openGameResult } from '@/routes/matches';
import { fetchGame } from '../challenges/actions';
import { ChallengeList } from '../challenges/ChallengeList';
import type { TabProps } from '.';
import { challengeHistory, reloadChallenges } from './slice';

export function ChallengeHistoryTab({ componentId }: TabProps) {
  const dispatch = useAppDispatch();
  const openWith = (open: typeof openBattleMatchup) => (challenge: Challenge) =>
    dispatch(
      fetchGame(challenge, (breakdown) => () => {
        // The check runs after the match has loaded, so nothing opens if the user has moved to
        // another screen meanwhile.
        if (isOnTop(componentId)) open(componentId, { breakdown, popToComponentId: componentId });
      }),
    );
  return (
    <ChallengeList
      list={challengeHistory}
      reload={reloadChallenges}
      actions={[
        { label: 'VIEW SUMMARY', translationKey: 'button_viewSummary', onPress: openWith(openGameResult) },
        {
          label: 'REPLAY BATTLE',
          translationKey: 'label_replayBattle',
          look: 'success',
          onPress: openWith(openBattleMatchup),
        },
      ]}
    />
  );
}
