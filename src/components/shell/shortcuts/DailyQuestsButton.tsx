/*
 * Shows how many quest rewards the user can claim, and opens the quests when pressed. The number
 * comes from the achievements query for the current category and user, so it doesn't depend on the
 * quests screen having been opened.
 */
import questsIcon from '@assets/images/icons/achievements_icon.png';
import { createAction } from '@reduxjs/toolkit';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useAchievementTabs } from '@/data/queryHooks';
import { openAchievements } from '@/routes/achievements';
import { t } from '@/translations/t';
import { FloatingButton } from './FloatingButton';

/** An action of the quests screen. It is created again here, because components can't import from screens. */
const setActiveTab = createAction<number>('nuvramobile/screens/achievements/Home/SET_ACTIVE_TAB');
/**
 * Index of the tab to select, as the action expects it.
 */
const DAILIES = 0;

export function DailyQuestsButton() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const { groupClaimableTotals } = useAchievementTabs(useCategoryId(), userId);
  const count = Object.values(groupClaimableTotals).reduce((sum, total) => sum + total, 0);
  const open = () => {
    // The store keeps the last selected tab, so it is set before the quests open.
    dispatch(setActiveTab(DAILIES));
    openAchievements('overFullScreen');
  };
  return (
    <FloatingButton
      label={t('screenTitle_quests', 'Quests')}
      count={count}
      icon={questsIcon}
      badgeIcon="clock"
      onPress={open}
      delay={1500}
    />
  );
}
