import { noResponseText } from '@/core/toasts/noConnection';
import { isRepeated } from '@/data/isRepeated';
import { recordsOf } from '@/data/recordsOf';
import type { ApiRequestPayload, AppAction, RootState, Thunk } from '@/network/types';
import { crashReports } from '@/platform/crashReports';
import { t } from '@/translations/t';
import type { createScreenSlice } from './createScreenSlice';

/** A list that a slice reads page by page. It begins as `NOTHING_READ`. */
export interface PagedItems<Item> {
  /** Of all pages that have come; absent until the first has. */
  items?: Item[];
  pages: number;
  hasMore: boolean;
  /** The page on its way. No other answer is taken: the list may have been asked for anew since. */
  asked?: { isAnew: boolean };
  /** What could not be read at the last attempt. */
  failed?: 'list' | 'more';
  /** Why. */
  reason?: string;
}

export const NOTHING_READ: PagedItems<never> = { pages: 0, hasMore: false };

interface Options<Item, Answer> {
  slice: Pick<ReturnType<typeof createScreenSlice>, 'request' | 'setError'>;
  /** Finds the list in the store. */
  read: (state: RootState) => PagedItems<Item>;
  /** Puts it there. */
  set: (list: PagedItems<Item>) => AppAction;
  /** Asks for a page, counted from 1. `onSuccess` may keep what else the answer holds. */
  request: (page: number, state: RootState) => ApiRequestPayload<Answer>;
  /** Without a total the list ends with a page that brings nothing new. */
  itemsOf: (answer: Answer) => { items: Item[] | undefined; total?: number };
}

/**
 * A constant of the slice's module, which `useSliceList` brings to the screen. What its requests depend on,
 * such as a filter, they read from the state.
 */
export interface SliceList<Item> {
  read: (state: RootState) => PagedItems<Item>;
  /** Reads it from the beginning; what is there stays until the answer has come. */
  load: () => Thunk;
  /** The same for a list that somebody may be reading: as many pages as there are, shown together. */
  renew: () => Thunk;
  /** Reads on, or once more what failed. */
  loadMore: () => Thunk;
}

/** Later pages arrive while the user scrolls, without a loader over the screen. */
const QUIETLY = { onLoadStart: undefined, onLoadEnd: undefined };

export function pagedList<Item, Answer>({
  slice,
  read,
  set,
  request,
  itemsOf,
}: Options<Item, Answer>): SliceList<Item> {
  /** `renewed`: the pages so far of a list that is read anew. They show together, once the page `last` has come. */
  const fetchPage =
    (page: number, renewed?: Item[], last = page): Thunk =>
    (dispatch, getState) => {
      const asked = { isAnew: renewed !== undefined };
      const isOutdated = () => read(getState()).asked !== asked;
      const change = (fields: Partial<PagedItems<Item>>) => dispatch(set({ ...read(getState()), ...fields }));
      const fail = (message: string) => () => {
        if (isOutdated()) return;
        change({ asked: undefined, failed: renewed ? 'list' : 'more', reason: message });
        dispatch(slice.setError(message));
      };

      change({ asked, failed: undefined });
      const { onSuccess, ...payload } = request(page, getState());
      const take = (answer: Answer) => {
        const { items: listed, total = Number.POSITIVE_INFINITY } = itemsOf(answer);
        const news = recordsOf(listed);
        const before = renewed ?? read(getState()).items ?? [];
        const items = isRepeated(news, before.slice(-news.length)) ? before : [...before, ...news];
        const hasMore = items.length > before.length && items.length < total;
        const action = onSuccess?.(answer);
        if (hasMore && page < last) dispatch(fetchPage(page + 1, items, last));
        else change({ asked: undefined, items, pages: page, hasMore });
        if (action) dispatch(action);
      };
      dispatch(
        slice.request<Answer>({
          ...(page === 1 ? {} : QUIETLY),
          ...payload,
          onSuccess: (answer) => () => {
            if (isOutdated()) return;
            try {
              take(answer);
            } catch (error) {
              crashReports.report(error);
              fail(t('label_couldNotLoad', 'We couldn’t load this.'))();
            }
          },
          onError: ({ response, message }) => fail(response || message),
          onNoResponse: () => fail(noResponseText()),
        }),
      );
    };

  return {
    read,
    load: () => fetchPage(1, []),
    renew: () => (dispatch, getState) => dispatch(fetchPage(1, [], read(getState()).pages)),
    loadMore: () => (dispatch, getState) => {
      const { asked, pages } = read(getState());
      if (!asked) dispatch(fetchPage(pages + 1));
    },
  };
}
