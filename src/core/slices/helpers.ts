import type { UnknownAction } from '@reduxjs/toolkit';

/** What the state of every screen has in common. */
export interface ScreenSlice {
  /** Requests of the screen that are under way; its loader shows while there are any. */
  loading: number;
  /** A reload that the user asked for; over as soon as `loading` is back at 0. */
  isReloading?: boolean;
  /** The last error to show. */
  error?: string;
}

export interface PagedSlice<Item> {
  pagedItems: Item[][];
  nextPageQuery: { page: number; [field: string]: unknown };
  moreResults: boolean;
}

interface Payload<Value> {
  payload: Value;
}

type Id = string | number;

export const initialState: ScreenSlice = { isReloading: false, loading: 0, error: undefined };

/** `key` names the counter, in the few screens that keep a second one. */
export function updateLoading<State extends object>(
  state: State,
  action: Payload<number>,
  key = 'loading',
): State {
  const before = (state as Record<string, unknown>)[key];
  const loading = Math.max(0, (typeof before === 'number' ? before : 0) + action.payload);
  return {
    ...state,
    [key]: loading,
    ...('isReloading' in state ? { isReloading: Boolean(state.isReloading) && loading > 0 } : {}),
  };
}

export const addErrorMessage = <State>(state: State, action: { payload?: unknown }): State => ({
  ...state,
  error: action.payload,
});

export const checkReloading = <State extends ScreenSlice>(state: State): State =>
  'isReloading' in state ? { ...state, isReloading: Boolean(state.isReloading) && state.loading > 0 } : state;

export const incrementLoading = <State extends ScreenSlice>(state: State): State => ({
  ...state,
  loading: state.loading + 1,
});

export const decrementLoading = <State extends ScreenSlice>(state: State): State =>
  checkReloading({ ...state, loading: Math.max(0, state.loading - 1) });

export const setReloading = <State extends ScreenSlice>(state: State): State => ({
  ...state,
  isReloading: true,
});

export const setInitialLoad = <State extends object>(state: State): State & { initialLoad: true } => ({
  ...state,
  initialLoad: true,
});

export const noop = <State>(state: State): State => state;

export const resetQuery = <Item, State extends PagedSlice<Item>>(
  state: State,
  action: Payload<State['nextPageQuery']>,
): State => ({ ...state, nextPageQuery: action.payload });

export const updateQuery = <Item, State extends PagedSlice<Item>>(
  state: State,
  action: Payload<Record<string, unknown>>,
): State => ({ ...state, nextPageQuery: { ...state.nextPageQuery, ...action.payload } });

export const setPagedItems = <Item, State extends PagedSlice<Item>>(
  state: State,
  action: Payload<Item[][]>,
): State => ({
  ...state,
  pagedItems: action.payload,
  nextPageQuery: { ...state.nextPageQuery, page: action.payload.length + 1 },
  moreResults: true,
});

/** `payload` is one page; an empty one is the end of the list. */
export const appendPagedItems = <Item, State extends PagedSlice<Item>>(
  state: State,
  action: Payload<Item[]>,
): State =>
  action.payload.length > 0
    ? setPagedItems<Item, State>(state, { payload: [...state.pagedItems, action.payload] })
    : { ...state, moreResults: false };

/** Elements without an id are left out; a later one replaces an earlier one of the same id. */
export function keyById<Item>(
  list: readonly Item[],
  idOf: (item: Item) => Id | null | undefined = (item) => (item as { id?: Id }).id,
): Record<string, Item> {
  const byId: Record<string, Item> = {};
  for (const item of list) {
    const id = idOf(item);
    if (id) byId[String(id)] = item;
  }
  return byId;
}

type Items<Item> = Item[] | Record<string, Item>;

export const setItemsById = <Item, State extends { items: Record<string, Item> }>(
  state: State,
  action: Payload<Items<Item>>,
): State => ({
  ...state,
  items: { ...state.items, ...(Array.isArray(action.payload) ? keyById(action.payload) : action.payload) },
});

/** Like `setItemsById`, but an item that is already there keeps its pictures and gains the new ones. */
export function mergeTemplateItemsById<
  Item extends { images?: { id: Id }[] },
  State extends { items: Record<string, Item> },
>(state: State, action: Payload<Items<Item>>): State {
  const news = Array.isArray(action.payload) ? keyById(action.payload) : action.payload;
  const items = { ...state.items };
  for (const [id, item] of Object.entries(news)) {
    const known = items[id];
    if (!known) {
      items[id] = item;
      continue;
    }
    const seen = new Set<Id>();
    const images = [...(known.images ?? []), ...(item.images ?? [])].filter(
      (image) => !seen.has(image.id) && seen.add(image.id),
    );
    items[id] = { ...item, images };
  }
  return { ...state, items };
}

/** The action of callbacks that have nothing to say; the payload tells a reader why. */
export const noopAction = (reason?: string): UnknownAction => ({ type: 'NOOP', payload: reason });
