import { enqueueCommand } from './container';
import { createValue, useValue } from './emitter';
import { loadAhead } from './registry';
import {
  addScreenInstance,
  freshId,
  isNamed,
  removeScreenInstance,
  type ScreenInstance,
} from './screenInstances';
import type { OverlayLayout, ScreenLayout } from './types';

interface Overlay {
  showing: ScreenInstance;
  passTouches: boolean;
}

/** The last one lies on top. */
export const overlays = createValue<Overlay[]>([]);

/** Keeps what lies beneath out of reach. */
export const isBlocking = (overlay: Overlay) => !overlay.passTouches;

/** Whether a question or sheet lies over the screens. */
export const useIsCovered = (): boolean => useValue(overlays).some(isBlocking);

export function removeOverlays(isMeant: (overlay: Overlay) => boolean): void {
  const removed = overlays.get().filter(isMeant);
  if (!removed.length) return;
  overlays.set(overlays.get().filter((overlay) => !removed.includes(overlay)));
  for (const { showing } of removed) removeScreenInstance(showing.key);
}

/** Of the same id, or of the same kind where it has none of its own. */
const isSame = (screen: ScreenLayout, showing: ScreenInstance) =>
  screen.id ? showing.id === screen.id : showing.name === screen.name;

/** Returns the overlay's component id. It is shown once at a time: two rows pressed at once ask one question. */
export function showOverlay({ screen, passTouches = false }: OverlayLayout): string {
  const id = screen.id ?? freshId();
  void enqueueCommand(async () => {
    await loadAhead(screen.name);
    if (overlays.get().some(({ showing }) => isSame(screen, showing))) return;
    overlays.set([...overlays.get(), { showing: addScreenInstance({ ...screen, id }, true), passTouches }]);
  });
  return id;
}

/** Tells whether it was still there: what ends after a while may find its question closed. */
export function dismissOverlay(componentId: string): boolean {
  const find = () => overlays.get().findLast(({ showing }) => isNamed(showing, componentId));
  const isThere = find() !== undefined;
  void enqueueCommand(() => {
    const meant = find();
    removeOverlays((overlay) => overlay === meant);
  });
  return isThere;
}

/** Dismisses the questions and sheets that keep touches from what lies beneath. Notices stay. */
export function dismissBlockingOverlays(): void {
  void enqueueCommand(() => removeOverlays(isBlocking));
}
