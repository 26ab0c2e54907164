import type { QueryMeta } from '@tanstack/react-query';
import { recordServerChange } from '@/network/serverChanges';
import { queryClient } from './queryClient';

/**
 * The `meta` of every query that depends on a user's cards, stickers or packs, so that `userItemsChanged` refetches it.
 */
export const SHOWS_ITEMS: QueryMeta = { showsItems: true };

/**
 * Call after every request that may have changed what the user owns, even if its outcome is unknown: packs, crafts,
 * market deals, trades, codes, redemptions, level-ups, the showcase. Refetches the data of all open screens
 * immediately, and the rest when a screen next needs it.
 */
export function userItemsChanged(): void {
  recordServerChange();
  refetchItems();
}

function refetchItems(): void {
  clearTimeout(refetchTimer);
  refetchTimer = undefined;
  void queryClient.invalidateQueries({ predicate: ({ meta }) => meta?.showsItems === true });
}

/** How long to wait for further changes before refetching, in milliseconds. */
const REFETCH_DELAY = 500;

let refetchTimer: ReturnType<typeof setTimeout> | undefined;

/**
 * Call when the service reports that items have changed. It reports every step, often just before it responds to the
 * request that caused the change. So this waits a moment and refetches only once.
 */
export function itemsChangedAtService(): void {
  recordServerChange();
  refetchTimer ??= setTimeout(refetchItems, REFETCH_DELAY);
}
