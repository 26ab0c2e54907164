/*
 * Lays out items in rows of three tiles with even gaps. `splitIntoRows` prepares the data, and
 * `TileRow` draws one such row, passing the tile width to its render function.
 */
import { useMappingHelper } from '@shopify/flash-list';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

export const COLUMNS = 3;

export function splitIntoRows<Item>(items: readonly Item[]): Item[][] {
  const rows: Item[][] = [];
  // Seven items give rows of 3, 3 and 1; an empty list gives no rows.
  for (let start = 0; start < items.length; start += COLUMNS) rows.push(items.slice(start, start + COLUMNS));
  return rows;
}

interface Props<Item> {
  items: readonly Item[];
  children: (item: Item, width: number) => ReactNode;
}

export function TileRow<Item>({ items, children }: Props<Item>) {
  const { width: screenWidth } = useWindowDimensions();
  // On a screen 400 wide, tiles are 125 wide (133.3 - 8, rounded down). The remaining 25 make four
  // gaps of 6.25, counting both edges.
  const width = Math.floor(screenWidth / COLUMNS - 8);
  const gap = (screenWidth - COLUMNS * width) / (COLUMNS + 1);
  // These keys let `FlashList` reuse the row's views for other items.
  const { getMappingKey } = useMappingHelper();
  return (
    <View style={[styles.row, { gap, paddingHorizontal: gap, paddingBottom: gap }]}>
      {items.map((item, index) => (
        <Fragment key={getMappingKey(index, index)}>{children(item, width)}</Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
