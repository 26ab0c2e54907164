import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Tab, TabbedView } from '@/components/ui/TabbedView';
import { analyticsTrackEvent } from '@/core/analytics/actions';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useAchievements } from '@/data/queryHooks';
import { dismissAllModals, useBack } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import { QuestTabBar } from './QuestTabBar';
import { CompleteQuests, DailyQuests, GeneralQuests, WeeklyQuests } from './QuestTabs';
import { fetchAchievements, setAchievements } from './slice';

/** In the order of `ACHIEVEMENTS_TABS`. */
const tabs = (): Tab[] => [
  { key: 'daily', title: t('tabTitle_dailyQuests', 'DAILY QUESTS'), tab: DailyQuests },
  { key: 'weekly', title: t('tabTitle_weeklyQuests', 'WEEKLY QUESTS'), tab: WeeklyQuests },
  { key: 'incomplete', title: t('tabTitle_generalQuests', 'GENERAL QUESTS'), tab: GeneralQuests },
  { key: 'complete', title: t('tabTitle_completeQuests', 'COMPLETE QUESTS'), tab: CompleteQuests },
];

export default function AchievementsHome() {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const { loading, activeTab } = useAppSelector(({ screens }) => screens.achievements.Home);

  useEffect(() => {
    if (userId !== undefined) dispatch(analyticsTrackEvent('achievements_Active', userId));
    dispatch(fetchAchievements());
  }, [dispatch, userId]);

  // Changes that the service reports only refetch this query. Copy its data to the slice, which the tabs read.
  const { data: cached } = useAchievements({ categoryId, userId }, { refetchOnMount: false });
  useEffect(() => {
    if (cached) dispatch(setAchievements(cached));
  }, [dispatch, cached]);

  useBack(() => {
    dismissAllModals();
    return true;
  });

  return (
    <View style={styles.screen}>
      <TabbedView
        tabs={tabs()}
        initialTab={activeTab}
        loading={loading}
        renderTabBar={(props) => <QuestTabBar {...props} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.darkerPurple } });
