import { createValue, type Value } from './emitter';
import type { ScreenId, ScreenLayout, ScreenOptions } from './types';

/**
 * One open screen. Commands accept its `key`, which the screen receives as `componentId`, or an `id` such as
 * `HOME_ROOT`, for the topmost screen with that id.
 */
export interface ScreenInstance {
  key: string;
  id?: string;
  name: ScreenId;
  props: object;
  options: Value<ScreenOptions>;
  /** Whether it is the first screen of its stack. Also true for overlays and the side menu. */
  isFirst: boolean;
}

const instances = new Map<string, ScreenInstance>();
let made = 0;

export const createId = () => `shown-${++made}`;

export function addScreenInstance(
  { name, id, props, options }: ScreenLayout,
  isFirst: boolean,
): ScreenInstance {
  const key = createId();
  const instance = { key, id, name, props, options: createValue(options), isFirst };
  instances.set(key, instance);
  return instance;
}

export const isNamed = ({ key, id }: ScreenInstance, componentId: string): boolean =>
  key === componentId || id === componentId;

export const findScreenInstance = (key: string): ScreenInstance | undefined => instances.get(key);

export function removeScreenInstance(key: string): void {
  instances.delete(key);
}

export function mergeInto(instance: ScreenInstance, options: ScreenOptions): void {
  const old = instance.options.get();
  instance.options.set({ ...old, ...options, topBar: { ...old.topBar, ...options.topBar } });
}

export const hidesTabs = (instance: ScreenInstance, options: ScreenOptions): boolean =>
  options.hidesBottomTabs ?? !instance.isFirst;
