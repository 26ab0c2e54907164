import { enqueueCommand } from './container';
import { createValue, useValue } from './emitter';
import { loadAhead } from './registry';
import {
  addScreenInstance,
  createId,
  isNamed,
  removeScreenInstance,
  type ScreenInstance,
} from './screenInstances';
import type { OverlayLayout, ScreenLayout } from './types';

interface Overlay {
  instance: ScreenInstance;
  passTouches: boolean;
}

/** In the order in which they were opened. */
export const overlays = createValue<Overlay[]>([]);

export const isBlocking = (overlay: Overlay) => !overlay.passTouches;

/** Whether a dialog or sheet covers the screens. */
export const useIsCovered = (): boolean => useValue(overlays).some(isBlocking);

/** Whether no other dialog or sheet covers this one. */
export function useIsTopOverlay(componentId: string): boolean {
  const top = useValue(overlays).findLast(isBlocking);
  return top === undefined || isNamed(top.instance, componentId);
}

export function removeOverlays(isMeant: (overlay: Overlay) => boolean): void {
  const removed = overlays.get().filter(isMeant);
  if (!removed.length) return;
  overlays.set(overlays.get().filter((overlay) => !removed.includes(overlay)));
  for (const { instance } of removed) removeScreenInstance(instance.key);
}

const isSame = (screen: ScreenLayout, instance: ScreenInstance) =>
  screen.id ? instance.id === screen.id : instance.name === screen.name;

/** Returns the overlay's id. If it is already open, nothing happens: pressing two rows at once opens one dialog. */
export function showOverlay({ screen, passTouches = false }: OverlayLayout): string {
  const id = screen.id ?? createId();
  void enqueueCommand(async () => {
    await loadAhead(screen.name);
    if (overlays.get().some(({ instance }) => isSame(screen, instance))) return;
    overlays.set([...overlays.get(), { instance: addScreenInstance({ ...screen, id }, true), passTouches }]);
  });
  return id;
}

/** Returns whether the overlay was still open: the user may have closed it while a request was running. */
export function dismissOverlay(componentId: string): boolean {
  const find = () => overlays.get().findLast(({ instance }) => isNamed(instance, componentId));
  const isThere = find() !== undefined;
  void enqueueCommand(() => {
    const meant = find();
    removeOverlays((overlay) => overlay === meant);
  });
  return isThere;
}

export function dismissBlockingOverlays(): void {
  void enqueueCommand(() => removeOverlays(isBlocking));
}
