import { enqueueCommand } from './container';
import { currentStacks } from './find';
import { dismissModal } from './modals';
import { dismissOverlay, overlays } from './overlays';
import { isNamed, mergeInto } from './screenInstances';
import { pop } from './stacks';
import type { ScreenOptions } from './types';

/* The navigator's main interface. Commands run one at a time, in the order in which they were called. */

export { Coverable } from './Coverable';
export { setDefaultOptions } from './defaults';
export { isOpen } from './find';
export { useBack, useCloseModal } from './handlers';
export { onScreenShown, onTabSelected, onTopBarButtonPressed } from './listeners';
export {
  dismissAllModals,
  dismissModal,
  onceOverlaysClose,
  showModal,
  whenNothingIsOpen,
} from './modals';
export {
  dismissBlockingOverlays,
  dismissOverlay,
  showOverlay,
  useIsCovered,
  useIsTopOverlay,
} from './overlays';
export { prepareScreens, type RegisteredScreen, registerScreens } from './registry';
export { clearRoot, selectTab, setDrawerOpen, setRoot } from './roots';
export { screen } from './screen';
export { useIsShown, useMayBeVisible } from './screenContext';
export { isOnTop, pop, popTo, popToRoot, push } from './stacks';

/** Closes a screen, whether it is an overlay, a pushed screen or the first one of a modal. */
export function leave(componentId: string): void {
  dismissOverlay(componentId);
  pop(componentId);
  void dismissModal(componentId);
}

/** If several open screens share the id, this changes the topmost one. */
export function mergeOptions(componentId: string, options: ScreenOptions): void {
  void enqueueCommand(() => {
    const screens = [
      ...overlays.get().map(({ instance }) => instance),
      ...currentStacks().flatMap(({ screens }) => [...screens].reverse()),
    ];
    const instance = screens.find((one) => isNamed(one, componentId));
    if (instance) mergeInto(instance, options);
  });
}
