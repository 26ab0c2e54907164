import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fadeIn } from '@/components/ui/entrances';
import { type ListSource, PagedList } from '@/components/ui/PagedList';
import type { LeaderboardListEntry } from '@/data/records';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

interface Props extends ListSource<LeaderboardListEntry> {
  /** The signed-in user's, which stays in sight under the list; none for somebody who isn't ranked. */
  own: LeaderboardListEntry | null | undefined;
  /** `index`: the row's place in the list, which the one under it has none of. */
  renderRow: (entry: LeaderboardListEntry, index?: number) => ReactElement;
}

/** A whole board of collectors. */
export function LeaderboardPage({ own, renderRow, ...entries }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Animated.View style={[styles.page, fadeIn(250)]}>
      <PagedList
        {...entries}
        keyOf={({ user }) => user.id}
        renderItem={({ item, index }) => renderRow(item, index)}
        contentContainerStyle={[styles.list, own && styles.listAboveOwn]}
      />
      {own && <View style={[styles.own, { paddingBottom: space.m + bottom }]}>{renderRow(own)}</View>}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.l, paddingHorizontal: space.m },
  listAboveOwn: { paddingBottom: 0 },
  own: { paddingTop: space.m, paddingHorizontal: space.m, backgroundColor: colors.midPurple },
});
