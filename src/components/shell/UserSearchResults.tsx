/*
 * Lists users in up to three sections, as rows of tiles under headings. The sections are flattened
 * into one array of headings and rows, so that a single FlashList can recycle both kinds of item.
 * A press on a tile goes to `selectUser` with the user of that tile.
 */
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { type ListedUser, UserTile } from './UserTile';

/**
 * Has to agree with the column width in UserTile, which is a third of the row.
 */
const PER_ROW = 3;

/**
 * An item is told apart by whether it has a `heading`, here and in the callbacks of the list.
 * `isLast` refers to the section, not to the whole list.
 */
type Item = { heading: string } | { users: ListedUser[]; isLast: boolean };

interface Props extends Pick<FlashListProps<Item>, 'ListHeaderComponent'> {
  searchUsers?: ListedUser[];
  followingUsers?: ListedUser[];
  recentTradingUsers?: ListedUser[];
  selectUser: (user: ListedUser) => void;
  /** Hides the headings of the sections. */
  hideHeader?: boolean;
}

/**
 * Cuts the users into rows. 7 users give Math.ceil(7 / 3) = 3 rows with 3, 3 and 1 users, and only
 * the third has `isLast`, as 9 >= 7. With 6 users, the second row is the last, as 6 >= 6.
 */
const rowsOf = (users: ListedUser[]): Item[] =>
  Array.from({ length: Math.ceil(users.length / PER_ROW) }, (_, row) => ({
    users: users.slice(row * PER_ROW, (row + 1) * PER_ROW),
    isLast: (row + 1) * PER_ROW >= users.length,
  }));

export function UserSearchResults({
  searchUsers = [],
  followingUsers = [],
  recentTradingUsers = [],
  selectUser,
  hideHeader = false,
  ListHeaderComponent,
}: Props) {
  // A section without users adds nothing, not even its heading.
  const section = (heading: string, users: ListedUser[]): Item[] =>
    users.length > 0 ? [...(hideHeader ? [] : [{ heading }]), ...rowsOf(users)] : [];
  // Headings serve as list keys, so their texts have to differ. The same user can be in several
  // sections, which is why the key of a row also contains its index.
  const items = [
    ...section('Search Results', searchUsers),
    ...section('Following', followingUsers),
    ...section('Recent Trading Partners', recentTradingUsers),
  ];

  return (
    <View style={styles.list}>
      <FlashList
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        // Otherwise, the list would scroll down when search results appear at the top, and hide the search field.
        maintainVisibleContentPosition={{ disabled: true }}
        ListHeaderComponent={ListHeaderComponent}
        data={items}
        keyExtractor={(item, index) =>
          'heading' in item ? item.heading : `${index}:${item.users.map(({ id }) => id).join('_')}`
        }
        getItemType={(item) => ('heading' in item ? 'heading' : 'users')}
        renderItem={withItemErrorBoundary(({ item }) =>
          'heading' in item ? (
            <View style={styles.headingRow}>
              <Text accessibilityRole="header" style={styles.heading}>
                {item.heading}
              </Text>
            </View>
          ) : (
            <View style={[styles.row, item.isLast && styles.lastRow]}>
              {item.users.map((user) => (
                <UserTile key={user.id} user={user} onPress={selectUser} />
              ))}
            </View>
          ),
        )}
      />
    </View>
  );
}

/**
 * FlashList takes its size from its parent, so `list` has to fill the space. `lastRow` adds the
 * gap below each section.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  headingRow: {
    marginBottom: space.xs,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    backgroundColor: colors.darkPurple,
  },
  heading: {
    ...fontNumberBold(),
    color: colors.inactive,
    fontSize: 12,
    lineHeight: 20,
    textTransform: 'uppercase',
  },
  row: { flexDirection: 'row', paddingTop: space.s, paddingLeft: space.l, paddingRight: space.s },
  lastRow: { paddingBottom: space.page },
});
