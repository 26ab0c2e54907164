import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fadeIn } from '@/components/ui/entrances';
import { type ListSource, PagedList } from '@/components/ui/PagedList';
import type { User } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

interface Props<Entry> extends ListSource<Entry> {
  /** `place`: the row's in the list, from 0. */
  renderRow: (entry: Entry, place: number) => ReactElement;
  /** The signed-in user's row, which stays in sight under the list; none for somebody who isn't ranked. */
  own: ReactElement | null | undefined;
  ownStyle?: StyleProp<ViewStyle>;
  /** Above the list, such as headings. */
  children?: ReactNode;
}

/** A whole board. */
export function LeaderboardPage<Entry extends { user: Pick<User, 'id'> }>({
  renderRow,
  own,
  ownStyle,
  children,
  ...entries
}: Props<Entry>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Animated.View style={[styles.page, fadeIn(250)]}>
      {children}
      <PagedList
        {...entries}
        items={entries.items && recordsOf(entries.items, 'user')}
        // Somebody who falls back while the board is being read has another rank on the next page.
        keyOf={({ user }) => user.id}
        renderItem={({ item, index }) => renderRow(item, index)}
        contentContainerStyle={[styles.list, !children && styles.highestList, own && styles.listAboveOwn]}
      />
      {own && <View style={[styles.own, { paddingBottom: space.m + bottom }, ownStyle]}>{own}</View>}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingHorizontal: space.m },
  highestList: { paddingTop: space.l },
  listAboveOwn: { paddingBottom: 0 },
  own: { paddingTop: space.m, paddingHorizontal: space.m, backgroundColor: colors.midPurple },
});
