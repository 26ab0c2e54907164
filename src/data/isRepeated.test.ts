/*
 * Checks that three ways of loading a paged list stop once the service answers with a copy of its
 * last page. Each loader receives a signed-in store and returns the entries that it collected.
 * Meanwhile a replaced transport serves `PAGES` and records the page numbers requested, so one
 * test body can check both the entries and the number of requests.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { askAllPages, askThrough } from '@/core/slices/ask';
import type { AppStore } from '@/core/store';
import { apiRequest } from '@/network/apiRequest';
import { setTransport, transport } from '@/platform/http';
import { physicalLeaderboard } from '@/screens/Collection/PhysicalLeaderboard/slice';
import { settle } from '@/testing/settle';
import { startSignedIn } from '@/testing/startSignedIn';
import { usePaginatedPlayers } from './queryHooks';

/**
 * Page 3 is the first repeat, because only two pages exist.
 */
const PAGES = [[{ id: 1 }, { id: 2 }], [{ id: 3 }]];

/** Ways to load a list. Each loads pages as long as there seem to be more. */
const loaders: Record<string, (store: AppStore) => Promise<unknown>> = {
  'an order that loads all pages': ({ dispatch }) =>
    askAllPages(
      askThrough({ request: apiRequest }, dispatch),
      { url: 'list' },
      (page: { id: number }[]) => page,
    ),

  'a paged list in the store': async (store) => {
    // Reads the state anew on each call, so the loop below sees the result of each dispatch.
    const list = () => physicalLeaderboard.read(store.getState());
    store.dispatch(physicalLeaderboard.load());
    await waitFor(() => expect(list().hasMore).toBe(true));
    // `failed` ends the loop too: otherwise a failed request that leaves `hasMore` true would be
    // repeated forever.
    while (list().hasMore && !list().failed) {
      await settle(() => store.dispatch(physicalLeaderboard.loadMore()));
      await waitFor(() => expect(list().asked).toBeUndefined());
    }
    return list().items;
  },

  'a paged query': async () => {
    // The spread reads every field during render. React Query rerenders only for fields that were
    // read, and the loop below relies on fresh ones.
    const { result } = renderHook(() => ({ ...usePaginatedPlayers(1) }));
    await waitFor(() => expect(result.current.hasNextPage).toBe(true));
    while (result.current.hasNextPage && !result.current.error)
      await act(() => result.current.fetchNextPage());
    // The cache contains the repeated page too, but lists show each entry only once.
    return result.current.data?.pages.slice(0, 2).flat();
  },
};

test.each(Object.entries(loaders))(
  '%s stops loading when the service repeats its last page',
  async (_, load) => {
    const { store } = await startSignedIn();
    const { fetch } = transport;
    const requestedPages: number[] = [];
    setTransport(async (input, init) => {
      // Without a page in the address, this is `Number(undefined)`, so NaN, and the request goes
      // to the previous transport.
      const page = Number(/page=(\d+)/.exec(String(input))?.[1]);
      if (!page) return fetch(input, init);
      requestedPages.push(page);
      // Bounds a loader that doesn't stop, so the test fails instead of running on.
      if (page > 9) throw new Error('Too many pages');
      // For page 3, `PAGES[2]` is undefined, so the last page is served again.
      const data = PAGES[page - 1] ?? PAGES.at(-1);
      return Response.json({
        success: true,
        data: String(input).includes('players') ? { players: data } : data,
      });
    });
    expect(await load(store)).toEqual(PAGES.flat());
    // Page 3 has to be requested, because only comparing it with page 2 shows the repeat. Page 4
    // must not be.
    expect(requestedPages).toEqual([1, 2, 3]);
  },
);
