/*
 * Builds the thunk that claims an achievement through `claimQuest`, with the achievements slice
 * and its own notification title, and reports the claim to analytics.
 */
import { analyticsTrackEventWithProps } from '@/core/analytics/actions';
import type { Achievement } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { claimQuest } from '../claimQuest';
import { achievementsSlice } from '../Home/slice';

export const claimAchievement =
  (quest: Achievement): Thunk =>
  (dispatch, getState) =>
    dispatch(
      claimQuest({
        slice: achievementsSlice,
        quest,
        title: t('notification_achievementComplete', 'Achievement completed.'),
        // Reads the user when the callback runs, not when the claim starts; `userId` is undefined
        // if nobody is signed in then.
        onClaimed: () => {
          const props = { userId: getState().auth.user?.id, achievementId: quest.id };
          dispatch(analyticsTrackEventWithProps('achievements_starRewardClaimed', props));
        },
      }),
    );
