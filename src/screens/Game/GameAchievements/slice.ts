import type { PayloadAction } from '@reduxjs/toolkit';
import { addNotification } from '@/core/notices/slice';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { reloadAfterClaim } from '@/screens/Achievements/shared';
import { t } from '@/translations/t';

interface GameAchievementsState extends ScreenSlice {
  /** The quest whose reward is being collected. */
  claiming?: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'game/GameAchievements': GameAchievementsState;
  }
}

const start: GameAchievementsState = initialState;

export const gameAchievementsSlice = createScreenSlice({
  name: 'nuvramobile/screens/game/GameAchievements',
  initialState: start,
  reducers: {
    SET_CLAIMING: (state, { payload }: PayloadAction<number | undefined>) => ({
      ...state,
      claiming: payload,
    }),
  },
});

const { SET_CLAIMING } = gameAchievementsSlice.actions;

/** Collects a quest's reward. Whatever the answer, everything it may have changed is read again. */
export const claimGameAchievement = (id: number) =>
  gameAchievementsSlice.request({
    method: 'POST',
    url: `achievements/${id}/claim`,
    onLoadStart: () => SET_CLAIMING(id),
    onLoadEnd: () => SET_CLAIMING(),
    onSuccess: () =>
      addNotification({
        type: 'success',
        title: t('notification_questCompleted', 'Achievement completed!'),
        subtitle: t(
          'notification_congratulationsReceivedYourReward',
          'Congratulations, you have received your reward.',
        ),
      }),
    onError: ({ response }) =>
      addNotification({
        type: 'error',
        title: t('notification_rewardNotCollected', 'The reward was not collected'),
        subtitle: response,
      }),
    refresh: reloadAfterClaim,
  });
