import {
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { createEmitter, createValue } from './emitter';

export const container = createNavigationContainerRef<ParamListBase>();

/** True while the container is mounted and takes commands. */
export const isLaunched = createValue(false);

/** Told each time React has drawn a new navigation state. */
export const stateRendered = createEmitter<void>();

export const currentState = (): NavigationState | undefined =>
  isLaunched.get() ? container.getRootState() : undefined;

/** Resolves when the signal is told the next time. */
export const next = (signal: { listen: (listener: () => void) => () => void }) =>
  new Promise<void>((resolve) => {
    const stop = signal.listen(() => {
      stop();
      resolve();
    });
  });

let last: Promise<unknown> = Promise.resolve();

/**
 * Runs commands one after the other. A new root or modal has no stack of its own until React has drawn
 * it, so `setRoot(…); push(…)` in one tick works only if the second waits for the first.
 */
export function enqueueCommand<Result>(command: () => Result | Promise<Result>): Promise<Result> {
  const done = last.then(async () => {
    while (!isLaunched.get()) await next(isLaunched);
    return command();
  });
  last = done.catch(() => undefined);
  return done;
}

/** Resolves when what the action changed is drawn; at once when it changed nothing. */
export async function dispatch(action: NavigationAction): Promise<void> {
  const before = currentState();
  container.dispatch(action);
  if (currentState() !== before) await next(stateRendered);
}

/** For the stack that holds the root and the modals above it. */
export const dispatchToTop = (action: NavigationAction) =>
  dispatch({ ...action, target: currentState()?.key });
