/*
 * Provides the contents of the four quest tabs. Each picks its group from the stored quests and
 * hands it to `QuestList` with a message for when the group is empty.
 */
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { useAppSelector } from '@/core/store';
import { groupAchievements } from '@/data/achievements/selections';
import { QuestList } from './QuestList';

/** Each tab reads the quests from the Redux store, because `TabbedView` may ignore new props. */
function useQuests() {
  // Undefined until the quests have loaded. `QuestList` checks the same field, so a tab shows its
  // loading state then, not its empty message.
  const quests = useAppSelector(({ screens }) => screens.achievements.Home.achievements);
  const { groups, dailyEndAt, weeklyEndAt } = groupAchievements(quests);
  return { ...groups, dailyEndAt, weeklyEndAt };
}

/**
 * Refers to the countdown that `QuestList` keeps above this message when it has an end time.
 */
const NoneInRound = () => (
  <EmptyMessage
    translate
    title="No quests right now"
    titleTranslationKey="label_noQuestsInRound"
    message="New ones arrive when the countdown ends."
    messageTranslationKey="label_newQuestsAfterCountdown"
  />
);

export function DailyQuests() {
  const { daily, dailyEndAt } = useQuests();
  return <QuestList quests={daily} endAt={dailyEndAt} empty={<NoneInRound />} />;
}

export function WeeklyQuests() {
  const { weekly, weeklyEndAt } = useQuests();
  return <QuestList quests={weekly} endAt={weeklyEndAt} empty={<NoneInRound />} />;
}

/**
 * Passes no `endAt`, so the list has no countdown.
 */
export function GeneralQuests() {
  return (
    <QuestList
      quests={useQuests().incompleted}
      empty={
        <EmptyMessage
          translate
          title="All done"
          titleTranslationKey="label_allQuestsDone"
          message="You’ve finished every general quest."
          messageTranslationKey="label_everyGeneralQuestCompleted"
        />
      }
    />
  );
}

/**
 * Without an `endAt`, the cards here show the completion date, which daily and weekly quests with
 * a reset time leave out.
 */
export function CompleteQuests() {
  return (
    <QuestList
      quests={useQuests().completed}
      empty={
        <EmptyMessage
          translate
          title="None completed yet"
          titleTranslationKey="label_noQuestsCompleted"
          message="Finished general quests show up here."
          messageTranslationKey="label_finishedQuestsComeHere"
        />
      }
    />
  );
}
