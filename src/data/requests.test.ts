/*
 * Runs the request hooks against a service started anew for each test, and checks which requests
 * go out, which data the screen sees meanwhile, and when the session ends. The tests share one
 * `queryClient`, whose cache holds the token under `['jwt']` and the loaded data under keys that
 * end with that token. They therefore simulate a new token by writing to `['jwt']`, and they
 * provoke failures with `connection.dev`. `connection.calls` records the requests in order. It is
 * often emptied in the middle of a test, so that an assertion covers just the requests after that
 * point.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { login } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { storage } from '@/platform/storage';
import { HOUR } from '@/platform/time';
import { createBareStore } from '@/testing/createBareStore';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { startService } from '@/testing/startService';
import { couldNotLoadText, refusalOf } from './fetchData';
import { querySession, refreshJWT } from './jwt';
import { queryClient } from './queryClient';
import {
  prefetchCategories,
  useCategories,
  useCategory,
  useMarketResultsByTemplate,
  userFundsKey,
  userItemsChanged,
  useUserFunds,
} from './queryHooks';
import { useMutationWithJWT, usePostWithJWT, useRequestWithJWT } from './requests';
import { fetchUserFunds } from './user/fetchers';

let connection: ReturnType<typeof startService>;
let store: AppStore;

/**
 * Kept from before the first test, because `setDefaultOptions` replaces the options as a whole:
 * spreading these keeps the app's other query settings in force.
 */
const queries = queryClient.getDefaultOptions().queries;

// The service must run before the sign-in. `querySession.end` is replaced by a mock, so that tests
// can count how often the session would end. Without a retry delay, failing queries reach their
// final error quickly.
beforeEach(async () => {
  connection = startService();
  queryClient.setDefaultOptions({ queries: { ...queries, retryDelay: 0 } });
  store = createBareStore();
  querySession.end = jest.fn();
  await connection.signIn();
});

// The hooks are unmounted before the cache is emptied. The cache outlives a test, so the token and
// funds of one test would otherwise answer the requests of the next.
afterEach(() => {
  cleanup();
  queryClient.clear();
});

/** Reads all fields of the result: TanStack Query only rerenders for changes to fields that were read. */
const showFunds = () => renderHook(() => ({ ...useUserFunds() }));

/**
 * Counts the token requests so far, including the one that loads the first token: a single renewal
 * after that makes 2.
 */
const refreshes = () => connection.calls.filter((call) => call.startsWith('POST auth/refresh-jwt')).length;

// Four hooks lead to three requests: `useCategories` and both `useCategory` calls read the same
// list. An id that isn't in the list is a success without data, not an error. The calls are sorted
// because their order doesn't matter here.
test('hooks that start together share one token and one request for the same data', async () => {
  const { result } = renderHook(() => ({
    categories: useCategories(),
    category: useCategory(2),
    unknown: useCategory(99),
    funds: useUserFunds(),
  }));
  await waitFor(() => expect(result.current.funds.data?.usd).toBe(260));
  await waitFor(() => expect(result.current.category.data?.name).toBe('Streamers'));
  expect(result.current.categories.data?.length).toBeGreaterThan(2);
  expect(result.current.unknown).toMatchObject({ data: undefined, isSuccess: true });
  expect([...connection.calls].sort()).toEqual([
    'GET categories/',
    'GET user/funds',
    'POST auth/refresh-jwt?',
  ]);
});

test('prefetched data is available immediately, and a failed prefetch does no harm', async () => {
  // Two answers get lost. Neither prefetch may reject, or its `await` would fail the test, and
  // after the second one the categories must be in the cache.
  await connection.dev('fault', { path: 'categories', kind: 'drop', times: 2 });
  await prefetchCategories();
  await prefetchCategories();
  // Empties the recorded array in place. The hook must then have its data on the first render,
  // hence no `waitFor`, and without any new call.
  connection.calls.length = 0;
  const { result } = renderHook(() => useCategory(2));
  expect(result.current.data?.name).toBe('Streamers');
  expect(connection.calls).toEqual([]);
});

test('a disabled hook sends nothing and isn’t loading, unlike one that waits for the token', async () => {
  const fetcher = jest.fn(fetchUserFunds);
  const { result } = renderHook(() => ({
    off: useRequestWithJWT(['off'], fetcher, { enabled: false }).isLoading,
    on: useUserFunds().isLoading,
  }));
  // TanStack Query reports `isLoading: false` for both, since neither query may run yet.
  // `withTokenLoading` turns it into true just for the hook that is enabled and waits for the
  // token.
  expect(result.current).toEqual({ off: false, on: true });
  await waitFor(() => expect(result.current).toEqual({ off: false, on: false }));
  expect(fetcher).not.toHaveBeenCalled();
});

test('invalidating a key without its token includes the data for every token', async () => {
  const first = showFunds();
  await waitFor(() => expect(first.result.current.data).toBeDefined());
  first.unmount();

  // The token is part of the query key, so the second hook creates another cache entry instead of
  // reusing the first.
  queryClient.setQueryData(['jwt'], (await connection.signIn()).jwt);
  const second = showFunds();
  await waitFor(() => expect(second.result.current.data).toBeDefined());
  // Both hooks must be unmounted by now: invalidating refetches the queries in use, and a
  // successful refetch resets `isInvalidated`.
  second.unmount();

  // Before the token arrives, a hook has an entry whose key ends with `undefined`. The predicate
  // leaves out such entries without data, so two remain, one for each token.
  const entries = () =>
    queryClient
      .getQueryCache()
      .findAll({ queryKey: userFundsKey(), predicate: ({ state }) => Boolean(state.data) });
  expect(entries().map(({ state }) => state.isInvalidated)).toEqual([false, false]);
  await queryClient.invalidateQueries({ queryKey: userFundsKey() });
  expect(entries().map(({ state }) => state.isInvalidated)).toEqual([true, true]);
});

test('the data stays visible when the token changes, but not for the next user', async () => {
  // Collects the value of each render, so that even a short gap without data would be noticed.
  const seen: (number | undefined)[] = [];
  const { rerender } = renderHook(() => seen.push(useUserFunds().data?.usd));
  await waitFor(() => expect(seen.at(-1)).toBe(260));

  // Drops the `undefined` from the first load. From here on, the renders may show 260 as
  // placeholder and then 300, but nothing in between.
  seen.length = 0;
  await connection.dev('grant-funds', { user: 'collector', usd: 40 });
  queryClient.setQueryData(['jwt'], (await connection.signIn()).jwt);
  await waitFor(() => expect(seen.at(-1)).toBe(300));
  expect(seen).not.toContain(undefined);

  // Stands for a sign-out. `isSameQuery` no longer finds the previous query in the cache and
  // refuses its data as a placeholder, so the next render has none.
  queryClient.clear();
  queryClient.setQueryData(['jwt'], 'of the next user');
  rerender({});
  expect(seen.at(-1)).toBeUndefined();
});

test('after a new token, all loaded pages are refetched, and stay visible until then', async () => {
  // Collects the number of pages of each render. After `counts.clear()` it must contain just 2: a
  // 1 or `undefined` would mean that the list had shrunk or vanished during the refetch.
  const counts = new Set<number | undefined>();
  const { result } = renderHook(() => {
    const templates = useMarketResultsByTemplate({ type: 'card', categoryId: 1, price: 'asc' });
    counts.add(templates.data?.pages.length);
    return { ...templates };
  });
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  await act(() => result.current.fetchNextPage());
  counts.clear();
  connection.calls.length = 0;

  const { jwt } = await connection.signIn();
  await act(async () => void queryClient.setQueryData(['jwt'], jwt));
  // The new key starts with the two old pages as its initial data, dated 0 and so stale. That is
  // why both pages are requested again, in order.
  await waitFor(() => expect(connection.calls).toHaveLength(2));
  expect(connection.calls.map((call) => /page=\d/.exec(call)?.[0])).toEqual(['page=1', 'page=2']);
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  expect([...counts]).toEqual([2]);
});

test('refetching a list again cancels the remaining pages of the previous refetch', async () => {
  const { result } = renderHook(() => ({
    ...useMarketResultsByTemplate({ type: 'card', categoryId: 1, price: 'asc' }),
  }));
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  await act(() => result.current.fetchNextPage());
  connection.calls.length = 0;

  // The second change arrives while the first refetch still waits for page 1. The first then stops
  // before its page 2, which leaves three calls. If the query function didn't read `signal`, both
  // refetches would load both pages, making four.
  await act(async () => {
    userItemsChanged();
    userItemsChanged();
  });
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  expect(connection.calls.map((call) => /page=\d/.exec(call)?.[0])).toEqual(['page=1', 'page=1', 'page=2']);
});

test('a request that is refused because the token has expired renews it and succeeds', async () => {
  const { result } = showFunds();
  await waitFor(() => expect(result.current.data?.usd).toBe(260));
  // The client doesn't notice this: its cached token still looks usable until the service refuses
  // it. The added 40 prove that the final 300 comes from a new answer and not from the cache.
  await connection.dev('expire-sessions', { user: 'collector' });
  await connection.dev('grant-funds', { user: 'collector', usd: 40 });
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.data?.usd).toBe(300));
  expect(result.current.error).toBeNull();
  expect(refreshes()).toBe(2);
});

test('after a night, the next request of an open screen renews the token', async () => {
  const { result } = showFunds();
  await waitFor(() => expect(result.current.data?.usd).toBe(260));
  // Stops the clock 12 hours ahead, which makes the cached token stale. `withToken` asks for the
  // token before each request, so the refetch renews it first.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 12 * HOUR);
  await act(() => result.current.refetch());
  expect(refreshes()).toBe(2);
  jest.mocked(Date.now).mockRestore();
});

test('if the token can’t be renewed, the old one is used as long as it is valid', async () => {
  const { result } = showFunds();
  await waitFor(() => expect(result.current.data?.usd).toBe(260));
  await connection.dev('fault', { path: 'auth/refresh-jwt', status: 503 });
  await connection.dev('grant-funds', { user: 'collector', usd: 40 });
  // Marks the token as stale without renewing it right away. The renewal then happens within the
  // refetch, where it fails with 503 and `withToken` falls back to the token it was given.
  await queryClient.invalidateQueries({ queryKey: ['jwt'], refetchType: 'none' });
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.data?.usd).toBe(300));
  expect(querySession.end).not.toHaveBeenCalled();
});

test('if the service refuses to renew the token, the session ends once, and nothing else is sent', async () => {
  await connection.dev('fault', { path: 'auth/refresh-jwt', error: 'Please sign in again.' });
  renderHook(() => [useUserFunds(), useCategories()]);
  await waitFor(() => expect(querySession.end).toHaveBeenCalled());
  // Lets pending promises and renders finish, so that a second end of the session or a late
  // request would be seen by the assertions below.
  await act(async () => {});
  expect(querySession.end).toHaveBeenCalledTimes(1);
  expect(connection.calls).toEqual(['POST auth/refresh-jwt?']);
});

// The order of the steps matters: the renewal starts in the old session, the next login is stored
// while the answer is held back, and the refusal comes last. It then belongs to a session that is
// over.
test('if the refusal arrives after the next sign-in, that session doesn’t end', async () => {
  const respond = holdNextAnswer('auth/refresh-jwt');
  await storage.setItem('new:jwt:refresh', 'revoked');
  const renewal = refreshJWT();
  store.dispatch(login(await connection.signIn()));
  respond();
  expect(await renewal).toBeNull();
  expect(querySession.end).not.toHaveBeenCalled();
});

test.each([
  ['an unreachable service', { kind: 'drop' }],
  ['a service that is down', { kind: 'refuse', status: 503 }],
  ['an overloaded service', { kind: 'refuse', status: 429 }],
])('%s causes an error, but doesn’t sign the user out, and the next try can succeed', async (_, fault) => {
  await connection.dev('fault', { path: '*', ...fault });
  const { result } = showFunds();
  await waitFor(() => expect(result.current.error).toBe(couldNotLoadText()));
  expect(querySession.end).not.toHaveBeenCalled();
  // Each renewal without a response takes over a minute, and the screen shows only a loader until then.
  expect(refreshes()).toBeLessThanOrEqual(3);
  // After the error, the hook must stay quiet. With a retry delay of 0, a query that kept
  // restarting itself would send more requests within these 50 ms.
  const sent = connection.calls.length;
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(connection.calls).toHaveLength(sent);

  await connection.dev('clear-faults');
  // No token was ever loaded, so this refetch has to get one before it can request the funds.
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.data?.usd).toBe(260));
});

// `refusal` is the text that `refusalOf` must find, or `undefined` if the service didn't refuse.
// With status 503, for example, 'Back soon.' isn't shown: the user gets the general text.
test.each<[what: string, fault: object, refusal: string | undefined]>([
  ['a refusal', { error: 'The vault is closed.' }, 'The vault is closed.'],
  ['no response', { kind: 'drop' }, undefined],
  ['a response that isn’t JSON', { kind: 'garbage' }, undefined],
  ['a service that is down', { status: 503, error: 'Back soon.' }, undefined],
  ['a session that has ended', { error: 'Who?', errorCode: 'jwt_invalid' }, undefined],
])('after %s, the error is a text that shows whether the service refused', async (_, fault, refusal) => {
  await connection.dev('fault', { path: 'user/funds', ...fault });
  const { result } = showFunds();
  await waitFor(() => expect(result.current.error).toBe(refusal ?? 'We couldn’t load this.'));
  expect(refusalOf(result.current.error)).toBe(refusal);
});

type Page = { cards: string[] };

// Each case fails at another place: `fetchWithToken` rejects the missing result, `withToken`
// catches the fetcher's TypeError, and `selectWithErrorText` catches the one from reading `length`
// of the missing `cards`.
test.each<[what: string, fetcher: () => Promise<Page>, select?: (page: Page) => unknown]>([
  ['no data', async () => undefined as never, undefined],
  ['data that makes its fetcher throw', async () => (undefined as never as { page: Page }).page, undefined],
  ['data that makes its `select` throw', async () => ({}) as Page, ({ cards }) => cards.length],
])('a query that gets %s fails with a text for the user', async (_, fetcher, select) => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { result } = renderHook(() => ({ ...useRequestWithJWT(['odd'], fetcher, { select }) }));
  await waitFor(() => expect(result.current.error).toBe('We couldn’t load this.'));
  report.mockRestore();
});

test('the callback for sending a request never rejects', async () => {
  const succeeded = jest.fn();
  const failed = jest.fn();
  const { result } = renderHook(() => ({
    post: usePostWithJWT(fetchUserFunds, succeeded, failed),
    funds: useUserFunds(),
  }));
  await waitFor(() => expect(result.current.funds.data).toBeDefined());

  // The fault is set after this call, so each callback runs exactly once: `succeeded` with the
  // funds, `failed` with the text that the promise also resolves with.
  await expect(result.current.post()).resolves.toMatchObject({ usd: 260 });
  await connection.dev('fault', { path: 'user/funds', error: 'No.' });
  await expect(result.current.post()).resolves.toBe('No.');
  expect(succeeded.mock.calls).toEqual([[expect.objectContaining({ usd: 260 })]]);
  expect(failed.mock.calls).toEqual([['No.']]);
});

test('a change that is refused because the token has expired is sent again with a new one', async () => {
  const { result } = renderHook(() => ({ post: usePostWithJWT(fetchUserFunds), funds: useUserFunds() }));
  await waitFor(() => expect(result.current.funds.data).toBeDefined());
  // Expires the session after the token was loaded, so the request starts with a token that the
  // service refuses.
  await connection.dev('expire-sessions', { user: 'collector' });
  await expect(result.current.post()).resolves.toMatchObject({ usd: 260 });
});

test('a mutation receives the token and its variables', async () => {
  // Returns what it received, with the token reduced to a boolean: 3 must come back as `[true,
  // 3]`.
  const mutate = jest.fn(async (jwt: string | null | undefined, amount: number) => [Boolean(jwt), amount]);
  const { result } = renderHook(() => ({ change: useMutationWithJWT(mutate), funds: useUserFunds() }));
  await waitFor(() => expect(result.current.funds.data).toBeDefined());
  await act(() => result.current.change.mutateAsync(3));
  await waitFor(() => expect(result.current.change.data).toEqual([true, 3]));
});
