import { StackActions } from '@react-navigation/native';
import { currentState, dispatchToTop, enqueueCommand, isLaunched, next, stateRendered } from './container';
import { createValue } from './emitter';
import { currentStacks, findStack } from './find';
import { modalParams } from './layout';
import { modalTransition } from './modalTransition';
import { isBlocking, overlays } from './overlays';
import { loadAhead } from './registry';
import type { ModalLayout } from './types';

/** How many modals have begun to rise since the start, and how many have risen. */
export const modalsBegun = createValue(0);
export const modalsRisen = createValue(0);

/** Of two tiles that are touched almost at once only the first opens. */
export function showModal({ severalAtOnce = false, ...modal }: ModalLayout): void {
  const begun = modalsBegun.get();
  void enqueueCommand(async () => {
    const seen = modal.screens.at(-1);
    if (seen) await loadAhead(seen.name);
    const [top] = currentStacks();
    const isAnother = modalsBegun.get() > begun && top?.layer && top.screens.at(-1)?.name === seen?.name;
    if (isAnother && !severalAtOnce) return;
    await dispatchToTop(StackActions.push('modal', modalParams(modal)));
    modalsBegun.set(modalsBegun.get() + 1);
    // The next command needn't wait for it.
    void modalTransition().then(() => modalsRisen.set(modalsRisen.get() + 1));
  });
}

/** Dismisses the modals from a layer on. Resolves when they have gone. */
async function dismissFrom(findLayer: () => number | undefined): Promise<void> {
  // With nothing on the screen there is nothing to wait for.
  if (!isLaunched.get()) return;
  const hasDismissed = await enqueueCommand(async () => {
    const layer = findLayer();
    const count = layer ? (currentState()?.routes.length ?? 0) - layer : 0;
    if (count > 0) await dispatchToTop(StackActions.pop(count));
    return count > 0;
  });
  if (hasDismissed) await modalTransition();
}

/** Dismisses the modal that holds this component, with those above it. Resolves when it has gone. */
export function dismissModal(componentId: string): Promise<void> {
  return dismissFrom(() => findStack(componentId)?.layer);
}

export function dismissAllModals(): Promise<void> {
  return dismissFrom(() => 1);
}

/**
 * Opens a modal that the user didn't ask for once no dialog or sheet is open. On iPhones it would cover the dialog, and on
 * other platforms it would be hidden behind it.
 */
export function onceOverlaysClose(show: () => void): void {
  if (!overlays.get().some(isBlocking)) {
    show();
    return;
  }
  // What else its closing brings comes first: another question, or the way to another screen.
  const isClosed = next(overlays).then(() => enqueueCommand(() => undefined));
  void isClosed.then(() => onceOverlaysClose(show));
}

const isAnythingOpen = () => (currentState()?.routes.length ?? 0) > 1 || overlays.get().some(isBlocking);

/** Resolves once no modal, question or sheet is open: for what takes all of them away. */
export async function whenNothingIsOpen(): Promise<void> {
  const change = Promise.race([next(stateRendered), next(overlays)]);
  // What is about to open comes first: one thing often closes for the next.
  if (!(await enqueueCommand(isAnythingOpen))) return;
  await change;
  await whenNothingIsOpen();
}
