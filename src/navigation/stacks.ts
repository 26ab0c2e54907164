import { StackActions } from '@react-navigation/native';
import { dispatch, enqueueCommand } from './container';
import { countAbove, findStack, findStackWith, topScreen } from './find';
import { screenParams } from './layout';
import { loadAhead } from './registry';
import { isNamed } from './screenInstances';
import type { ShownStack } from './shown';
import type { ScreenLayout } from './types';

/** Whether the screen is on top, not counting overlays: the user may have moved on while a request was running. */
export const isOnTop = (componentId: string): boolean => {
  const uppermost = topScreen();
  return uppermost !== undefined && isNamed(uppermost, componentId);
};

/**
 * `from`: any screen of the stack, or the stack's id. Set `ifOnTop` when opening a screen after a delay: it then opens
 * only if the user is still on the `from` screen.
 */
export function push(from: string, screen: ScreenLayout, { ifOnTop = false } = {}): void {
  // If `from` is on top now, it must still be on top when the screen opens. So of two taps at almost the same time,
  // only the first one opens a screen.
  const mustBeOnTop = ifOnTop || isOnTop(from);
  void enqueueCommand(async () => {
    await loadAhead(screen.name);
    if (mustBeOnTop && !isOnTop(from)) return;
    const stack = findStack(from);
    if (!stack) {
      // `from` may have been closed in the meantime. The warning helps to find wrong ids during development.
      if (__DEV__) console.warn(`"${screen.name}" isn't opened: "${from}" isn't shown`);
      return;
    }
    await dispatch({ ...StackActions.push('screen', screenParams(screen)), target: stack.key });
  });
}

/** Takes screens off a stack, but never its first. */
async function takeOff(stack: ShownStack | undefined, count: number): Promise<void> {
  const taken = stack ? Math.min(count, stack.screens.length - 1) : 0;
  if (taken > 0) await dispatch({ ...StackActions.pop(taken), target: stack?.key });
}

/** Takes the screen with this component id, and all above it, off its stack. */
export function pop(componentId: string): void {
  void enqueueCommand(() => {
    const stack = findStackWith(componentId);
    return takeOff(stack, countAbove(stack, componentId) + 1);
  });
}

export function popTo(componentId: string): void {
  void enqueueCommand(() => {
    const stack = findStackWith(componentId);
    return takeOff(stack, countAbove(stack, componentId));
  });
}

/** `from`: a screen of the stack, or the stack's own id. */
export function popToRoot(from: string): void {
  void enqueueCommand(() => takeOff(findStack(from), Number.POSITIVE_INFINITY));
}
