import questsIcon from '@assets/images/icons/achievements_icon.png';
import { createAction } from '@reduxjs/toolkit';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { openAchievements } from '@/routes/achievements';
import { t } from '@/translations/t';
import { FloatingButton } from './FloatingButton';

/** An action of the quests' screen, known here by its name only: the screens lie above this room. */
const setActiveTab = createAction<number>('nuvramobile/screens/achievements/Home/SET_ACTIVE_TAB');
const DAILIES = 0;

/** The quests whose reward can be claimed. */
export function DailyQuestsButton() {
  const dispatch = useAppDispatch();
  const count = useAppSelector(({ screens }) => {
    const { achievements = [], daily = [], weekly = [] } = screens.achievements.Home.achievements;
    return [...achievements, ...daily, ...weekly].filter(({ progress }) => progress?.claimAvailable).length;
  });
  const open = () => {
    dispatch(setActiveTab(DAILIES));
    openAchievements('overFullScreen');
  };
  return (
    <FloatingButton
      label={t('screenTitle_quests', 'Quests')}
      count={count}
      icon={questsIcon}
      sign="clock"
      onPress={open}
      delay={1500}
    />
  );
}
