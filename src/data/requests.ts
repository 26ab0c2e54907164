import {
  hashKey,
  type InfiniteData,
  type QueryMeta,
  type UseMutationOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useMutation,
  useQuery,
} from '@tanstack/react-query';
import { crashReports } from '@/platform/crashReports';
import { couldNotLoadText } from './fetchData';
import { isRepeated } from './isRepeated';
import { jwtQuery } from './jwt';
import { queryClient } from './queryClient';

type Key = readonly unknown[];

/** With thousands of records, set `structuralSharing: false`: comparing them all takes too long. */
export type RequestOptions<Result, Selected = Result> = Omit<
  UseQueryOptions<Result, string, Selected, Key>,
  'queryKey' | 'queryFn' | 'enabled'
> & { enabled?: boolean };

/**
 * The session's token, and whether queries may run. They wait for the token, but if it couldn't be loaded, they run
 * anyway and request it again.
 */
function useJWT() {
  const { data: jwt, isFetched } = useQuery(jwtQuery, queryClient);
  // Not `isError`: it turns false while the token is requested again, which would restart the query in a loop.
  return { jwt, isSettled: Boolean(jwt) || (isFetched && jwt === undefined) };
}

/** An error that isn't a string is unexpected, so it is reported. */
function toErrorText(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  crashReports.report(failure);
  return couldNotLoadText();
}

/** Renews the token first if necessary. If the service isn't available, uses the old one, which may still be valid. */
async function withToken<Result>(
  jwt: string | null | undefined,
  fetcher: (jwt: string) => Promise<Result>,
): Promise<Result> {
  const token = await queryClient.fetchQuery(jwtQuery).catch(() => jwt ?? Promise.reject(couldNotLoadText()));
  if (!token) throw 'Signed out';
  try {
    return await fetcher(token);
  } catch (error) {
    throw toErrorText(error);
  }
}

/** Throws its own error if there is no data: TanStack Query's would contain the query key, and so the token. */
async function fetchWithToken<Result>(
  ...[jwt, fetcher]: Parameters<typeof withToken<Result>>
): Promise<Result> {
  const result = await withToken(jwt, fetcher);
  if (result === undefined) throw toErrorText(new Error('The response is empty'));
  return result;
}

const selectWithErrorText =
  <Result, Selected>(select: (data: Result) => Selected) =>
  (data: Result): Selected => {
    try {
      return select(data);
    } catch (error) {
      throw toErrorText(error);
    }
  };

/** Compares the keys without the token, which is the last part of `queryKey`. */
const matchesKey = (key: Key, queryKey: Key) => hashKey(queryKey.slice(0, -1)) === hashKey(key);

/**
 * Whether the query is the same except for its token, so that the old data can stay on screen during the refetch. False
 * after a sign-out, or the next user would see that data.
 */
const isSameQuery = (previous: { queryKey: Key; queryHash: string } | undefined, key: Key): boolean =>
  previous !== undefined &&
  queryClient.getQueryCache().get(previous.queryHash) !== undefined &&
  matchesKey(key, previous.queryKey);

/**
 * For TanStack Query, a query that can't run yet isn't loading. But if it only waits for the token, the screen must
 * show a loader.
 */
const withTokenLoading = <Query extends object>(query: Query, isAwaited: boolean): Query =>
  isAwaited ? { ...query, isLoading: true } : query;

export interface HookOptions {
  /** By default, only stale data is refetched. */
  refetchOnMount?: 'always' | false;
}

/** `key` names the data and the request's parameters; the token is added to it. */
export function useRequestWithJWT<Result, Selected = Result>(
  key: Key,
  fetcher: (jwt: string) => Promise<Result>,
  { enabled = true, select, ...options }: RequestOptions<Result, Selected> = {},
) {
  const { jwt, isSettled } = useJWT();
  const query = useQuery<Result, string, Selected, Key>(
    {
      placeholderData: (data, previous) => (isSameQuery(previous, key) ? data : undefined),
      ...options,
      select: select && selectWithErrorText(select),
      queryKey: [...key, jwt],
      queryFn: () => fetchWithToken(jwt, fetcher),
      enabled: isSettled && enabled,
    },
    queryClient,
  );
  return withTokenLoading(query, enabled && !isSettled);
}

/** The arguments of `useRequestWithJWT`, to share them with `prefetchData`. */
export type SharedQuery<Result> = [
  key: Key,
  fetcher: (jwt: string) => Promise<Result>,
  options?: Pick<RequestOptions<Result>, 'meta' | 'gcTime' | 'staleTime'>,
];

/** Prefetches the data of a screen. If that fails, the screen's own hook tries again. */
export async function prefetchData<Result>(...[key, fetcher, options]: SharedQuery<Result>): Promise<void> {
  const jwt = await queryClient.fetchQuery(jwtQuery).catch(() => null);
  if (!jwt) return;
  await queryClient.prefetchQuery({
    ...options,
    queryKey: [...key, jwt],
    queryFn: () => fetchWithToken(jwt, fetcher),
  });
}

export interface PagedOptions<Page, Selected = InfiniteData<Page, number | undefined>> {
  enabled?: boolean;
  staleTime?: number;
  gcTime?: number;
  meta?: QueryMeta;
  select?: (data: InfiniteData<Page, number | undefined>) => Selected;
  /** By default, an empty page ends the list. */
  getNextPageParam?: (lastPage: Page, pages: Page[]) => number | undefined;
}

const nextPageUntilEmpty = (lastPage: unknown, pages: unknown[]) =>
  Array.isArray(lastPage) && lastPage.length > 0 ? pages.length + 1 : undefined;

/** A `getNextPageParam` for pages that contain their number of entries and the total. */
export function nextPageUntilTotal<Page extends { count: number; total: number }>(
  { total }: Page,
  pages: Page[],
): number | undefined {
  const loaded = pages.reduce((sum, { count }) => sum + count, 0);
  return loaded < total ? pages.length + 1 : undefined;
}

/** The newest cached data for this key, no matter with which token it was loaded. */
export function latestData<Data>(key: Key): Data | undefined {
  const [latest] = queryClient
    .getQueryCache()
    .findAll({ queryKey: key, predicate: ({ queryKey }) => matchesKey(key, queryKey) })
    .sort((one, other) => other.state.dataUpdatedAt - one.state.dataUpdatedAt);
  return latest?.state.data as Data | undefined;
}

/** For the first page, `fetcher` gets no number. */
export function useInfiniteRequestWithJWT<Page, Selected = InfiniteData<Page, number | undefined>>(
  key: Key,
  fetcher: (jwt: string, page?: number) => Promise<Page>,
  { enabled = true, getNextPageParam = nextPageUntilEmpty, ...options }: PagedOptions<Page, Selected> = {},
) {
  const { jwt, isSettled } = useJWT();
  const query = useInfiniteQuery<Page, string, Selected, Key, number | undefined>(
    {
      // With a new session token, refetch as many pages as were loaded, and show the old ones until then.
      initialData: () => latestData<InfiniteData<Page, number | undefined>>(key),
      initialDataUpdatedAt: 0,
      ...options,
      queryKey: [...key, jwt],
      queryFn: async ({ pageParam, signal }) => {
        // Read the signal here: only then does TanStack Query stop loading pages when the list is refetched or no
        // longer shown.
        if (signal.aborted) throw 'Canceled';
        return fetchWithToken(jwt, (token) => fetcher(token, pageParam));
      },
      initialPageParam: undefined,
      getNextPageParam: (lastPage, pages) =>
        isRepeated(lastPage, pages.at(-2)) ? undefined : getNextPageParam(lastPage, pages),
      enabled: isSettled && enabled,
    },
    queryClient,
  );
  return withTokenLoading(query, enabled && !isSettled);
}

/** Changes data of the service. Afterwards, the caller must update or invalidate the queries that show it. */
export function useMutationWithJWT<Variables, Result>(
  mutate: (jwt: string | null | undefined, variables: Variables) => Promise<Result>,
  options: Omit<UseMutationOptions<Result, string, Variables>, 'mutationFn'> = {},
) {
  const { jwt } = useJWT();
  return useMutation<Result, string, Variables>(
    { ...options, mutationFn: (variables) => withToken(jwt, (token) => mutate(token, variables)) },
    queryClient,
  );
}

/**
 * Returns a callback that sends a request. It never rejects: after an error, it calls `onError` and resolves with the
 * error text.
 */
export function usePostWithJWT<Arguments extends unknown[], Result>(
  post: (jwt: string, ...rest: Arguments) => Promise<Result>,
  onSuccess: (result: Result) => void = () => {},
  onError: (error: string) => void = () => {},
) {
  const { jwt } = useJWT();
  return async (...rest: Arguments): Promise<Result | string> => {
    try {
      const result = await withToken(jwt, (token) => post(token, ...rest));
      onSuccess(result);
      return result;
    } catch (error) {
      onError(String(error));
      return String(error);
    }
  };
}
