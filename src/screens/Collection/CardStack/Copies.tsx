/*
 * Lists the copies of one template as rows of tiles, and shows the same grid with placeholders
 * until they arrive. The caller owns the query and draws each tile; this component splits the
 * copies into rows and chooses between copy, placeholder and empty message.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { space } from '@/theme/scale';
import { splitIntoRows, TileRow } from '../TileRow';

interface Props<Item> {
  query: Parameters<typeof queryList>[0];
  /** The copies; absent until they have loaded. */
  items: readonly Item[] | undefined;
  /** Expected number of copies: how many placeholders to show until `items` have loaded. */
  copies?: number;
  /**
   * Gets the width that the row gives its tiles, so a placeholder can take up the same space as
   * the copy that replaces it.
   */
  renderPlaceholder: (width: number) => ReactNode;
  emptyText?: string;
  children: (item: Item, width: number) => ReactNode;
}

export function Copies<Item>({
  query,
  items,
  copies = 0,
  renderPlaceholder,
  emptyText = 'You no longer have any copies of this.',
  children,
}: Props<Item>) {
  // Each expected copy is an `undefined` item: `copies` of 2 gives two placeholders. After an
  // error there are none, so that the list doesn't look as if it were still loading.
  const expected = Array.from({ length: query.error ? 0 : copies }, () => undefined);
  // Only absent `items` fall back to placeholders; an empty array stays empty and leads to the
  // empty message. Each row carries its position, which serves as its key.
  const rows = splitIntoRows<Item | undefined>(items ?? expected).map((tiles, index) => ({ index, tiles }));
  return (
    <Animated.View style={[styles.page, growIn(250)]}>
      <PagedList
        {...queryList(query, rows)}
        keyOf={({ index }) => index}
        renderItem={({ item: row }) => (
          <TileRow items={row.tiles}>
            {(item, width) => (item ? children(item, width) : renderPlaceholder(width))}
          </TileRow>
        )}
        empty={<EmptyMessage message={emptyText} />}
        contentContainerStyle={styles.list}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.l },
});
