import { createContext, useContext } from 'react';
import { Platform } from 'react-native';
import type { ScreenInstance } from './screenInstances';

export const ScreenContext = createContext<{ instance: ScreenInstance; isShown: boolean } | undefined>(
  undefined,
);

/** Whether the calling screen is on top, even if an overlay or the side menu covers it. See also `useIsCovered`. */
export function useIsShown(): boolean {
  return useContext(ScreenContext)?.isShown ?? true;
}

/** True outside the bottom tabs. */
export const IsInSelectedTabContext = createContext(true);

/**
 * Whether the user may see the calling screen. Like `useIsShown`, but on iPhones also true for a screen below others: a
 * swipe reveals it while the other screen is still on top.
 */
export function useMayBeVisible(): boolean {
  const isShown = useIsShown();
  const isInSelectedTab = useContext(IsInSelectedTabContext);
  return isShown || (Platform.OS === 'ios' && isInSelectedTab);
}
