/*
 * Adds a card to a signed-in user's showcase and removes it again through the hooks, checking
 * after each step both what the service holds and what the hook shows. The second check passes
 * only if the showcase query has loaded again after the change.
 */
import { shelves } from '@service/domains/showcase';
import { renderHook, waitFor } from '@testing-library/react-native';
import { useAddToShowcase, useIsCardInShowcase, useRemoveFromShowcase } from '@/data/queryHooks';
import { settle } from '@/testing/settle';
import { startSignedIn } from '@/testing/startSignedIn';

test('a card is added at the end of the shelf, and can be removed again', async () => {
  const { connection, user } = await startSignedIn();
  const { world } = connection;
  // Reads the service's own state, not the query cache. A user without a shelf counts as showing
  // nothing.
  const shown = () =>
    shelves(world)
      .get(user.id)
      ?.cards.map(({ id }) => id) ?? [];
  const before = shown();
  const card = world.items.cards.of(user.id).find(({ id }) => !before.includes(id));
  if (!card) throw new Error('All cards are shown');

  const { result } = renderHook(() => ({
    isShown: useIsCardInShowcase(user.id, card.id).data,
    add: useAddToShowcase(user.id).mutateAsync,
    remove: useRemoveFromShowcase(user.id).mutateAsync,
  }));
  // `isShown` is undefined until the showcase has loaded, so this also waits for the first
  // response.
  await waitFor(() => expect(result.current.isShown).toBe(false));
  await settle(() => result.current.add(card.id));
  // The service may return the other cards in any order.
  expect(shown().at(-1)).toBe(card.id);
  expect(shown().sort()).toEqual([...before, card.id].sort());
  await waitFor(() => expect(result.current.isShown).toBe(true));
  await settle(() => result.current.remove(card.id));
  expect(shown().sort()).toEqual([...before].sort());
  await waitFor(() => expect(result.current.isShown).toBe(false));
});
