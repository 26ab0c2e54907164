import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { space } from '@/theme/scale';
import { ResetCountdown } from '../leaderboards/ResetBar';
import { GameQuestRow } from './GameQuestRow';
import { sortAchievements } from './quests';
import { useGameQuests } from './useGameQuests';

export function GameQuestList({ type }: { type: 'daily' | 'weekly' | 'achievements' }) {
  const quests = useGameQuests();
  const { data } = quests;
  const resetTime = { daily: data?.dailyEndAt, weekly: data?.weeklyEndAt, achievements: undefined }[type];
  return (
    <PagedList
      {...queryList(quests, data && sortAchievements(data[type]))}
      keyOf={({ id }) => id}
      ListHeaderComponent={
        resetTime ? (
          <View style={styles.reset}>
            <ResetCountdown resetTime={resetTime} format={type === 'weekly' ? 'days' : 'hours'} />
          </View>
        ) : null
      }
      renderItem={({ item }) => <GameQuestRow quest={item} />}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: space.m, paddingHorizontal: space.page },
  reset: { alignItems: 'center', paddingBottom: space.m },
});
