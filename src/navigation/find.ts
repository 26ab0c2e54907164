import { currentState } from './container';
import { isNamed } from './screenInstances';
import { type ShownStack, type ShownTabs, shownStacks, shownTabs } from './shown';

/* How commands find what they name. */

export const currentStacks = (): ShownStack[] => {
  const top = currentState();
  return top ? shownStacks(top) : [];
};

/** The screen on top, beneath overlays. */
export const uppermostScreen = () => currentStacks()[0]?.screens.at(-1);

export const currentTabs = (): ShownTabs | undefined => {
  const top = currentState();
  return top && shownTabs(top);
};

/** The stack that holds this component. */
export const findHolder = (componentId: string): ShownStack | undefined =>
  currentStacks().find(({ screens }) => screens.some((showing) => isNamed(showing, componentId)));

/** Whether the screen is still there: what ends after a while may find it left. */
export const isOpen = (componentId: string): boolean => findHolder(componentId) !== undefined;

/** `from`: a screen of the stack, the stack's own id, or the tabs' id for the selected tab's stack. */
export const findStack = (from: string): ShownStack | undefined => {
  const tabs = currentTabs();
  const stackId = tabs?.id === from ? tabs.selected : from;
  return findHolder(from) ?? currentStacks().find(({ id }) => id === stackId);
};

/** How many screens lie above the one with this component id. */
export const countAbove = (stack: ShownStack | undefined, componentId: string): number =>
  stack ? stack.screens.length - 1 - stack.screens.findLastIndex((one) => isNamed(one, componentId)) : 0;
