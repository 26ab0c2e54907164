/*
 * Checks that lists spread over several pages arrive complete, whether the service numbers its
 * pages from 1 or from 0. The expected ids and counts come straight from the data of the test
 * service, and the hooks must deliver the same through its requests. `showCards` prepares service,
 * store and sign-in, and must finish before a hook is rendered or the transport is wrapped.
 */
import { RIVAL } from '@service/world/seedUsers';
import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { setTransport, transport } from '@/platform/http';
import { createBareStore } from '@/testing/createBareStore';
import { startService } from '@/testing/startService';
import { useAllPlayers, useAllStreamers, useAllTeams } from '../catalogue/hooks';
import { queryClient } from '../queryClient';
import { useAllUserOwnedCards } from './hooks';

/**
 * The number of cards per page that the expected calls are based on: 450 cards would need 3 pages,
 * so 4 calls with the one for page 0.
 */
const A_PAGE = 200;
/** The cards of all these seasons fill several pages. */
const season = '2022,2021,2020,2019';

afterEach(() => {
  cleanup();
  queryClient.clear();
});

/** Returns the ids of a user's cards, which fill several pages, and a function that renders the hook for them. */
async function showCards() {
  const connection = startService();
  const { world } = connection;
  createBareStore();
  await connection.signIn();
  const userId = world.users.byEmail(RIVAL.email)?.id ?? 0;
  // Repeats the request's filter on the service's own data. `season` is a text, so `includes`
  // looks for the year within it, which is enough for four-digit years.
  const owned = world.items.cards.of(userId).filter(({ cardTemplateId }) => {
    const { categoryId, properties } = world.catalogue.cardTemplate(cardTemplateId);
    return categoryId === 1 && season.includes(String(properties.season));
  });
  const show = () =>
    renderHook(() => ({ ...useAllUserOwnedCards({ userId, categoryId: 1, season }) })).result;
  return { ...connection, show, ids: owned.map(({ id }) => id).sort() };
}

test("all of a user's cards load once, and aren't compared with the previous response", async () => {
  const { calls, ids, show } = await showCards();
  const result = show();
  await waitFor(() => expect(result.current.data).toBeDefined());
  const { data = [] } = result.current;
  expect(data.map(({ id }) => id).sort()).toEqual(ids);
  expect(ids.length).toBeGreaterThan(A_PAGE);
  // One more for page 0, which doesn't exist.
  expect(calls.filter((call) => call.includes('cards/owned/users/'))).toHaveLength(
    1 + Math.ceil(ids.length / A_PAGE),
  );

  // Comparing thousands of cards would block the screen. The comparison would also return the same list again.
  await act(() => result.current.refetch());
  // A new array with equal content shows that `structuralSharing` is off; otherwise the refetch
  // would return the previous array.
  expect(result.current.data).not.toBe(data);
  expect(result.current.data).toEqual(data);
});

test('cards, players, teams and streamers load completely even if the first page is page 0', async () => {
  const { ids, show, world } = await showCards();
  const { fetch: originalFetch } = transport;
  // Raises each requested page number by one, so that page 0 gets the service's first page and
  // page 1 its second. This simulates a service that counts from 0, where starting at page 1 would
  // lose the first entries.
  setTransport((input, init) =>
    originalFetch(
      String(input).replace(/page=(\d+)/, (_, page) => `page=${Number(page) + 1}`),
      init,
    ),
  );
  const cards = show();
  const { result: catalogue } = renderHook(() => ({
    players: useAllPlayers(1).data?.length,
    teams: useAllTeams({ categoryId: 1 }).data?.length,
    streamers: useAllStreamers(2).data?.length,
  }));
  await waitFor(() => expect(cards.current.data?.map(({ id }) => id).sort()).toEqual(ids));
  const { players, teams, streamers } = world.catalogue;
  // The hooks are limited to one category each, so the expected numbers are counted per category
  // too.
  const countOf = (list: { categoryId: number }[], category: number) =>
    list.filter(({ categoryId }) => categoryId === category).length;
  await waitFor(() =>
    expect(catalogue.current).toEqual({
      players: countOf(players, 1),
      teams: countOf(teams, 1),
      streamers: countOf(streamers, 2),
    }),
  );
});
