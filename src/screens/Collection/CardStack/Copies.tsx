import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { space } from '@/theme/scale';
import { inRows, TileRow } from '../TileRow';

interface Props<Item> {
  query: Parameters<typeof queryList>[0];
  /** Absent until they have come. */
  items: readonly Item[] | undefined;
  /** How many are expected. */
  copies?: number;
  /** Stands for one of them until then, so many points wide. */
  standIn: (width: number) => ReactNode;
  /** Says that there are none. */
  emptyText?: string;
  /** Draws one of them. */
  children: (item: Item, width: number) => ReactNode;
}

/** A page of tiles that keeps their places while they are on their way. */
export function Copies<Item>({
  query,
  items,
  copies = 0,
  standIn,
  emptyText = 'You own no copy of this any more.',
  children,
}: Props<Item>) {
  const expected = Array.from({ length: query.error ? 0 : copies }, () => undefined);
  const rows = inRows<Item | undefined>(items ?? expected).map((tiles, place) => ({ place, tiles }));
  return (
    <Animated.View style={[styles.page, growIn(250)]}>
      <PagedList
        {...queryList(query, rows)}
        keyOf={({ place }) => place}
        renderItem={({ item: row }) => (
          <TileRow items={row.tiles}>
            {(item, width) => (item ? children(item, width) : standIn(width))}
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
