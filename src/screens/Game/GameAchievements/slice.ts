import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Achievement } from '@/data/records';
import type { Thunk } from '@/network/types';
import { claimQuest } from '@/screens/Achievements/shared';
import { t } from '@/translations/t';

/** `loading` is above 0 while a reward is being collected. */
interface GameAchievementsState extends ScreenSlice {
  /** Id of the quest whose COLLECT button was pressed last. */
  claimed?: number;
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
    SET_CLAIMED: (state, { payload }: PayloadAction<number>) => ({ ...state, claimed: payload }),
  },
});

export const claimGameAchievement =
  (quest: Achievement): Thunk =>
  (dispatch) => {
    dispatch(gameAchievementsSlice.actions.SET_CLAIMED(quest.id));
    dispatch(
      claimQuest({
        slice: gameAchievementsSlice,
        quest,
        title: t('notification_questCompleted', 'Achievement completed!'),
      }),
    );
  };
