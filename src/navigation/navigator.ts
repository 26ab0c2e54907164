import { enqueueCommand } from './container';
import { currentStacks } from './find';
import { dismissModal } from './modals';
import { dismissOverlay, overlays } from './overlays';
import { isNamed, mergeInto } from './screenInstances';
import { pop } from './stacks';
import type { ScreenOptions } from './types';

/* All that other rooms use of the navigator. Commands run one after the other, in the order of their calls. */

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
export { dismissBlockingOverlays, dismissOverlay, showOverlay, useIsCovered } from './overlays';
export { prepareScreens, type RegisteredScreen, registerScreens } from './registry';
export { clearRoot, selectTab, setDrawerOpen, setRoot } from './roots';
export { screen } from './screen';
export { useIsShown } from './screenContext';
export { isOnTop, pop, popTo, popToRoot, push } from './stacks';

/** Goes back from wherever the screen is shown: each step finds nothing to do unless it is the right one. */
export function leave(componentId: string): void {
  dismissOverlay(componentId);
  pop(componentId);
  void dismissModal(componentId);
}

/** An id that is shown several times means its uppermost showing. */
export function mergeOptions(componentId: string, options: ScreenOptions): void {
  void enqueueCommand(() => {
    const screens = [
      ...overlays.get().map(({ showing }) => showing),
      ...currentStacks().flatMap(({ screens }) => [...screens].reverse()),
    ];
    const showing = screens.find((one) => isNamed(one, componentId));
    if (showing) mergeInto(showing, options);
  });
}
