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

/** With thousands of records, set `structuralSharing: false`: comparing them all takes longer than rendering. */
export type RequestOptions<Result, Selected = Result> = Omit<
  UseQueryOptions<Result, string, Selected, Key>,
  'queryKey' | 'queryFn' | 'enabled'
> & { enabled?: boolean };

/**
 * The token at the end of every key, and the rule when a query runs: once there is a token. When none could
 * be had for want of an answer, the query asks for it again, so that it fails or succeeds like any other.
 */
function useJWT() {
  const { data: jwt, isFetched } = useQuery(jwtQuery, queryClient);
  // Not `isError`: that is false again while the token is asked for anew, and would start the query over and over.
  return { jwt, isSettled: Boolean(jwt) || (isFetched && jwt === undefined) };
}

const hasExpired = () => queryClient.getQueryState(jwtQuery.queryKey)?.isInvalidated === true;

/**
 * Every failure is a text, which screens may print: the service's own, or that of the connection. What else fails is
 * an answer that isn't what was promised.
 */
function inWords(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  crashReports.report(failure);
  return couldNotLoadText();
}

/** Renews the token first when it is due. Without an answer to that the old one serves on, as long as it is good. */
async function withToken<Result>(
  jwt: string | null | undefined,
  fetcher: (jwt: string) => Promise<Result>,
): Promise<Result> {
  const token = await queryClient.fetchQuery(jwtQuery).catch(() => jwt ?? Promise.reject(couldNotLoadText()));
  if (!token) throw 'Signed out';
  const ask = async (current: string) => {
    try {
      return await fetcher(current);
    } catch (error) {
      throw inWords(error);
    }
  };
  try {
    return await ask(token);
  } catch (error) {
    // A request that was refused for its old token has changed nothing, so it may go out once more.
    const renewed = hasExpired() && (await queryClient.fetchQuery(jwtQuery).catch(() => null));
    if (!renewed || renewed === token) throw error;
    return ask(renewed);
  }
}

/** For the cache, which takes anything but nothing: its own words for that name the key, and with it the token. */
async function readWithToken<Result>(
  ...[jwt, fetcher]: Parameters<typeof withToken<Result>>
): Promise<Result> {
  const result = await withToken(jwt, fetcher);
  if (result === undefined) throw inWords(new Error('The answer is empty'));
  return result;
}

const selectInWords =
  <Result, Selected>(select: (data: Result) => Selected) =>
  (data: Result): Selected => {
    try {
      return select(data);
    } catch (error) {
      throw inWords(error);
    }
  };

/** Whether an entry holds this data, with whichever token. */
const isEntryOf = (key: Key, queryKey: Key) => hashKey(queryKey.slice(0, -1)) === hashKey(key);

/**
 * Whether a hook only got a new token: what it showed then stays in sight until the same data has come with
 * that. Not after a session's end, which empties the cache: the next user sees nothing of the former one's.
 */
const isSameRead = (previous: { queryKey: Key; queryHash: string } | undefined, key: Key): boolean =>
  previous !== undefined &&
  queryClient.getQueryCache().get(previous.queryHash) !== undefined &&
  isEntryOf(key, previous.queryKey);

/** While the token is on its way, so is the data: only a query that its caller switched off isn't loading. */
const awaitingToken = <Query extends object>(query: Query, isAwaited: boolean): Query =>
  isAwaited ? { ...query, isLoading: true } : query;

/** What a hook leaves to the screen that calls it. */
export interface Reading {
  /** By default only what is out of date is read again. */
  refetchOnMount?: 'always' | false;
}

/** One cached read. `key` names the data and the request's parameters; the token follows by itself. */
export function useRequestWithJWT<Result, Selected = Result>(
  key: Key,
  fetcher: (jwt: string) => Promise<Result>,
  { enabled = true, select, ...options }: RequestOptions<Result, Selected> = {},
) {
  const { jwt, isSettled } = useJWT();
  const query = useQuery<Result, string, Selected, Key>(
    {
      placeholderData: (data, previous) => (isSameRead(previous, key) ? data : undefined),
      ...options,
      select: select && selectInWords(select),
      queryKey: [...key, jwt],
      queryFn: () => readWithToken(jwt, fetcher),
      enabled: isSettled && enabled,
    },
    queryClient,
  );
  return awaitingToken(query, enabled && !isSettled);
}

/** What `useRequestWithJWT` takes, kept in one place for `readAhead` too. */
export type CachedRead<Result> = [
  key: Key,
  fetcher: (jwt: string) => Promise<Result>,
  options?: Pick<RequestOptions<Result>, 'meta' | 'gcTime' | 'staleTime'>,
];

/** Reads what a screen will show, before it is there. What fails is left to the screen's own hook. */
export async function readAhead<Result>(...[key, fetcher, options]: CachedRead<Result>): Promise<void> {
  const jwt = await queryClient.fetchQuery(jwtQuery).catch(() => null);
  if (!jwt) return;
  await queryClient.prefetchQuery({
    ...options,
    queryKey: [...key, jwt],
    queryFn: () => readWithToken(jwt, fetcher),
  });
}

export interface PagedOptions<Page, Selected = InfiniteData<Page, number | undefined>> {
  enabled?: boolean;
  staleTime?: number;
  gcTime?: number;
  meta?: QueryMeta;
  select?: (data: InfiniteData<Page, number | undefined>) => Selected;
  /** By default there is a next page while the last one is a list with entries. */
  getNextPageParam?: (lastPage: Page, pages: Page[]) => number | undefined;
}

const nextPageUntilEmpty = (lastPage: unknown, pages: unknown[]) =>
  Array.isArray(lastPage) && lastPage.length > 0 ? pages.length + 1 : undefined;

/** For pages that tell how many entries they hold and how many there are in all. */
export function nextPageUntilTotal<Page extends { count: number; total: number }>(
  { total }: Page,
  pages: Page[],
): number | undefined {
  const loaded = pages.reduce((sum, { count }) => sum + count, 0);
  return loaded < total ? pages.length + 1 : undefined;
}

/** What the same read gave last. */
export function lastRead<Data>(key: Key): Data | undefined {
  const [latest] = queryClient
    .getQueryCache()
    .findAll({ queryKey: key, predicate: ({ queryKey }) => isEntryOf(key, queryKey) })
    .sort((one, other) => other.state.dataUpdatedAt - one.state.dataUpdatedAt);
  return latest?.state.data as Data | undefined;
}

/** A list that is read page by page. The first page is asked for without a number. */
export function useInfiniteRequestWithJWT<Page, Selected = InfiniteData<Page, number | undefined>>(
  key: Key,
  fetcher: (jwt: string, page?: number) => Promise<Page>,
  { enabled = true, getNextPageParam = nextPageUntilEmpty, ...options }: PagedOptions<Page, Selected> = {},
) {
  const { jwt, isSettled } = useJWT();
  const query = useInfiniteQuery<Page, string, Selected, Key, number | undefined>(
    {
      // With a new token as many pages are read again as there were, and stay in sight until then.
      initialData: () => lastRead<InfiniteData<Page, number | undefined>>(key),
      initialDataUpdatedAt: 0,
      ...options,
      queryKey: [...key, jwt],
      queryFn: async ({ pageParam, signal }) => {
        // A list that takes the signal asks for no more pages once it is read anew, or nobody looks at it.
        if (signal.aborted) throw 'Nobody waits for it';
        return readWithToken(jwt, (token) => fetcher(token, pageParam));
      },
      initialPageParam: undefined,
      getNextPageParam: (lastPage, pages) =>
        isRepeated(lastPage, pages.at(-2)) ? undefined : getNextPageParam(lastPage, pages),
      enabled: isSettled && enabled,
    },
    queryClient,
  );
  return awaitingToken(query, enabled && !isSettled);
}

/** A change of the service's data. `options.onSuccess` names what it makes out of date. */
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

/** A callback that sends something. It never rejects: a failure goes to `onError` and is what it resolves with. */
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
