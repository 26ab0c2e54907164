import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { login } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { storage } from '@/platform/storage';
import { HOUR } from '@/platform/time';
import { createBareStore } from '@/testing/createBareStore';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { startService } from '@/testing/startService';
import { couldNotLoadText, refusalOf } from './fetchData';
import { refreshJWT, session } from './jwt';
import { queryClient } from './queryClient';
import {
  readCategoriesAhead,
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

const queries = queryClient.getDefaultOptions().queries;

beforeEach(async () => {
  connection = startService();
  queryClient.setDefaultOptions({ queries: { ...queries, retryDelay: 0 } });
  store = createBareStore();
  session.end = jest.fn();
  await connection.signIn();
});

afterEach(() => {
  cleanup();
  queryClient.clear();
});

/** A hook tells its component only of what that reads: here it is everything. */
const showFunds = () => renderHook(() => ({ ...useUserFunds() }));

const refreshes = () => connection.calls.filter((call) => call.startsWith('POST auth/refresh-jwt')).length;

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

test('what was read ahead is there at once, and failing to do so harms nothing', async () => {
  await connection.dev('fault', { path: 'categories', kind: 'drop', times: 2 });
  await readCategoriesAhead();
  await readCategoriesAhead();
  connection.calls.length = 0;
  const { result } = renderHook(() => useCategory(2));
  expect(result.current.data?.name).toBe('Streamers');
  expect(connection.calls).toEqual([]);
});

test('a hook that is switched off sends nothing and isn’t loading, unlike one that waits for the token', async () => {
  const fetcher = jest.fn(fetchUserFunds);
  const { result } = renderHook(() => ({
    off: useRequestWithJWT(['off'], fetcher, { enabled: false }).isLoading,
    on: useUserFunds().isLoading,
  }));
  expect(result.current).toEqual({ off: false, on: true });
  await waitFor(() => expect(result.current).toEqual({ off: false, on: false }));
  expect(fetcher).not.toHaveBeenCalled();
});

test('an invalidation by the beginning of a key reaches the entries of every token', async () => {
  const first = showFunds();
  await waitFor(() => expect(first.result.current.data).toBeDefined());
  first.unmount();

  queryClient.setQueryData(['jwt'], (await connection.signIn()).jwt);
  const second = showFunds();
  await waitFor(() => expect(second.result.current.data).toBeDefined());
  second.unmount();

  const entries = () =>
    queryClient
      .getQueryCache()
      .findAll({ queryKey: userFundsKey(), predicate: ({ state }) => Boolean(state.data) });
  expect(entries().map(({ state }) => state.isInvalidated)).toEqual([false, false]);
  await queryClient.invalidateQueries({ queryKey: userFundsKey() });
  expect(entries().map(({ state }) => state.isInvalidated)).toEqual([true, true]);
});

test('a new token leaves what is shown in sight; the next session sees nothing of it', async () => {
  const seen: (number | undefined)[] = [];
  const { rerender } = renderHook(() => seen.push(useUserFunds().data?.usd));
  await waitFor(() => expect(seen.at(-1)).toBe(260));

  seen.length = 0;
  await connection.dev('grant-funds', { user: 'collector', usd: 40 });
  queryClient.setQueryData(['jwt'], (await connection.signIn()).jwt);
  await waitFor(() => expect(seen.at(-1)).toBe(300));
  expect(seen).not.toContain(undefined);

  queryClient.clear();
  queryClient.setQueryData(['jwt'], 'of the next user');
  rerender({});
  expect(seen.at(-1)).toBeUndefined();
});

test('with a new token as many pages are read again as there were, and stay in sight until then', async () => {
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
  await waitFor(() => expect(connection.calls).toHaveLength(2));
  expect(connection.calls.map((call) => /page=\d/.exec(call)?.[0])).toEqual(['page=1', 'page=2']);
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  expect([...counts]).toEqual([2]);
});

test('a list that is read anew asks for no more pages of the reading before', async () => {
  const { result } = renderHook(() => ({
    ...useMarketResultsByTemplate({ type: 'card', categoryId: 1, price: 'asc' }),
  }));
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  await act(() => result.current.fetchNextPage());
  connection.calls.length = 0;

  await act(async () => {
    userItemsChanged();
    userItemsChanged();
  });
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  expect(connection.calls.map((call) => /page=\d/.exec(call)?.[0])).toEqual(['page=1', 'page=1', 'page=2']);
});

test('a token that the service no longer takes is renewed by the request that learns of it', async () => {
  const { result } = showFunds();
  await waitFor(() => expect(result.current.data?.usd).toBe(260));
  await connection.dev('expire-sessions', { user: 'collector' });
  await connection.dev('grant-funds', { user: 'collector', usd: 40 });
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.data?.usd).toBe(300));
  expect(result.current.error).toBeNull();
  expect(refreshes()).toBe(2);
});

test('a screen that has been open overnight renews the token with its next request', async () => {
  const { result } = showFunds();
  await waitFor(() => expect(result.current.data?.usd).toBe(260));
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 12 * HOUR);
  await act(() => result.current.refetch());
  expect(refreshes()).toBe(2);
  jest.mocked(Date.now).mockRestore();
});

test('while only the renewal fails, the old token serves on', async () => {
  const { result } = showFunds();
  await waitFor(() => expect(result.current.data?.usd).toBe(260));
  await connection.dev('fault', { path: 'auth/refresh-jwt', status: 503 });
  await connection.dev('grant-funds', { user: 'collector', usd: 40 });
  await queryClient.invalidateQueries({ queryKey: ['jwt'], refetchType: 'none' });
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.data?.usd).toBe(300));
  expect(session.end).not.toHaveBeenCalled();
});

test('a refused renewal ends the session once and sends nothing else', async () => {
  await connection.dev('fault', { path: 'auth/refresh-jwt', error: 'Please sign in again.' });
  renderHook(() => [useUserFunds(), useCategories()]);
  await waitFor(() => expect(session.end).toHaveBeenCalled());
  await act(async () => {});
  expect(session.end).toHaveBeenCalledTimes(1);
  expect(connection.calls).toEqual(['POST auth/refresh-jwt?']);
});

test('a refusal of the former session’s renewal doesn’t end the next one', async () => {
  const answer = holdNextAnswer('auth/refresh-jwt');
  await storage.setItem('new:jwt:refresh', 'revoked');
  const renewal = refreshJWT();
  store.dispatch(login(await connection.signIn()));
  answer();
  expect(await renewal).toBeNull();
  expect(session.end).not.toHaveBeenCalled();
});

test.each([
  ['an unreachable service', { kind: 'drop' }],
  ['a service that is down', { kind: 'refuse', status: 503 }],
  ['a service that is overrun', { kind: 'refuse', status: 429 }],
])('%s is an error, not a sign-out, and the next try may succeed', async (_, fault) => {
  await connection.dev('fault', { path: '*', ...fault });
  const { result } = showFunds();
  await waitFor(() => expect(result.current.error).toBe(couldNotLoadText()));
  expect(session.end).not.toHaveBeenCalled();
  const sent = connection.calls.length;
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(connection.calls).toHaveLength(sent);

  await connection.dev('clear-faults');
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.data?.usd).toBe(260));
});

test.each<[what: string, fault: object, refusal: string | undefined]>([
  ['a refusal', { error: 'The vault is closed.' }, 'The vault is closed.'],
  ['no answer', { kind: 'drop' }, undefined],
  ['an answer that is no JSON', { kind: 'garbage' }, undefined],
  ['a service that is down', { status: 503, error: 'Back soon.' }, undefined],
  ['a session that has ended', { error: 'Who?', errorCode: 'jwt_invalid' }, undefined],
])('%s is a text, which tells whether the service has refused it', async (_, fault, refusal) => {
  await connection.dev('fault', { path: 'user/funds', ...fault });
  const { result } = showFunds();
  await waitFor(() => expect(result.current.error).toBe(refusal ?? 'We couldn’t load this.'));
  expect(refusalOf(result.current.error)).toBe(refusal);
});

type Page = { cards: string[] };

test.each<[what: string, fetcher: () => Promise<Page>, select?: (page: Page) => unknown]>([
  ['nothing', async () => undefined as never, undefined],
  [
    'what its fetcher can make nothing of',
    async () => (undefined as never as { page: Page }).page,
    undefined,
  ],
  ['what its hook can make nothing of', async () => ({}) as Page, ({ cards }) => cards.length],
])('a read that gives %s fails with a text for the user', async (_, fetcher, select) => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { result } = renderHook(() => ({ ...useRequestWithJWT(['odd'], fetcher, { select }) }));
  await waitFor(() => expect(result.current.error).toBe('We couldn’t load this.'));
  report.mockRestore();
});

test('a callback that sends something never rejects', async () => {
  const succeeded = jest.fn();
  const failed = jest.fn();
  const { result } = renderHook(() => ({
    post: usePostWithJWT(fetchUserFunds, succeeded, failed),
    funds: useUserFunds(),
  }));
  await waitFor(() => expect(result.current.funds.data).toBeDefined());

  await expect(result.current.post()).resolves.toMatchObject({ usd: 260 });
  await connection.dev('fault', { path: 'user/funds', error: 'No.' });
  await expect(result.current.post()).resolves.toBe('No.');
  expect(succeeded.mock.calls).toEqual([[expect.objectContaining({ usd: 260 })]]);
  expect(failed.mock.calls).toEqual([['No.']]);
});

test('a change that meets an expired token is made all the same, once', async () => {
  const { result } = renderHook(() => ({ post: usePostWithJWT(fetchUserFunds), funds: useUserFunds() }));
  await waitFor(() => expect(result.current.funds.data).toBeDefined());
  await connection.dev('expire-sessions', { user: 'collector' });
  await expect(result.current.post()).resolves.toMatchObject({ usd: 260 });
});

test('a mutation gets the token and its variables', async () => {
  const mutate = jest.fn(async (jwt: string | null | undefined, amount: number) => [Boolean(jwt), amount]);
  const { result } = renderHook(() => ({ change: useMutationWithJWT(mutate), funds: useUserFunds() }));
  await waitFor(() => expect(result.current.funds.data).toBeDefined());
  await act(() => result.current.change.mutateAsync(3));
  await waitFor(() => expect(result.current.change.data).toEqual([true, 3]));
});
