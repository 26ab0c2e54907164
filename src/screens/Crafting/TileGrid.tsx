/*
 * Lays out a paged list as a grid whose tiles share the window's width equally, and tells each
 * tile how wide it is.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PagedList, type PagedListProps } from '@/components/ui/PagedList';
import { space } from '@/theme/scale';

interface Props<Item> extends Omit<PagedListProps<Item>, 'renderItem' | 'numColumns'> {
  columns: number;
  renderTile: (item: Item, width: number) => ReactNode;
}

export function TileGrid<Item>({ columns, renderTile, ...list }: Props<Item>) {
  const listWidth = useWindowDimensions().width - 2 * space.page + space.s;
  // Rounded down, so that a row can't become wider than the list. For example, with a page margin
  // of 16 and a gap of 8, a window of 390 has a list width of 366, and 3 columns get 114 each.
  const tileWidth = Math.floor(listWidth / columns) - space.s;
  return (
    <PagedList
      {...list}
      numColumns={columns}
      renderItem={({ item }) => (
        <View style={[styles.tile, { width: tileWidth }]}>{renderTile(item, tileWidth)}</View>
      )}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  // Less padding on the right, because a gap follows each tile, including the last one in a row.
  list: { paddingTop: space.m, paddingLeft: space.page, paddingRight: space.page - space.s },
  tile: { marginBottom: space.m },
});
