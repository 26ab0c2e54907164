import { createValue, type Value } from './emitter';
import type { ScreenId, ScreenLayout, ScreenOptions } from './types';

/**
 * One open screen. If a profile is opened from another profile, both have the same `id`, so each also gets a unique
 * `key`, which the screen receives as its `componentId`.
 *
 * Commands accept either: a `componentId` means that very screen, and a fixed id such as `HOME_ROOT` means the topmost
 * screen with that id.
 */
export interface ScreenInstance {
  key: string;
  id?: string;
  name: ScreenId;
  props: object;
  options: Value<ScreenOptions>;
  /** At the bottom of its stack: nothing to go back to. */
  isFirst: boolean;
}

const showings = new Map<string, ScreenInstance>();
let made = 0;

/** An id for what its opener gave none. */
export const freshId = () => `shown-${++made}`;

export function addScreenInstance(
  { name, id, props, options }: ScreenLayout,
  isFirst: boolean,
): ScreenInstance {
  const key = freshId();
  const showing = { key, id, name, props, options: createValue(options), isFirst };
  showings.set(key, showing);
  return showing;
}

/** Whether a command that names this component id can mean the showing. */
export const isNamed = ({ key, id }: ScreenInstance, componentId: string): boolean =>
  key === componentId || id === componentId;

export const findScreenInstance = (key: string): ScreenInstance | undefined => showings.get(key);

export function removeScreenInstance(key: string): void {
  showings.delete(key);
}

export function mergeInto(showing: ScreenInstance, options: ScreenOptions): void {
  const old = showing.options.get();
  showing.options.set({ ...old, ...options, topBar: { ...old.topBar, ...options.topBar } });
}

/** Whether the bottom tabs make room for this screen; a pushed one covers them unless it says otherwise. */
export const hidesTabs = (showing: ScreenInstance, options: ScreenOptions): boolean =>
  options.hidesBottomTabs ?? !showing.isFirst;
