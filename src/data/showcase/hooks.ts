/*
 * Caches users' showcases and changes the main shelf. Every query here carries `SHOWS_ITEMS`, and
 * each change ends in `userItemsChanged`, which invalidates the queries marked that way. Without
 * the mark, a screen would keep showing the old shelf.
 */
import { recordsOf } from '../recordsOf';
import { useInfiniteRequestWithJWT, useMutationWithJWT, useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS, userItemsChanged } from '../userItems';
import { fetchShowcase, fetchShowcaseShelves, patchShowcase } from './fetchers';

export const showcaseKey = (...rest: [userId?: number]) => ['showcase', ...rest];

export const useShowcase = (userId: number) =>
  useRequestWithJWT(showcaseKey(userId), (jwt) => fetchShowcase(jwt, userId), { meta: SHOWS_ITEMS });

export const useIsCardInShowcase = (userId: number, cardId: number) =>
  useRequestWithJWT(showcaseKey(userId), (jwt) => fetchShowcase(jwt, userId), {
    meta: SHOWS_ITEMS,
    // Shares the cache entry of `useShowcase`. Gives undefined, not false, when the showcase has
    // no card list.
    select: ({ cards }) => cards?.some((card) => card?.id === cardId),
  });

export const showcaseShelvesKey = (...rest: [userId?: number]) => ['showcaseShelves', ...rest];

export const useShowcaseShelves = (userId: number) =>
  useInfiniteRequestWithJWT(
    showcaseShelvesKey(userId),
    (jwt, page) => fetchShowcaseShelves(jwt, page, userId),
    { meta: SHOWS_ITEMS },
  );

/**
 * A request replaces the shelf's whole list of cards, so `change` turns the present ids into the
 * new ones: adding 9 to [4, 7] sends [4, 7, 9].
 */
const useShelfChange = (userId: number, change: (cardIds: number[], cardId: number) => number[]) =>
  useMutationWithJWT(
    async (jwt, cardId: number) => {
      // Read from the service, not the cache: cards missing from an outdated copy would be dropped
      // from the shelf.
      const shelf = await fetchShowcase(jwt, userId);
      const cardIds = recordsOf(shelf.cards).map(({ id }) => id);
      return patchShowcase(jwt, shelf, change(cardIds, cardId));
    },
    { onSettled: userItemsChanged },
  );

/** @deprecated Doesn't handle lost responses. Use `confirmShowcase`. */
export const useAddToShowcase = (userId: number) =>
  useShelfChange(userId, (cardIds, cardId) => [...cardIds, cardId]);

/** @deprecated Doesn't handle lost responses. Use `confirmShowcase`. */
export const useRemoveFromShowcase = (userId: number) =>
  useShelfChange(userId, (cardIds, cardId) => cardIds.filter((id) => id !== cardId));
