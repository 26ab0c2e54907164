import { currentState } from './container';
import { isNamed } from './screenInstances';
import { type ShownStack, type ShownTabs, shownStacks, shownTabs } from './shown';

export const currentStacks = (): ShownStack[] => {
  const top = currentState();
  return top ? shownStacks(top) : [];
};

/** The topmost screen, not counting overlays. */
export const topScreen = () => currentStacks()[0]?.screens.at(-1);

export const currentTabs = (): ShownTabs | undefined => {
  const top = currentState();
  return top && shownTabs(top);
};

export const findStackWith = (componentId: string): ShownStack | undefined =>
  currentStacks().find(({ screens }) => screens.some((instance) => isNamed(instance, componentId)));

/** Whether the screen is still open: the user may have left it while a request was running. */
export const isOpen = (componentId: string): boolean => findStackWith(componentId) !== undefined;

/** `from`: any screen of the stack, the stack's id, or the id of the tabs for the selected tab's stack. */
export const findStack = (from: string): ShownStack | undefined => {
  const tabs = currentTabs();
  const stackId = tabs?.id === from ? tabs.selected : from;
  return findStackWith(from) ?? currentStacks().find(({ id }) => id === stackId);
};

export const countAbove = (stack: ShownStack | undefined, componentId: string): number =>
  stack ? stack.screens.length - 1 - stack.screens.findLastIndex((one) => isNamed(one, componentId)) : 0;
