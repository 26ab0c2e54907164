import { StackActions } from '@react-navigation/native';
import { dispatch, enqueueCommand } from './container';
import { countAbove, findHolder, findStack, uppermostScreen } from './find';
import { screenParams } from './layout';
import { loadAhead } from './registry';
import { isNamed } from './screenInstances';
import type { ShownStack } from './shown';
import type { ScreenLayout } from './types';

/** Whether nothing but questions and sheets lies above the screen: what comes late may find it covered, or left. */
export const isOnTop = (componentId: string): boolean => {
  const uppermost = uppermostScreen();
  return uppermost !== undefined && isNamed(uppermost, componentId);
};

/**
 * `from`: a screen of the stack, or the stack's own id. `ifOnTop` is for what comes late: it opens only while that
 * screen is still on top, and takes nobody away from where they have gone meanwhile.
 */
export function push(from: string, screen: ScreenLayout, { ifOnTop = false } = {}): void {
  // Of two things that are touched almost at once only the first opens.
  const mustBeOnTop = ifOnTop || isOnTop(from);
  void enqueueCommand(async () => {
    await loadAhead(screen.name);
    if (mustBeOnTop && !isOnTop(from)) return;
    const stack = findStack(from);
    if (!stack) {
      // Its modal may have been closed meanwhile. A wrong id shows in development.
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
    const stack = findHolder(componentId);
    return takeOff(stack, countAbove(stack, componentId) + 1);
  });
}

/** Goes back until the screen with this component id is on top. */
export function popTo(componentId: string): void {
  void enqueueCommand(() => {
    const stack = findHolder(componentId);
    return takeOff(stack, countAbove(stack, componentId));
  });
}

/** `from`: a screen of the stack, or the stack's own id. */
export function popToRoot(from: string): void {
  void enqueueCommand(() => takeOff(findStack(from), Number.POSITIVE_INFINITY));
}
