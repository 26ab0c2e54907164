import { createContext, useContext } from 'react';
import type { ScreenInstance } from './screenInstances';

/** Tells `useBack` and `useIsShown` which screen calls them. */
export const ScreenContext = createContext<{ showing: ScreenInstance; isShown: boolean } | undefined>(
  undefined,
);

/** Whether the calling screen is the one on top. */
export function useIsShown(): boolean {
  return useContext(ScreenContext)?.isShown ?? true;
}
