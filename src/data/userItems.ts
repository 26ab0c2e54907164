import type { QueryMeta } from '@tanstack/react-query';
import { recordServerChange } from '@/network/serverChanges';
import { queryClient } from './queryClient';

/** The `meta` of queries that depend on a user's cards, stickers or packs: `userItemsChanged` refetches them. */
export const SHOWS_ITEMS: QueryMeta = { showsItems: true };

/**
 * Call after every request that may have changed the user's items, their levels or the showcase, even if its outcome is
 * unknown. Refetches the items on open screens immediately, and others when a screen next needs them.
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
 * Call when the service reports that items have changed. One change may cause several reports, so this waits a moment
 * and refetches only once.
 */
export function itemsChangedAtService(): void {
  recordServerChange();
  refetchTimer ??= setTimeout(refetchItems, REFETCH_DELAY);
}
