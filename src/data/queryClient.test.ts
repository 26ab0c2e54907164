/*
 * Checks that `userItemsChanged` leads to fresh data, both during a request and while nothing
 * observes the query. `watchPacks` holds responses back, so each test decides whether the number
 * of packs changes before or after a request is answered.
 */
import { QueryObserver } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { queryClient } from './queryClient';
import { SHOWS_ITEMS, userItemsChanged } from './userItems';

/** A query for a number of packs that changes. Each response arrives only when `respond` is called. */
function watchPacks() {
  const world = { packs: 1 };
  const responses: (() => void)[] = [];
  const observer = new QueryObserver(queryClient, {
    queryKey: ['packs'],
    meta: SHOWS_ITEMS,
    staleTime: Number.POSITIVE_INFINITY,
    queryFn: () => {
      // Reads the number when the request starts, so a late response still carries the old one.
      const { packs } = world;
      return new Promise<number>((resolve) => responses.push(() => resolve(packs)));
    },
  });
  const respond = async () => {
    // Requires exactly one waiting request: a second one at the same time would fail the test.
    await waitFor(() => expect(responses).toHaveLength(1));
    responses.pop()?.();
  };
  const shows = (packs: number) => waitFor(() => expect(observer.getCurrentResult().data).toBe(packs));
  return { world, observer, responses, respond, shows };
}

// Cached data never becomes stale by age here, so it would otherwise carry over into the next
// test.
afterEach(() => queryClient.clear());

test('data that changes during the first request is refetched', async () => {
  const { world, observer, responses, respond, shows } = watchPacks();
  const unsubscribe = observer.subscribe(() => undefined);
  world.packs = 2;
  userItemsChanged();
  // Two changes during one request must cause only one refetch, which the empty `responses` at the
  // end confirms.
  userItemsChanged();
  await respond();
  // The first response was prepared before the change, so it still shows 1.
  await shows(1);
  await respond();
  await shows(2);
  expect(responses).toEqual([]);
  unsubscribe();
});

test('data that changes while no screen shows it is refetched by the next screen', async () => {
  const { world, observer, respond, shows } = watchPacks();
  const unsubscribe = observer.subscribe(() => undefined);
  await respond();
  await shows(1);
  userItemsChanged();
  unsubscribe();
  world.packs = 2;
  userItemsChanged();
  await respond();
  // Waits until nothing is loading, so the next subscription has to start a request of its own.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));

  // With an infinite `staleTime`, subscribing refetches only because the change was remembered.
  const unsubscribeAgain = observer.subscribe(() => undefined);
  await respond();
  await shows(2);
  unsubscribeAgain();
});
