import type { ListSource } from './PagedList';

/** What is read of a query's result; without pages the list has come as a whole. */
interface ListQuery {
  error: unknown;
  isLoading: boolean;
  isFetching: boolean;
  refetch: () => unknown;
  hasNextPage?: boolean;
  isFetchingNextPage?: boolean;
  isFetchNextPageError?: boolean;
  fetchNextPage?: (options: { cancelRefetch: boolean }) => unknown;
}

/** A query's list for `PagedList`: `queryList(results, results.data?.pages.flat())`. */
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
  loadMore: () => void fetchNextPage?.({ cancelRefetch: false }),
});
