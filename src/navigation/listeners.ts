/*
 * Passes on only the `listen` function of three events, so code that uses these constants can
 * subscribe to them but not send them.
 */
import { screenShown, tabSelected, topBarButtonPressed } from './events';
import type { ScreenShownEvent, TabSelectedEvent, TopBarButtonEvent } from './types';

/* Each function returns another one that removes the listener. */

export const onScreenShown: (listener: (event: ScreenShownEvent) => void) => () => void = screenShown.listen;
/**
 * `listen` is detached from its object here, so it must not rely on `this`.
 */
export const onTopBarButtonPressed: (listener: (event: TopBarButtonEvent) => void) => () => void =
  topBarButtonPressed.listen;
export const onTabSelected: (listener: (event: TabSelectedEvent) => void) => () => void = tabSelected.listen;
