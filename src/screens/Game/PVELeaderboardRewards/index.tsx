/*
 * Lists the rewards of a PVE leaderboard below a countdown to its reset. The rewards are sorted
 * before they reach the list, and the colours rely on that order: positions 0 to 2 get gold,
 * silver and bronze, and later ones share another colour. The type is part of each key, because
 * ranks 1-5 and the top 1-5% would otherwise collide.
 */
import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useCategoryId } from '@/core/store';
import { useLeaderboardRewards } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { ResetCountdown } from '../leaderboards/ResetBar';
import { LeaderboardRewardRow } from './LeaderboardRewardRow';
import { placementColor, sortRewards } from './rewards';

export default function PVELeaderboardRewards({
  circuit,
  resetTime,
}: ShownScreenProps<'nuvra.screens.game.PVELeaderboardRewards'>) {
  // The circuit is optional, as on the leaderboard itself. Without one, no circuit id is passed.
  const rewards = useLeaderboardRewards(useCategoryId(), circuit?.id);
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <ResetCountdown resetTime={resetTime} />
      </View>
      <PagedList
        {...queryList(rewards, rewards.data && sortRewards(rewards.data))}
        keyOf={({ type, start, stop }) => `${type}_${start}-${stop}`}
        renderItem={({ item, index }) => <LeaderboardRewardRow reward={item} color={placementColor(index)} />}
        ItemSeparatorComponent={Gap}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { alignItems: 'center', paddingVertical: space.m, backgroundColor: colors.darkerPurple },
  list: { paddingTop: space.m, paddingHorizontal: space.page },
  gap: { height: space.m },
});
