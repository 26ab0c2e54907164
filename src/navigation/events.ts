import { currentState, stateRendered } from './container';
import { createEmitter, createValue } from './emitter';
import { overlays } from './overlays';
import type { ScreenInstance } from './screenInstances';
import { shownStacks, shownTabs, stepsBack } from './shown';
import type { ScreenShownEvent, TabSelectedEvent, TopBarButtonEvent } from './types';

export const screenShown = createEmitter<ScreenShownEvent>();
export const tabSelected = createEmitter<TabSelectedEvent>();
export const topBarButtonPressed = createEmitter<TopBarButtonEvent>();

/** How many screens and modals "back" could take away. */
export const depth = createValue(0);

/** Those whose component has been there. One whose code is still loading isn't in it. */
const mounted = new WeakSet<ScreenInstance>();
let lastShown: ScreenInstance | undefined;
let lastTab: { tabs: string; id: string } | undefined;

const tellShown = ({ key, name }: ScreenInstance) => screenShown.tell({ componentId: key, name });

/** Compares what is shown with what was shown last, and tells the difference once. */
function look(): void {
  const top = currentState();
  if (!top) return;
  depth.set(stepsBack(top));

  const tabs = shownTabs(top);
  const previous = lastTab;
  lastTab = tabs && { tabs: tabs.key, id: tabs.selected };
  if (tabs && previous?.tabs === tabs.key && previous.id !== tabs.selected) {
    tabSelected.tell({ tabId: tabs.selected, previousTabId: previous.id });
  }

  const showing = shownStacks(top)[0]?.screens.at(-1);
  if (!showing || showing === lastShown || !mounted.has(showing)) return;
  lastShown = showing;
  tellShown(showing);
}

stateRendered.listen(look);

/** Called by each screen once its component is mounted. */
export function screenMounted(showing: ScreenInstance): void {
  // On iPhones a notice is mounted anew above each new modal; that isn't another showing.
  if (mounted.has(showing)) return;
  mounted.add(showing);
  // After the mount effects of everything that came with it.
  queueMicrotask(() => {
    if (overlays.get().some((overlay) => overlay.showing === showing)) tellShown(showing);
    else look();
  });
}
