import type { UnknownAction } from '@reduxjs/toolkit';
import { recordsOf } from '@/data/recordsOf';

/** What the state of every screen has in common. */
export interface ScreenSlice {
  /** Requests of the screen that are under way; its loader shows while there are any. */
  loading: number;
  /** The last error to show. */
  error?: string;
}

interface Payload<Value> {
  payload: Value;
}

export const initialState: ScreenSlice = { loading: 0, error: undefined };

/** `key` names the counter, in the few screens that keep a second one. */
export function updateLoading<State extends object>(
  state: State,
  action: Payload<number>,
  key = 'loading',
): State {
  const before = (state as Record<string, unknown>)[key];
  return { ...state, [key]: Math.max(0, (typeof before === 'number' ? before : 0) + action.payload) };
}

export const addErrorMessage = <State>(state: State, action: { payload?: unknown }): State => ({
  ...state,
  error: action.payload,
});

/** Elements without an id are left out; a later one replaces an earlier one of the same id. */
export function keyById<Item>(
  list: readonly Item[],
  idOf: (item: Item) => string | number | null | undefined,
): Record<string, Item> {
  const byId: Record<string, Item> = {};
  for (const item of recordsOf(list)) {
    const id = idOf(item);
    if (id) byId[String(id)] = item;
  }
  return byId;
}

/** The action of callbacks that have nothing to say; the payload tells a reader why. */
export const noopAction = (reason?: string): UnknownAction => ({ type: 'NOOP', payload: reason });
