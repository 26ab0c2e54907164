import { useAppSelector } from '@/core/store';
import { groupAchievements } from '@/data/achievements/selections';
import { QuestList } from './QuestList';

/** The tabs read the quests themselves: their views outlive a reload. */
function useQuests() {
  const { achievements, daily, weekly, dailyEndAt, weeklyEndAt } = useAppSelector(
    ({ screens }) => screens.achievements.Home.achievements,
  );
  return { ...groupAchievements({ achievements, daily, weekly }).groups, dailyEndAt, weeklyEndAt };
}

export function DailyQuests() {
  const { daily, dailyEndAt } = useQuests();
  return <QuestList quests={daily} hasRounds endAt={dailyEndAt} />;
}

export function WeeklyQuests() {
  const { weekly, weeklyEndAt } = useQuests();
  return <QuestList quests={weekly} hasRounds endAt={weeklyEndAt} />;
}

export function GeneralQuests() {
  return <QuestList quests={useQuests().incompleted} />;
}

export function CompleteQuests() {
  return <QuestList quests={useQuests().completed} />;
}
