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

/** The data of a list. Get it from `queryList(query, items)`, or from `useSliceList(list)` for a slice. */
export interface ListSource<Item> {
  /** Undefined until the first page has loaded. */
  items: readonly Item[] | undefined;
  hasMore: boolean;
  /** Whether the list is loading or reloading. False while only the next page loads. */
  isLoading: boolean;
  /** Which part couldn't be loaded the last time: the whole list or the next page. */
  failed?: 'list' | 'more';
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
  /** Scrolls with the list. Also shows while the list is loading or empty. */
  ListHeaderComponent?: ReactElement | null;
  empty?: ReactElement;
  /** Adds a GO BACK button if the list can't be loaded. For screens without a back button. */
  onLeave?: () => void;
  ref?: Ref<FlashListRef<Item>>;
}

/**
 * A list that loads more pages while the user scrolls. Includes a loader, pull to refresh, a message for an empty list,
 * and a button to try again if something couldn't be loaded.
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
  // The default is further down: React Compiler skips components with JSX as a default value.
  empty,
  onLeave,
  contentContainerStyle,
  ...scrolling
}: PagedListProps<Item>) {
  const { bottom } = useSafeAreaInsets();

  // Show the refresh indicator only after a pull, not for every reload: on iPhones, it pushes the list down.
  const [wasPulled, setWasPulled] = useState(false);
  useEffect(() => {
    if (!isLoading) setWasPulled(false);
  }, [isLoading]);
  const refresh = () => {
    setWasPulled(true);
    reload();
  };

  // New items on the service push old ones onto the next page, so the same item can be on two pages. Show it once.
  const uniqueItems = [...new Map(items.map((item) => [keyOf(item), item])).values()];
  const isEmpty = uniqueItems.length === 0;

  // A page may contain no items to show. The user can't scroll an empty list, so load the next page right away.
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
      // Otherwise, the list would scroll down when new items appear at the top, and the user wouldn't see them.
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReachedThreshold={0.25}
      CellRendererComponent={ListCell}
      {...scrolling}
      data={uniqueItems}
      renderItem={renderItem && withItemErrorBoundary(renderItem)}
      keyExtractor={(item) => String(keyOf(item))}
      contentContainerStyle={[styles.content, { paddingBottom: bottom }, contentContainerStyle]}
      refreshControl={<PullToRefresh refreshing={wasPulled && isLoading} onRefresh={refresh} />}
      onEndReached={canLoadMore && !isEmpty ? loadMore : undefined}
      ListHeaderComponent={
        <>
          {ListHeaderComponent}
          {failed === 'list' && !isEmpty && failure}
        </>
      }
      ListEmptyComponent={
        failure ||
        (isLoading || hasMore ? <Loader /> : (empty ?? <EmptyMessage message="No data available." />))
      }
      ListFooterComponent={
        hasMore && !isEmpty ? <View style={styles.more}>{failure || <Loader size={24} />}</View> : null
      }
    />
  );
}

const styles = StyleSheet.create({
  // At least as high as the list, so that a loader or message is centered in it.
  content: { flexGrow: 1 },
  more: { minHeight: 50 },
});
