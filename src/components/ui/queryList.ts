/*
 * Maps a query to the props of a paged list. An old error isn't reported while a fetch is running,
 * so `failed` is set only after the fetch has ended: to 'more' if the next page failed, otherwise
 * to 'list'.
 */
import type { ListSource } from './PagedList';

/** Only infinite queries have the optional fields. */
interface ListQuery {
  error: unknown;
  isLoading: boolean;
  /**
   * Also true while the next page loads, which is why that case is taken out of the list's
   * `isLoading`.
   */
  isFetching: boolean;
  refetch: () => unknown;
  hasNextPage?: boolean;
  isFetchingNextPage?: boolean;
  isFetchNextPageError?: boolean;
  fetchNextPage?: (options: { cancelRefetch: boolean }) => unknown;
}

/** Converts a query's result for `PagedList`: `<PagedList {...queryList(results, results.data?.pages.flat())} />`. */
export const queryList = <Item>(
  {
    error,
    isLoading,
    isFetching,
    refetch,
    hasNextPage = false,
    isFetchingNextPage = false,
    isFetchNextPageError = false,
    fetchNextPage,
  }: ListQuery,
  items: readonly Item[] | undefined,
): ListSource<Item> => ({
  items,
  hasMore: hasNextPage,
  isLoading: isLoading || (isFetching && !isFetchingNextPage),
  failed: isFetching || !error ? undefined : isFetchNextPageError ? 'more' : 'list',
  reason: error,
  reload: () => void refetch(),
  // `cancelRefetch: false` lets a running fetch finish instead of restarting it when the list asks
  // again.
  loadMore: () => void fetchNextPage?.({ cancelRefetch: false }),
});
