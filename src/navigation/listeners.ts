import { isLaunched } from './container';
import { screenShown, tabSelected, topBarButtonPressed } from './events';
import type { ScreenShownEvent, TabSelectedEvent, TopBarButtonEvent } from './types';

/* Each listener stays until the returned function is called. */

/** Tells at once if the app has been launched already. */
export function onAppLaunched(listener: () => void): () => void {
  const tellIfLaunched = () => {
    if (isLaunched.get()) listener();
  };
  tellIfLaunched();
  return isLaunched.listen(tellIfLaunched);
}
export const onScreenShown: (listener: (event: ScreenShownEvent) => void) => () => void = screenShown.listen;
export const onTopBarButtonPressed: (listener: (event: TopBarButtonEvent) => void) => () => void =
  topBarButtonPressed.listen;
export const onTabSelected: (listener: (event: TabSelectedEvent) => void) => () => void = tabSelected.listen;
