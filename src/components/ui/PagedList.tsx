import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyMessage } from './EmptyMessage';
import { withItemErrorBoundary } from './ItemErrorBoundary';
import { ListCell } from './ListCell';
import { Loader } from './Loader';
import { LoadFailure } from './LoadFailure';
import { PullToRefresh } from './PullToRefresh';

/** Where a list comes from: `queryList(query, items)` or, for a slice, `useSliceList(list)`. */
export interface ListSource<Item> {
  /** Absent until they have come. */
  items: readonly Item[] | undefined;
  hasMore: boolean;
  /** The list is being read from its beginning, perhaps anew. */
  isLoading: boolean;
  /** What could not be read at the last attempt. */
  failed?: 'list' | 'more';
  /** Why. */
  reason?: unknown;
  reload: () => void;
  loadMore: () => void;
}

type ScrollProps<Item> = Omit<
  FlashListProps<Item>,
  'data' | 'keyExtractor' | 'onEndReached' | 'refreshControl' | 'ListEmptyComponent' | 'ListFooterComponent'
>;

export interface PagedListProps<Item> extends ListSource<Item>, ScrollProps<Item> {
  keyOf: (item: Item) => string | number;
  /** Scrolls with the list and stays whatever becomes of that. */
  ListHeaderComponent?: ReactElement | null;
  /** Stands where there is nothing to list. */
  empty?: ReactElement;
  /** The way out of a screen that has no other, should nothing come. */
  onLeave?: () => void;
  /** To scroll it. */
  ref?: Ref<FlashListRef<Item>>;
}

/**
 * A list that grows while the user scrolls: with its loader, a message and another try where something could
 * not be read, and pull to refresh.
 */
export function PagedList<Item>({
  items = [],
  hasMore,
  isLoading,
  failed,
  reason,
  reload,
  loadMore,
  keyOf,
  renderItem,
  ListHeaderComponent,
  empty = <EmptyMessage message="No data available." />,
  onLeave,
  contentContainerStyle,
  ...scrolling
}: PagedListProps<Item>) {
  const { bottom } = useSafeAreaInsets();

  // Only a pull shows the sign of it: on iPhones that pushes the list down.
  const [isPulled, setIsPulled] = useState(false);
  useEffect(() => {
    if (!isLoading) setIsPulled(false);
  }, [isLoading]);
  const pull = () => {
    setIsPulled(true);
    reload();
  };

  // New entries push old ones onto the next page: each is shown once.
  const listed = [...new Map(items.map((item) => [keyOf(item), item])).values()];
  const isEmpty = listed.length === 0;

  // Pages may hold nothing that can be shown. An empty list isn't scrolled, so it loads the next one by itself.
  const canLoadMore = hasMore && !isLoading && !failed;
  const loadNextPage = useEffectEvent(() => loadMore());
  useEffect(() => {
    if (isEmpty && canLoadMore) loadNextPage();
  }, [isEmpty, canLoadMore, items]);

  const failure = failed && (
    <LoadFailure
      reason={reason}
      onRetry={failed === 'more' ? loadMore : reload}
      onLeave={isEmpty ? onLeave : undefined}
    />
  );

  return (
    <FlashList
      // What is new at the top should be seen.
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReachedThreshold={0.25}
      CellRendererComponent={ListCell}
      {...scrolling}
      data={listed}
      renderItem={renderItem && withItemErrorBoundary(renderItem)}
      keyExtractor={(item) => String(keyOf(item))}
      contentContainerStyle={[styles.content, { paddingBottom: bottom }, contentContainerStyle]}
      refreshControl={<PullToRefresh refreshing={isPulled && isLoading} onRefresh={pull} />}
      // The list calls it as soon as it is there again and the end still near.
      onEndReached={canLoadMore && !isEmpty ? loadMore : undefined}
      ListHeaderComponent={
        <>
          {ListHeaderComponent}
          {failed === 'list' && !isEmpty && failure}
        </>
      }
      ListEmptyComponent={failure || (isLoading || hasMore ? <Loader /> : empty)}
      ListFooterComponent={
        hasMore && !isEmpty ? <View style={styles.more}>{failure || <Loader size={24} />}</View> : null
      }
    />
  );
}

const styles = StyleSheet.create({
  // As high as the list, so that what stands in for the entries stands in its middle.
  content: { flexGrow: 1 },
  more: { minHeight: 50 },
});
