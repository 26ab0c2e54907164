import { createValue } from './emitter';
import type { DefaultOptions } from './types';

/** What every screen starts from. The app sets its own before the first root. */
export const defaults = createValue<DefaultOptions | undefined>(undefined);

export function setDefaultOptions(options: DefaultOptions): void {
  defaults.set(options);
}
