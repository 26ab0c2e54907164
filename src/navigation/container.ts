import {
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { createEmitter, createValue } from './emitter';

export const container = createNavigationContainerRef<ParamListBase>();

/** Whether React Navigation is mounted and accepts actions. */
export const isLaunched = createValue(false);

export const stateRendered = createEmitter<void>();

export const currentState = (): NavigationState | undefined =>
  isLaunched.get() ? container.getRootState() : undefined;

export const next = (signal: { listen: (listener: () => void) => () => void }) =>
  new Promise<void>((resolve) => {
    const stop = signal.listen(() => {
      stop();
      resolve();
    });
  });

let last: Promise<unknown> = Promise.resolve();

/**
 * Runs navigation commands one at a time. A new root or modal has no stack until React has rendered it, so in
 * `setRoot(…); push(…)`, the push must wait.
 */
export function enqueueCommand<Result>(command: () => Result | Promise<Result>): Promise<Result> {
  const done = last.then(async () => {
    while (!isLaunched.get()) await next(isLaunched);
    return command();
  });
  last = done.catch(() => undefined);
  return done;
}

/** Resolves once the change has been rendered, or immediately if there is none. */
export async function dispatch(action: NavigationAction): Promise<void> {
  const before = currentState();
  container.dispatch(action);
  if (currentState() !== before) await next(stateRendered);
}

/** Dispatches an action to the top stack, which holds the root and the modals. */
export const dispatchToTop = (action: NavigationAction) =>
  dispatch({ ...action, target: currentState()?.key });
