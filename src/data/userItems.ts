import type { QueryMeta } from '@tanstack/react-query';
import { recordServerChange } from '@/network/serverChanges';
import { queryClient } from './queryClient';

/** The `meta` of every query whose answer changes when cards, stickers or packs come, go or change. */
export const SHOWS_ITEMS: QueryMeta = { showsItems: true };

/**
 * To be called after everything that changes what the user owns, and after every try whose outcome is unknown:
 * packs, crafts, market deals, trades, codes, redemptions, level-ups, the showcase. What is in sight is read
 * again at once, the rest when it is next shown.
 */
export function userItemsChanged(): void {
  recordServerChange();
  readAnew();
}

function readAnew(): void {
  clearTimeout(waiting);
  waiting = undefined;
  void queryClient.invalidateQueries({ predicate: ({ meta }) => meta?.showsItems === true });
}

const SOON = 500;

let waiting: ReturnType<typeof setTimeout> | undefined;

/**
 * The service says that items have changed. It says so of each step, and often just before it answers the very
 * request that brought it about: all of that is read again together.
 */
export function itemsChangedAtService(): void {
  recordServerChange();
  waiting ??= setTimeout(readAnew, SOON);
}
