import { useMappingHelper } from '@shopify/flash-list';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

/** Beside each other, wherever the Library shows cards. */
export const COLUMNS = 3;

/** For a list whose entries are `TileRow`s. */
export function inRows<Item>(items: readonly Item[]): Item[][] {
  const rows: Item[][] = [];
  for (let start = 0; start < items.length; start += COLUMNS) rows.push(items.slice(start, start + COLUMNS));
  return rows;
}

interface Props<Item> {
  items: readonly Item[];
  /** Draws the tile, so many points wide. */
  children: (item: Item, width: number) => ReactNode;
}

/** Tiles beside each other, evenly over the screen's width. */
export function TileRow<Item>({ items, children }: Props<Item>) {
  const { width: across } = useWindowDimensions();
  const width = Math.floor(across / COLUMNS - 8);
  const gap = (across - COLUMNS * width) / (COLUMNS + 1);
  // The list hands the row's views on to other items.
  const { getMappingKey } = useMappingHelper();
  return (
    <View style={[styles.row, { gap, paddingHorizontal: gap, paddingBottom: gap }]}>
      {items.map((item, place) => (
        <Fragment key={getMappingKey(place, place)}>{children(item, width)}</Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
