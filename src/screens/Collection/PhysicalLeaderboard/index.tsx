import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fadeIn } from '@/components/ui/entrances';
import { PagedList } from '@/components/ui/PagedList';
import { useSliceList } from '@/core/slices/useSliceList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { PhysicalLeaderboardRow } from './PhysicalLeaderboardRow';
import { currentBoard, fetchPhysicalUserLeaderboard, physicalLeaderboard, readBoard } from './slice';

/** Who holds the most of the physical collections. */
export default function PhysicalLeaderboard() {
  // Another category or season has another board, which is read from its beginning.
  return <Board key={useAppSelector(currentBoard)} />;
}

function Board() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const entries = useSliceList(physicalLeaderboard);
  const { userLeaderboard: own } = useAppSelector(readBoard);

  useEffect(() => {
    dispatch(fetchPhysicalUserLeaderboard());
  }, [dispatch]);

  const reload = () => {
    entries.reload();
    dispatch(fetchPhysicalUserLeaderboard());
  };

  return (
    <Animated.View style={[styles.page, fadeIn(250)]}>
      <PagedList
        {...entries}
        reload={reload}
        keyOf={({ user }) => user.id}
        renderItem={({ item, index }) => <PhysicalLeaderboardRow entry={item} index={index} />}
        contentContainerStyle={[styles.list, own && styles.listAboveOwn]}
      />
      {own && (
        <View style={[styles.own, { paddingBottom: space.m + bottom }]}>
          <PhysicalLeaderboardRow entry={own} />
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.l, paddingHorizontal: space.m },
  listAboveOwn: { paddingBottom: 0 },
  own: { paddingTop: space.m, paddingHorizontal: space.m, backgroundColor: colors.midPurple },
});
