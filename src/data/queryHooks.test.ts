/*
 * Runs the query hooks against a service that shares this process, and checks both what they
 * return and which requests they send. One sign-in and one `world` last for all tests, while the
 * request log, the cache and the injected faults are reset around each of them. Expected values
 * mostly come from `world`, the service's own data, and a purchase or a changed setting stays in
 * it for the tests that follow. `dataOf` mounts a hook just until it has data; `show` and
 * `renderHook` keep it mounted, to watch refetches, errors and changes.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { createBareStore } from '@/testing/createBareStore';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { startService } from '@/testing/startService';
import { querySession } from './jwt';
import { queryClient } from './queryClient';
import {
  marketResultsKey,
  useActivePackTemplates,
  useAllOwnedPacksForTemplate,
  useAllPackTemplates,
  useAllPlayers,
  useCardTemplates,
  useGroupedOwnedPacks,
  useHandleCounterOfferMarketItem,
  useHandlePurchaseMarketItem,
  useMarketCounterOffers,
  useMarketResults,
  useMarketResultsByTemplate,
  useMarketUserListings,
  useMarketUserListingsTotal,
  useOpenTradesTotal,
  useOwnedCardsForTemplate,
  usePackTemplate,
  useSeason,
  useSeasons,
  useTrades,
  useTradesInOut,
  useUserInfo,
  useUserInfoMutation,
  useUserOwnedCardIdsForTemplates,
  useUserPacksCount,
} from './queryHooks';

const connection = startService();
const { world } = connection.service;
/**
 * Kept because `setDefaultOptions` replaces the options instead of merging them. Without the copy,
 * changing `retry` would also drop `networkMode` and the refetch settings.
 */
const queries = queryClient.getDefaultOptions().queries;
/**
 * Set in `beforeAll`, so it is still undefined while the `describe` bodies run. Read it only
 * inside tests and hooks.
 */
let userId: number;

beforeAll(async () => {
  // With the client's own `retry: 1`, a failed query would run a second time. That would change
  // the request counts below and use up faults that are limited by `times`.
  queryClient.setDefaultOptions({ queries: { ...queries, retry: false } });
  createBareStore();
  querySession.end = jest.fn();
  userId = (await connection.signIn()).user.id;
});

beforeEach(() => {
  // Emptied in place, because `calls` and whatever records the requests use this same array. This
  // also drops the sign-in's requests before the first test.
  connection.calls.length = 0;
});

// Hooks are unmounted before the cache is cleared, so no mounted hook is left holding a removed
// query. Faults set without `times` would otherwise still apply in the next test.
afterEach(async () => {
  cleanup();
  queryClient.clear();
  await connection.dev('clear-faults');
});

/** The GET requests that were sent to a path. */
const calls = (path: string) => connection.calls.filter((call) => call.startsWith(`GET ${path}`));

/** Reads all fields of the result: TanStack Query only rerenders for changes to fields that were read. */
const show = <Result extends object>(hook: () => Result) => renderHook(() => ({ ...hook() }));

/**
 * Returns the first data that isn't undefined, so a hook that starts with a placeholder such as 0
 * or an empty list would end the wait at once. If the query fails, `waitFor` times out and the
 * test fails. The data stays cached after unmounting, so a later hook with the same key can start
 * from it.
 */
async function dataOf<Data>(hook: () => { data: Data | undefined }): Promise<Data> {
  const { result, unmount } = show(hook);
  await waitFor(() => expect(result.current.data).toBeDefined());
  const { data } = result.current;
  unmount();
  // TypeScript can't tell from `expect` that the data is defined, so this check narrows the type.
  if (data === undefined) throw new Error('No data');
  return data;
}

describe('card templates', () => {
  // 25 ids make two full requests of ten and one of five.
  const ids = world.catalogue.cardTemplates.slice(0, 25).map(({ id }) => id);

  test('load ten at a time, and are returned in the order of their ids', async () => {
    const templates = await dataOf(() => useCardTemplates(ids));
    expect(templates.map(({ id }) => id)).toEqual(ids);
    // '%2C' is an encoded comma. A request for ten ids contains nine of them, so splitting gives
    // ten parts: the number of ids in the request.
    expect(calls('card-template/').map((call) => call.split('%2C').length)).toEqual([10, 10, 5]);
  });

  afterEach(() => jest.restoreAllMocks());

  /** Makes the service fail for every request that includes one of these templates. */
  function failFor(failingIds: readonly (number | undefined)[]) {
    // Taken before the spy replaces the method, since calling `world.items.template` from the mock
    // would call the mock again. `call` passes the `this` that the detached function has lost.
    const findTemplate = world.items.template;
    jest.spyOn(console, 'error').mockImplementation(() => {});
    jest.spyOn(world.items, 'template').mockImplementation((id, user) => {
      // The array is read again on each call, so a test can change which templates fail by
      // changing the array it passed.
      if (failingIds.includes(id)) throw new Error('Broken template');
      return findTemplate.call(world.items, id, user);
    });
  }

  test('load without the one that the service fails to return', async () => {
    // This is the middle one of the three rows below. A row that asks only for this id gets an
    // error, while the hook that asks for all 25 leaves it out and returns the other 24.
    const failingId = ids[10];
    failFor([failingId]);
    const { result } = renderHook(() => ids.slice(9, 12).map((id) => useCardTemplates([id]).status));
    await waitFor(() => expect(result.current).toEqual(['success', 'error', 'success']));
    const templates = await dataOf(() => useCardTemplates(ids));
    expect(templates.map(({ id }) => id)).toEqual(ids.filter((id) => id !== failingId));
  });

  test('load completely even if some requests fail at first', async () => {
    // First the request for all of them fails, then one of the first two single requests.
    await connection.dev('fault', { path: 'card-template', status: 500, times: 2 });
    const templates = await dataOf(() => useCardTemplates(ids.slice(0, 5)));
    expect(templates.map(({ id }) => id)).toEqual(ids.slice(0, 5));
    // One request for all five, one for each of them, and one repeat of the single request that
    // failed: 7.
    expect(calls('card-template/')).toHaveLength(1 + 5 + 1);
  });

  test('that have loaded before are kept if a refetch fails to return them', async () => {
    const failingIds = [ids[1]];
    failFor(failingIds);
    const { result } = show(() => useCardTemplates(ids.slice(0, 3)));
    await waitFor(() => expect(result.current.data).toHaveLength(2));
    // At first ids 0 and 2 load and 1 fails. Now 1 loads and 2 fails, so the complete list below
    // is only possible if the refetch keeps the earlier copy of 2.
    failingIds[0] = ids[2];
    await act(() => result.current.refetch());
    expect(result.current.data?.map(({ id }) => id)).toEqual(ids.slice(0, 3));
  });

  test('cause an error, not a shorter list, if the service fails halfway', async () => {
    // The first ten ids load, and the other 15 all fail. A single failing template is left out of
    // the list, but here whole requests yield nothing, so the ten that did load aren't returned as
    // if they were the result.
    failFor(ids.slice(10));
    const { result } = show(() => useCardTemplates(ids));
    await waitFor(() => expect(result.current.error).toEqual(expect.any(String)));
    expect(result.current.data).toBeUndefined();
  });

  test('with a missing one are requested again by the next screen, but not by every later one', async () => {
    failFor([ids[1]]);
    const requestCounts: number[] = [];
    for (let screen = 0; screen < 4; screen += 1) {
      connection.calls.length = 0;
      await dataOf(() => useCardTemplates(ids.slice(0, 3)));
      // Data can come from the cache while a refetch is still running. Without this wait, its
      // requests could be missed here or counted for the next screen.
      await waitFor(() => expect(queryClient.isFetching()).toBe(0));
      requestCounts.push(calls('card-template/').length);
    }
    // 5 follows the same pattern as 1 + 5 + 1 above: one request for all three ids, three single
    // ones, and one repeat for the template that keeps failing. The second screen tries all of
    // that once more, then the shorter list is accepted.
    expect(requestCounts).toEqual([5, 5, 0, 0]);
  });

  test('are no longer requested if neither the whole request nor single ones succeed', async () => {
    await connection.dev('fault', { path: 'card-template', status: 503 });
    const { result } = show(() => useCardTemplates(ids));
    await waitFor(() => expect(result.current.error).toEqual(expect.any(String)));
    // The first ten ids are requested together, then two of them singly. As both fail too, the
    // remaining eight and the other 15 ids aren't requested.
    expect(calls('card-template/').map((call) => call.split('%2C').length)).toEqual([10, 1, 1]);
  });

  test('share one request if each row of a list requests its own', async () => {
    const { result } = renderHook(() => [
      useCardTemplates(ids.slice(0, 1)),
      useCardTemplates(ids.slice(1, 3)),
    ]);
    await waitFor(() => expect(result.current.every(({ data }) => data)).toBe(true));
    // The three ids travel in one request, but each hook gets only the templates it asked for.
    expect(result.current.map(({ data }) => data?.map(({ id }) => id))).toEqual([[ids[0]], ids.slice(1, 3)]);
    expect(calls('card-template/')).toHaveLength(1);
  });

  test('of many rows load ten at a time, and no row waits for another row’s request', async () => {
    // Has to come before rendering, so that it holds the answer to the first request, the one for
    // ten ids.
    const respond = holdNextAnswer('card-template/');
    const { result } = renderHook(() => ids.slice(0, 12).map((id) => useCardTemplates([id]).data?.length));
    // Twelve rows make a request for ten ids and one for two. The last two rows already have their
    // template while the first ten still wait for the held answer.
    await waitFor(() => expect(result.current).toEqual([...Array(10).fill(undefined), 1, 1]));
    respond();
    await waitFor(() => expect(result.current).toEqual(Array(12).fill(1)));
    expect(calls('card-template/')).toHaveLength(2);
  });

  test('aren’t requested without an id', async () => {
    const { result } = show(() => useCardTemplates([]));
    await dataOf(() => useUserPacksCount(1));
    expect(result.current.data).toBeUndefined();
    expect(calls('card-template/')).toEqual([]);
  });
});

describe('packs', () => {
  test('the store’s packs and the list of all packs share their requests', async () => {
    const { result } = renderHook(() => ({
      all: useAllPackTemplates({ categoryId: 1 }).data,
      active: useActivePackTemplates({ categoryId: 1 }).data,
    }));
    await waitFor(() => expect(result.current.active).toBeDefined());
    const { all = [], active } = result.current;
    const expected = world.catalogue.packTemplates.filter(({ categoryId }) => categoryId === 1);
    // The service may return them in any order.
    expect(new Set(all.map(({ id }) => id))).toEqual(new Set(expected.map(({ id }) => id)));
    // The sets above would be equal even if a pack were loaded twice, for example on two pages.
    // The length rules that out.
    expect(all).toHaveLength(expected.length);
    // One request more than the pages of 20 that the packs fill: 45 packs would take 3 + 1 = 4. If
    // the two hooks loaded separately, the number would be twice that.
    expect(calls('packs?')).toHaveLength(Math.ceil(expected.length / 20) + 1);

    const shown = [...(active?.general ?? []), ...(active?.limited ?? [])];
    expect(active?.general.length).toBeGreaterThan(0);
    // The group called `limited` isn't defined by the `limited` flag: packs with the flag are in
    // neither group.
    expect(shown.some(({ starter, limited, legacy }) => starter || limited || legacy)).toBe(false);
    expect(shown.some(({ purchaseEnd }) => purchaseEnd && Date.parse(purchaseEnd) < Date.now())).toBe(false);
    // Shows that some packs were really left out, since the two checks above would also pass if
    // there were nothing to filter.
    expect(shown.length).toBeLessThan(all.length);
  });

  test('owned packs are counted, grouped by name, and found by template', async () => {
    // `dataOf` only waits while the data is undefined, so a count of 0 is turned into that. A user
    // without packs would therefore make this time out.
    const total = await dataOf(() => {
      const count = useUserPacksCount(1);
      // 0 until the response arrives.
      return { data: count.data || undefined };
    });
    const groups = await dataOf(() => useGroupedOwnedPacks(1));
    expect(groups.flatMap(({ packs }) => packs)).toHaveLength(total);
    expect(new Set(groups.map(({ name }) => name)).size).toBe(groups.length);

    const template = groups[0]?.packs[0]?.packTemplate;
    // Groups are formed by name, so this comparison relies on the packs of the first group all
    // having the same template.
    expect(await dataOf(() => useAllOwnedPacksForTemplate(1, template?.id ?? 0))).toEqual(groups[0]?.packs);
    expect(await dataOf(() => useAllOwnedPacksForTemplate(1, 0))).toEqual([]);
  });

  test('all lists of owned packs share their requests', async () => {
    const { result } = renderHook(() => [
      useGroupedOwnedPacks(1).data,
      useAllOwnedPacksForTemplate(1, 1).data,
      useAllOwnedPacksForTemplate(1, 2).data,
    ]);
    await waitFor(() => expect(result.current).not.toContain(undefined));
    // Compares the requests with themselves minus duplicates: several pages are fine, but no page
    // may be requested twice.
    expect(calls('packs/user?')).toEqual([...new Set(calls('packs/user?'))]);
  });

  test('templates load by one or several ids, and nothing is requested without an id', async () => {
    expect((await dataOf(() => usePackTemplate(2))).id).toBe(2);
    expect((await dataOf(() => usePackTemplate([3, 1]))).map(({ id }) => id)).toEqual([3, 1]);
    expect(await dataOf(() => usePackTemplate([]))).toEqual([]);
    const { result } = show(() => usePackTemplate(undefined));
    expect(result.current).toMatchObject({ data: undefined, isLoading: false });
    // One each for templates 2, 3 and 1. An empty list gives an empty result and `undefined` gives
    // none, both without a request.
    expect(calls('packs/template/')).toHaveLength(3);
  });

  test('if one template can’t be loaded, the others still are', async () => {
    await connection.dev('fault', { path: 'packs/template/1' });
    expect((await dataOf(() => usePackTemplate([3, 1]))).map(({ id }) => id)).toEqual([3]);
    const { result } = show(() => usePackTemplate([1]));
    // With [3, 1] there was something left to return. When the only requested template fails, the
    // result is an error instead of an empty list.
    await waitFor(() => expect(result.current.error).toBeTruthy());
  });
});

describe('lists', () => {
  test('a user’s cards and their ids are cached separately, with the same start of their keys', async () => {
    const templateId = world.items.cards.of(userId)[0]?.cardTemplateId ?? 0;
    const cards = await dataOf(() => useOwnedCardsForTemplate(userId, templateId));
    const ids = await dataOf(() => useUserOwnedCardIdsForTemplates(userId, [templateId]));
    // Both sides are sorted because the two requests needn't return the cards in the same order.
    expect([...(ids[templateId] ?? [])].sort()).toEqual(cards.map(({ id }) => id).sort());
    const entries = queryClient.getQueryCache().findAll({ queryKey: ['fetchUserCardIds', userId] });
    // One entry holds whole cards and the other only ids. As their keys start the same way,
    // invalidating by that start reaches both.
    expect(entries.filter(({ state }) => state.data)).toHaveLength(2);
  });

  test('all players load, each of them once', async () => {
    const players = await dataOf(() => useAllPlayers(1));
    expect(new Set(players.map(({ id }) => id)).size).toBe(players.length);
    expect(players).toHaveLength(60);
  });
});

describe('market', () => {
  test('the templates for sale load page by page, until a page is empty', async () => {
    const params = { type: 'card', categoryId: 1, price: 'asc' } as const;
    const { result } = show(() => useMarketResultsByTemplate(params));
    await waitFor(() => expect(result.current.data).toBeDefined());
    // `act` lets the hook rerender before the loop reads `hasNextPage` again. The last page
    // fetched is the empty one, and it stays in `pages`.
    while (result.current.hasNextPage) await act(() => result.current.fetchNextPage());
    const rows = result.current.data?.pages.flat() ?? [];
    expect(new Set(rows.map(({ entityTemplateId }) => entityTemplateId)).size).toBe(rows.length);
    expect(rows.length).toBeGreaterThan(40);
    expect(result.current.data?.pages.at(-1)).toEqual([]);
  });

  test("a user's listings load page by page, until their total is reached", async () => {
    const params = { userId, categoryId: 1, type: 'card' } as const;
    const { result } = show(() => useMarketUserListings(params));
    await waitFor(() => expect(result.current.data).toBeDefined());
    while (result.current.hasNextPage) await act(() => result.current.fetchNextPage());
    const listings = result.current.data?.pages.flatMap(({ market }) => market);
    expect(listings).toHaveLength(await dataOf(() => useMarketUserListingsTotal(params)));
    expect(result.current.data?.pages).toHaveLength(2);
  });

  test('listings and offers are refetched after a purchase, even if it was refused', async () => {
    const succeeded = jest.fn();
    const failed = jest.fn();
    const rows = await dataOf(() =>
      useMarketResultsByTemplate({ type: 'card', categoryId: 1, price: 'asc' }),
    );
    const params = { type: 'card', templateId: rows.pages[0]?.[0]?.entityTemplateId } as const;
    const { result } = renderHook(() => ({
      listings: useMarketResults(params).data?.pages.flat(),
      offers: useMarketCounterOffers({ self: false }).data,
      none: useMarketResults({ type: 'card' }).data,
      buy: useHandlePurchaseMarketItem(succeeded, failed),
      offer: useHandleCounterOfferMarketItem(undefined, failed),
    }));
    await waitFor(() => expect(result.current.offers && result.current.listings).toBeTruthy());
    const { marketId = 0, price = 0 } = result.current.listings?.[0] ?? {};
    connection.calls.length = 0;

    // One more than the listed price, so the service refuses. `Number` matters if the price is
    // text, as '5' + 1 would be '51'.
    await act(async () => void (await result.current.buy({ marketId, price: Number(price) + 1 })));
    expect(failed.mock.calls).toEqual([['The price of this item has changed.']]);
    // The seller may have changed the listing, so it is refetched.
    await waitFor(() => expect(calls('market/counter-offers')).toHaveLength(1));
    // Emptied again, so that the wait after the second purchase can't be satisfied by the refetch
    // that followed the first.
    connection.calls.length = 0;

    await act(async () => void (await result.current.buy({ marketId, price })));
    // Called once, without arguments.
    expect(succeeded.mock.calls).toEqual([[]]);
    expect(connection.calls).toContain(`POST market/buy?marketId=${marketId}&price=${price}`);
    await waitFor(() => expect(calls('market/counter-offers')).toHaveLength(1));
    await waitFor(() =>
      expect(result.current.listings?.some((one) => one.marketId === marketId)).toBe(false),
    );
    // Without a template id this query stays idle, even when the purchase has the market results
    // refetched.
    expect(result.current.none).toBeUndefined();
    // Without arguments, the key is a common start that matches several market queries at once.
    expect(queryClient.getQueryCache().findAll({ queryKey: marketResultsKey() }).length).toBeGreaterThan(1);
  });
});

test('seasons have names, and are found by their exact value', async () => {
  const seasons = await dataOf(() => useSeasons(1));
  expect(seasons[0]).toEqual({ id: '2022', name: 'Season 2022' });
  // The name isn't always 'Season' plus the id, so it can't be derived from the id.
  expect(seasons.at(-1)).toEqual({ id: '2017', name: 'Zaruvavi Vaveziv' });
  expect(await dataOf(() => useSeason(1, '2021'))).toEqual({ id: '2021', name: 'Season 2021' });
  // The ids are text and aren't converted for the comparison, so the number 2021 doesn't match
  // '2021'.
  expect(show(() => useSeason(1, 2021)).result.current.data).toBeUndefined();
});

test('the number of open trades and the list of them are cached separately', async () => {
  const total = await dataOf(() => useOpenTradesTotal());
  const list = await dataOf(() => useTrades('open'));
  const { incoming, outgoing } = await dataOf(() => useTradesInOut(userId));
  expect(total).toBe(5);
  expect(list.pages[0]?.trades).toHaveLength(5);
  // The five open trades are split by direction and kind: 2 + 1 incoming here, and 1 + 1 outgoing
  // below.
  expect([incoming.offers, incoming.transferRequests]).toMatchObject([{ length: 2 }, { length: 1 }]);
  expect([outgoing.offers, outgoing.transferRequests]).toMatchObject([{ length: 1 }, { length: 1 }]);
});

test('a changed user record is available immediately, without another request', async () => {
  const { result } = renderHook(() => ({ info: useUserInfo().data, change: useUserInfoMutation() }));
  await waitFor(() => expect(result.current.info).toMatchObject({ chatPushNotification: true }));
  await act(() => result.current.change.mutateAsync({ ...result.current.info, chatPushNotification: false }));
  await waitFor(() => expect(result.current.info).toMatchObject({ chatPushNotification: false }));
  // The only request is the one that first loaded the record. The new value reached the cache
  // through the mutation.
  expect(calls('user/info')).toHaveLength(1);
});

test.each([
  ['the last of two changes wins, even if the first one takes longer', { kind: 'slow', seconds: 0.3 }],
  ['a change is visible even if its response was lost', { kind: 'lose' }],
])('%s', async (_, fault) => {
  const { result } = renderHook(() => ({ info: useUserInfo().data, change: useUserInfoMutation() }));
  await waitFor(() => expect(result.current.info).toBeDefined());
  const before = result.current.info?.chatPushNotification;
  const change = (chatPushNotification: boolean) => result.current.change.mutate({ chatPushNotification });
  // Set after the record has loaded, so that the single fault hits the first change and not the
  // initial request.
  await connection.dev('fault', { path: 'user/info', times: 1, ...fault });
  await act(async () => {
    // The delayed change repeats the current value and the next one reverses it. If the late one
    // were applied last, the setting would be back where it started.
    if (fault.kind === 'slow') change(Boolean(before));
    change(!before);
  });
  await waitFor(() => expect(result.current.change.isPending).toBe(false));
  // `isPending` only follows the latest change, so the delayed one may still be running. 400 ms is
  // longer than its 0.3 seconds, so a late answer would have had its effect before the checks.
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(result.current.info?.chatPushNotification).toBe(!before);
  // The cache alone could show a value that the service doesn't have, so both are compared.
  expect(world.users.get(userId).chatPushNotification).toBe(!before);
});
