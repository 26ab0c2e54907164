import { PageSection } from '@/components/ui/PageSection';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useNextAchievement } from '@/data/queryHooks';
import { achievementOverlay, openAchievements } from '@/routes/achievements';
import { ACHIEVEMENTS_TABS, setActiveTab, useQuestRounds } from '@/screens/Achievements/shared';
import { QuestBlockItem } from './QuestBlockItem';

export function QuestBlock() {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const { data: quest } = useNextAchievement({ categoryId, userId });
  const isCollecting = useAppSelector(({ screens }) => screens.achievements.Home.loading > 0);
  useQuestRounds();
  if (!quest) return null;

  const goToAchievements = () => {
    dispatch(setActiveTab(ACHIEVEMENTS_TABS.achievements));
    openAchievements();
  };
  const claim = () => achievementOverlay({ achievement: quest });
  return (
    <PageSection title="Quests" titleTranslationKey="label_activeQuest" onPress={goToAchievements}>
      <QuestBlockItem
        item={quest}
        isCollecting={isCollecting}
        handlePress={quest.progress.claimAvailable ? claim : goToAchievements}
      />
    </PageSection>
  );
}
