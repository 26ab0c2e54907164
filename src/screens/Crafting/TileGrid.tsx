import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PagedList, type PagedListProps } from '@/components/ui/PagedList';
import { space } from '@/theme/scale';

interface Props<Item> extends Omit<PagedListProps<Item>, 'renderItem' | 'numColumns'> {
  columns: number;
  /** Draws the tile, so many points wide. */
  renderTile: (item: Item, width: number) => ReactNode;
}

/** Cards or stickers beside each other, over the whole width of the page. */
export function TileGrid<Item>({ columns, renderTile, ...list }: Props<Item>) {
  const across = useWindowDimensions().width - 2 * space.page + space.s;
  const place = Math.floor(across / columns);
  return (
    <PagedList
      {...list}
      numColumns={columns}
      renderItem={({ item }) => (
        <View style={[styles.place, { width: place }]}>{renderTile(item, place - space.s)}</View>
      )}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  // The gap behind each tile stands behind the last one too.
  list: { paddingTop: space.m, paddingLeft: space.page, paddingRight: space.page - space.s },
  place: { marginBottom: space.m },
});
