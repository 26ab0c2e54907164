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
  renderRow: (entry: Entry, index: number) => ReactElement;
  /** The signed-in user's row. */
  own: ReactElement | null | undefined;
  ownStyle?: StyleProp<ViewStyle>;
  /** Shown above the list, such as headings. */
  children?: ReactNode;
}

/** A leaderboard that fills the page. The signed-in user's row stays visible below the list. */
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
        // Ranks can't be keys: a user whose rank drops while the list loads appears again on the next page.
        keyOf={({ user }) => user.id}
        renderItem={({ item, index }) => renderRow(item, index)}
        contentContainerStyle={[styles.list, !children && styles.listAtTop, own && styles.listAboveOwn]}
      />
      {own && <View style={[styles.own, { paddingBottom: space.m + bottom }, ownStyle]}>{own}</View>}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingHorizontal: space.m },
  listAtTop: { paddingTop: space.l },
  listAboveOwn: { paddingBottom: 0 },
  own: { paddingTop: space.m, paddingHorizontal: space.m, backgroundColor: colors.midPurple },
});
