import type { UnknownAction } from '@reduxjs/toolkit';
import { recordsOf } from '@/data/recordsOf';

/** The fields that `createScreenSlice` needs in a screen's state. */
export interface ScreenSlice {
  /** Number of running requests and orders. */
  loading: number;
  error?: string;
}

interface Payload<Value> {
  payload: Value;
}

export const initialState: ScreenSlice = { loading: 0, error: undefined };

/** `key`: the counter's field, for a screen with a second loading counter. */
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

/** An action without effect, for functions that must return one. The reason only helps with debugging. */
export const noopAction = (reason?: string): UnknownAction => ({ type: 'NOOP', payload: reason });
