import { createValue } from './emitter';
import type { DefaultOptions } from './types';

/** The app sets them before it shows the first screen. */
export const defaults = createValue<DefaultOptions | undefined>(undefined);

export function setDefaultOptions(options: DefaultOptions): void {
  defaults.set(options);
}
