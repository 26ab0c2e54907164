import { createContext, useContext } from 'react';
import type { Showing } from './showings';

/** Tells `useBack` and `useIsShown` which screen calls them. */
export const ScreenContext = createContext<{ showing: Showing; isShown: boolean } | undefined>(undefined);

/** Whether the calling screen is the one on top. */
export function useIsShown(): boolean {
  return useContext(ScreenContext)?.isShown ?? true;
}
