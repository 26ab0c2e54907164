import { noResponseText } from '@/core/toasts/noConnection';
import { isRepeated } from '@/data/isRepeated';
import { recordsOf } from '@/data/recordsOf';
import type { ApiRequestPayload, AppAction, RootState, Thunk } from '@/network/types';
import { crashReports } from '@/platform/crashReports';
import { t } from '@/translations/t';
import type { createScreenSlice } from './createScreenSlice';

/** The initial state is `NOT_LOADED`. */
export interface PagedItems<Item> {
  /** Absent until the first page has loaded. */
  items?: Item[];
  pages: number;
  hasMore: boolean;
  /** The running request. Responses to earlier ones are ignored, because the list has been reloaded since. */
  asked?: { isFromStart: boolean };
  /** What failed to load: the list, or its next page. */
  failed?: 'list' | 'more';
  /** Error text. Screens only check whether it is `MAINTENANCE`. */
  reason?: string;
}

export const NOT_LOADED: PagedItems<never> = { pages: 0, hasMore: false };

interface Options<Item, PageData> {
  slice: Pick<ReturnType<typeof createScreenSlice>, 'request' | 'setError'>;
  read: (state: RootState) => PagedItems<Item>;
  set: (list: PagedItems<Item>) => AppAction;
  /** Describes the request for a page; the first page is 1. Its `onSuccess` may store other data from the response. */
  request: (page: number, state: RootState) => ApiRequestPayload<PageData>;
  /** Without a total, the list ends when a page brings nothing new. */
  itemsOf: (response: PageData) => { items: Item[] | undefined; total?: number };
}

/**
 * Loads a list into a slice. Create it once, next to the slice, and connect it to the screen with `useSliceList`.
 * Requests read what they depend on, such as a filter, from the state.
 */
export interface SliceList<Item> {
  read: (state: RootState) => PagedItems<Item>;
  /** Loads the list from the start. The old items stay until the response arrives. */
  load: () => Thunk;
  /**
   * Like `load`, but keeps the list's length, because the user may have scrolled down: requests all pages again and
   * shows them together.
   */
  renew: () => Thunk;
  loadMore: () => Thunk;
}

/** For later pages: the user may be scrolling, so don't put a loader over the screen. */
const WITHOUT_LOADER = { onLoadStart: undefined, onLoadEnd: undefined };

export function pagedList<Item, PageData>({
  slice,
  read,
  set,
  request,
  itemsOf,
}: Options<Item, PageData>): SliceList<Item> {
  /**
   * Loads a page. When the list reloads, `reloaded` collects the items, so that all pages up to `last` appear
   * together.
   */
  const fetchPage =
    (page: number, reloaded?: Item[], last = page): Thunk =>
    (dispatch, getState) => {
      const asked = { isFromStart: reloaded !== undefined };
      const isOutdated = () => read(getState()).asked !== asked;
      const change = (fields: Partial<PagedItems<Item>>) => dispatch(set({ ...read(getState()), ...fields }));
      const fail = (message: string) => () => {
        if (isOutdated()) return;
        change({ asked: undefined, failed: reloaded ? 'list' : 'more', reason: message });
        dispatch(slice.setError(message));
      };

      change({ asked, failed: undefined });
      const { onSuccess, ...payload } = request(page, getState());
      const addItems = (response: PageData) => {
        const { items: listed, total = Number.POSITIVE_INFINITY } = itemsOf(response);
        const newItems = recordsOf(listed);
        const before = reloaded ?? read(getState()).items ?? [];
        const items = isRepeated(newItems, before.slice(-newItems.length))
          ? before
          : [...before, ...newItems];
        const hasMore = items.length > before.length && items.length < total;
        const action = onSuccess?.(response);
        if (hasMore && page < last) dispatch(fetchPage(page + 1, items, last));
        else change({ asked: undefined, items, pages: page, hasMore });
        if (action) dispatch(action);
      };
      dispatch(
        slice.request<PageData>({
          ...(page === 1 ? {} : WITHOUT_LOADER),
          ...payload,
          onSuccess: (response) => () => {
            if (isOutdated()) return;
            try {
              addItems(response);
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
