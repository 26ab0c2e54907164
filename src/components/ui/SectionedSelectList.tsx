/*
 * Renders a picker of pressable rows grouped into sections, with an optional search field on top.
 * The sections are flattened into one array of title lines and item lines, since `FlashList` takes
 * flat data, and the `item` key tells the two kinds apart wherever the list asks about a line.
 * `formatItem` turns an item into what its row shows, and a press travels back through
 * `handleSelect` with the id of that row. The list keeps no state of its own: search text and busy
 * flags come from the caller.
 */
import searchIcon from '@assets/images/icons/search_icon.png';
import { FlashList } from '@shopify/flash-list';
import type { ImageSource } from 'expo-image';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { acceptPress } from '@/platform/repeatedTaps';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { PlatformImage } from './PlatformImage';
import { SectionTitle } from './SectionTitle';
import { Spinner } from './Spinner';
import { TextField } from './TextField';

export interface SelectListSection<Item> {
  title: string;
  data: readonly Item[];
}

export interface SelectListRow<Id> {
  id: Id;
  /** Shown as it is, without translation. */
  title: string;
  image?: ImageSource | number;
  /** For a row whose selection is still being processed. */
  isBusy?: boolean;
}

interface Props<Item, Id> {
  items?: readonly SelectListSection<Item>[];
  /**
   * Called whenever a row renders. The `id` it returns is what `handleSelect` receives; the item's
   * own `id` serves only as the list key, so the two may differ.
   */
  formatItem: (item: Item) => SelectListRow<Id>;
  handleSelect: (id: Id) => void;
  /** Shows a search bar above the list. The list doesn't filter the items itself: pass only those that match. */
  showSearch?: boolean;
  /**
   * The caller has to store what `setSearch` reports and pass it back here.
   */
  search?: string;
  setSearch?: (text: string) => void;
}

/** A single section shows no title. */
export function SectionedSelectList<Item extends { id: string | number }, Id>({
  items = [],
  formatItem,
  handleSelect,
  showSearch = false,
  search,
  setSearch,
}: Props<Item, Id>) {
  const { bottom } = useSafeAreaInsets();
  // With two items in section A and one in B, the lines are A, item, item, B, item, and the sticky
  // indices 0 and 3. Item ids have to be unique across all sections, because the key of a row
  // doesn't include its section.
  const lines = items.flatMap(({ title, data }) => [
    ...(items.length > 1 ? [{ section: title }] : []),
    ...data.map((item) => ({ item })),
  ]);
  return (
    <FlashList
      data={lines}
      keyExtractor={(line) => ('item' in line ? String(line.item.id) : `section ${line.section}`)}
      getItemType={(line) => ('item' in line ? 'row' : 'section')}
      stickyHeaderIndices={lines.flatMap((line, index) => ('item' in line ? [] : [index]))}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingBottom: bottom }}
      ListHeaderComponent={
        showSearch ? (
          <TextField
            before={<PlatformImage source={searchIcon} contentFit="contain" style={styles.searchIcon} />}
            placeholder="Search"
            value={search}
            onChangeText={setSearch}
            style={styles.search}
          />
        ) : null
      }
      renderItem={({ item: line }) =>
        'item' in line ? (
          <SelectListItem {...formatItem(line.item)} onPress={handleSelect} />
        ) : (
          <SectionTitle title={line.section} style={styles.section} />
        )
      }
    />
  );
}

interface ItemProps<Id> extends SelectListRow<Id> {
  onPress: (id: Id) => void;
}

/**
 * A busy row is disabled and shows a spinner after its title. Other presses have to pass
 * `acceptPress` before the id is handed on. `image` is compared with undefined because a source
 * can be a number, and 0 would count as missing in a plain truth test.
 */
function SelectListItem<Id>({ id, title, image, isBusy = false, onPress }: ItemProps<Id>) {
  return (
    <Pressable
      role="button"
      aria-busy={isBusy || undefined}
      disabled={isBusy}
      onPress={(event) => acceptPress(event) && onPress(id)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {image !== undefined && <PlatformImage source={image} contentFit="contain" style={styles.image} />}
      <Text style={styles.title}>{title}</Text>
      {isBusy && <Spinner size={20} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: space.s, paddingHorizontal: space.m, backgroundColor: colors.darkerPurple },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 50,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderBottomWidth: 2,
    borderBottomColor: colors.darkerPurple,
    backgroundColor: colors.darkPurple,
  },
  pressed: { backgroundColor: colors.darkPink },
  image: { width: 32, height: 32 },
  // Arabic names start next to the image too, instead of at the right edge.
  title: { ...texts.body, flex: 1, textAlign: 'left' },
  search: { margin: space.m },
  searchIcon: { width: 16, height: 16, tintColor: colors.inactive },
});
