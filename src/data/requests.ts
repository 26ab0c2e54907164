import {
  hashKey,
  type InfiniteData,
  type UseMutationOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useMutation,
  useQuery,
} from '@tanstack/react-query';
import { jwtQuery } from './jwt';
import { queryClient } from './queryClient';

type Key = readonly unknown[];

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

async function withToken<Result>(jwt: string | null | undefined, fetcher: (jwt: string) => Promise<Result>) {
  const token =
    jwt ?? (await queryClient.fetchQuery(jwtQuery).catch((error) => Promise.reject(String(error))));
  if (!token) throw 'Signed out';
  return fetcher(token);
}

/**
 * Whether a hook only got a new token: what it showed then stays in sight until the same data has come with
 * that. Not after a session's end, which empties the cache: the next user sees nothing of the former one's.
 */
const isSameRead = (previous: { queryKey: Key; queryHash: string } | undefined, key: Key): boolean =>
  previous !== undefined &&
  queryClient.getQueryCache().get(previous.queryHash) !== undefined &&
  hashKey(previous.queryKey.slice(0, -1)) === hashKey(key);

/** One cached read. `key` names the data and the request's parameters; the token follows by itself. */
export function useRequestWithJWT<Result, Selected = Result>(
  key: Key,
  fetcher: (jwt: string) => Promise<Result>,
  { enabled = true, ...options }: RequestOptions<Result, Selected> = {},
) {
  const { jwt, isSettled } = useJWT();
  return useQuery<Result, string, Selected, Key>(
    {
      placeholderData: (data, previous) => (isSameRead(previous, key) ? data : undefined),
      ...options,
      queryKey: [...key, jwt],
      queryFn: () => withToken(jwt, fetcher),
      enabled: isSettled && enabled,
    },
    queryClient,
  );
}

export interface PagedOptions<Page, Selected = InfiniteData<Page, number | undefined>> {
  enabled?: boolean;
  staleTime?: number;
  gcTime?: number;
  select?: (data: InfiniteData<Page, number | undefined>) => Selected;
  /** By default there is a next page while the last one is a list with entries. */
  getNextPageParam?: (lastPage: Page, pages: Page[]) => number | undefined;
}

/** A list that is read page by page. The first page is asked for without a number. */
export function useInfiniteRequestWithJWT<Page, Selected = InfiniteData<Page, number | undefined>>(
  key: Key,
  fetcher: (jwt: string, page?: number) => Promise<Page>,
  { enabled = true, getNextPageParam, ...options }: PagedOptions<Page, Selected> = {},
) {
  const { jwt, isSettled } = useJWT();
  return useInfiniteQuery<Page, string, Selected, Key, number | undefined>(
    {
      placeholderData: (data, previous) => (isSameRead(previous, key) ? data : undefined),
      ...options,
      queryKey: [...key, jwt],
      queryFn: ({ pageParam }) => withToken(jwt, (token) => fetcher(token, pageParam)),
      initialPageParam: undefined,
      getNextPageParam:
        getNextPageParam ??
        ((lastPage, pages) =>
          Array.isArray(lastPage) && lastPage.length > 0 ? pages.length + 1 : undefined),
      enabled: isSettled && enabled,
    },
    queryClient,
  );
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
