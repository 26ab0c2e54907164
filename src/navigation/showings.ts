import { createValue, type Value } from './signal';
import type { ScreenId, ScreenLayout, ScreenOptions } from './types';

/**
 * One screen as it is shown. A profile opened from a profile carries the same id, so each showing has a key
 * of its own: it stands in the navigation state, and is the component id that the screen itself receives.
 */
export interface Showing {
  key: string;
  id?: string;
  name: ScreenId;
  props: object;
  options: Value<ScreenOptions>;
  /** At the bottom of its stack: nothing to go back to. */
  isFirst: boolean;
}

const showings = new Map<string, Showing>();
let made = 0;

/** An id for what its opener gave none. */
export const freshId = () => `shown-${++made}`;

export function addShowing({ name, id, props, options }: ScreenLayout, isFirst: boolean): Showing {
  const key = freshId();
  const showing = { key, id, name, props, options: createValue(options), isFirst };
  showings.set(key, showing);
  return showing;
}

/** Whether a command that names this component id can mean the showing. */
export const isNamed = ({ key, id }: Showing, componentId: string): boolean =>
  key === componentId || id === componentId;

export const findShowing = (key: string): Showing | undefined => showings.get(key);

export function forgetShowing(key: string): void {
  showings.delete(key);
}

export function mergeInto(showing: Showing, options: ScreenOptions): void {
  const old = showing.options.get();
  showing.options.set({ ...old, ...options, topBar: { ...old.topBar, ...options.topBar } });
}

/** Whether the bottom tabs make room for this screen; a pushed one covers them unless it says otherwise. */
export const hidesTabs = (showing: Showing, options: ScreenOptions): boolean =>
  options.hidesBottomTabs ?? !showing.isFirst;
