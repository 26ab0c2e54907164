import { TabbedView } from '@/components/ui/TabbedView';
import { t } from '@/translations/t';
import { GameQuestList } from './GameQuestList';

export default function GameAchievements() {
  return (
    <TabbedView
      tabs={[
        { key: 'daily', title: t('tabTitle_dailyQuests', 'DAILY QUESTS'), tab: Daily },
        { key: 'weekly', title: t('tabTitle_weeklyQuests', 'WEEKLY QUESTS'), tab: Weekly },
        { key: 'achievements', title: t('tabTitle_generalQuests', 'GENERAL QUESTS'), tab: General },
      ]}
    />
  );
}

const Daily = () => <GameQuestList type="daily" />;
const Weekly = () => <GameQuestList type="weekly" />;
const General = () => <GameQuestList type="achievements" />;
