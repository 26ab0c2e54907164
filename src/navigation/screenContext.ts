import { createContext, useContext } from 'react';
import type { ScreenInstance } from './screenInstances';

/** Lets `useBack` and `useIsShown` know which screen they are called in. */
export const ScreenContext = createContext<{ instance: ScreenInstance; isShown: boolean } | undefined>(
  undefined,
);

/** Whether the calling screen is on top, even if an overlay or the side menu covers it. See also `useIsCovered`. */
export function useIsShown(): boolean {
  return useContext(ScreenContext)?.isShown ?? true;
}
