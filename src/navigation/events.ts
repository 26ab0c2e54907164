import { currentState, stateRendered } from './container';
import { createEmitter, createValue } from './emitter';
import { overlays } from './overlays';
import type { ScreenInstance } from './screenInstances';
import { shownStacks, shownTabs, stepsBack } from './shown';
import type { ScreenShownEvent, TabSelectedEvent, TopBarButtonEvent } from './types';

export const screenShown = createEmitter<ScreenShownEvent>();
export const tabSelected = createEmitter<TabSelectedEvent>();
export const topBarButtonPressed = createEmitter<TopBarButtonEvent>();

/** Number of steps that the user can go back, not counting overlays and the side menu. */
export const depth = createValue(0);

/** Screens whose component has been mounted, unlike those whose code is still loading. */
const mounted = new WeakSet<ScreenInstance>();
let lastShown: ScreenInstance | undefined;
let lastTab: { tabs: string; id: string } | undefined;

const tellShown = ({ key, name }: ScreenInstance) => screenShown.tell({ componentId: key, name });

function emitChanges(): void {
  const top = currentState();
  if (!top) return;
  depth.set(stepsBack(top));

  const tabs = shownTabs(top);
  const previous = lastTab;
  lastTab = tabs && { tabs: tabs.key, id: tabs.selected };
  if (tabs && previous?.tabs === tabs.key && previous.id !== tabs.selected) {
    tabSelected.tell({ tabId: tabs.selected, previousTabId: previous.id });
  }

  const instance = shownStacks(top)[0]?.screens.at(-1);
  if (!instance || instance === lastShown || !mounted.has(instance)) return;
  lastShown = instance;
  tellShown(instance);
}

stateRendered.listen(emitChanges);

export function screenMounted(instance: ScreenInstance): void {
  // On iPhones, toasts are remounted above each new modal. That doesn't count as shown again.
  if (mounted.has(instance)) return;
  mounted.add(instance);
  // Notify listeners only after the mount effects of the whole screen have run.
  queueMicrotask(() => {
    if (overlays.get().some((overlay) => overlay.instance === instance)) tellShown(instance);
    else emitChanges();
  });
}
