import { RIVAL } from '@service/world/seedUsers';
import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { startService } from '@/testing/startService';
import { queryClient } from '../queryClient';
import { useAllUserOwnedCards } from './hooks';

const A_PAGE = 200;

afterEach(() => {
  cleanup();
  queryClient.clear();
});

test("all of a user's cards come, page by page and each once, and aren't compared with the last answer", async () => {
  const { world, calls, signIn } = startService();
  await signIn();
  const userId = world.users.byEmail(RIVAL.email)?.id ?? 0;
  const owned = world.items.cards
    .of(userId)
    .filter(({ cardTemplateId }) => world.catalogue.cardTemplate(cardTemplateId).categoryId === 1);

  const { result } = renderHook(() => ({ ...useAllUserOwnedCards({ userId, categoryId: 1 }) }));
  await waitFor(() => expect(result.current.data).toBeDefined());
  const { data = [] } = result.current;
  expect(data.map(({ id }) => id).sort()).toEqual(owned.map(({ id }) => id).sort());
  expect(calls.filter((call) => call.includes('cards/owned/users/'))).toHaveLength(
    Math.ceil(owned.length / A_PAGE),
  );

  // The comparison would keep the same list for the same cards; with thousands it holds up the screen.
  await act(() => result.current.refetch());
  expect(result.current.data).not.toBe(data);
  expect(result.current.data).toEqual(data);
});
