import { StackActions } from '@react-navigation/native';
import { currentState, dispatchToTop, enqueueCommand, isLaunched, next, stateRendered } from './container';
import { createValue } from './emitter';
import { currentStacks, findStack } from './find';
import { modalParams } from './layout';
import { modalTransition } from './modalTransition';
import { isBlocking, overlays } from './overlays';
import { loadAhead } from './registry';
import type { ModalLayout } from './types';

export const modalsOpened = createValue(0);
export const modalsSettled = createValue(0);

/**
 * By default, if the same screen is opened twice at once, for example by touching two tiles, only the first modal
 * opens.
 */
export function showModal({ severalAtOnce = false, ...modal }: ModalLayout): void {
  const begun = modalsOpened.get();
  void enqueueCommand(async () => {
    const seen = modal.screens.at(-1);
    if (seen) await loadAhead(seen.name);
    const [top] = currentStacks();
    const isAnother = modalsOpened.get() > begun && top?.layer && top.screens.at(-1)?.name === seen?.name;
    if (isAnother && !severalAtOnce) return;
    await dispatchToTop(StackActions.push('modal', modalParams(modal)));
    modalsOpened.set(modalsOpened.get() + 1);
    // Don't make the next command wait for the transition.
    void modalTransition().then(() => modalsSettled.set(modalsSettled.get() + 1));
  });
}

async function dismissFrom(findLayer: () => number | undefined): Promise<void> {
  // Before the navigator is mounted, no modal is open, and the command would keep the caller waiting.
  if (!isLaunched.get()) return;
  const hasDismissed = await enqueueCommand(async () => {
    const layer = findLayer();
    const count = layer ? (currentState()?.routes.length ?? 0) - layer : 0;
    if (count > 0) await dispatchToTop(StackActions.pop(count));
    return count > 0;
  });
  if (hasDismissed) await modalTransition();
}

/** Dismisses the modal that contains this screen, and all above it. Resolves when they have closed. */
export function dismissModal(componentId: string): Promise<void> {
  return dismissFrom(() => findStack(componentId)?.layer);
}

export function dismissAllModals(): Promise<void> {
  return dismissFrom(() => 1);
}

/**
 * Calls `show` as soon as no dialog or sheet is open. On iPhones, a new modal would cover the dialog; on other
 * platforms, the dialog would cover the modal.
 */
export function onceOverlaysClose(show: () => void): void {
  if (!overlays.get().some(isBlocking)) {
    show();
    return;
  }
  // Closing a dialog may open another dialog or screen. Let that happen first, and then check again.
  const isClosed = next(overlays).then(() => enqueueCommand(() => undefined));
  void isClosed.then(() => onceOverlaysClose(show));
}

const isAnythingOpen = () => (currentState()?.routes.length ?? 0) > 1 || overlays.get().some(isBlocking);

/** Resolves as soon as no modal, dialog or sheet is open, so that `setRoot` doesn't close any. */
export async function whenNothingIsOpen(): Promise<void> {
  const change = Promise.race([next(stateRendered), next(overlays)]);
  // Closing one modal may open the next, so run pending commands first.
  if (!(await enqueueCommand(isAnythingOpen))) return;
  await change;
  await whenNothingIsOpen();
}
