import { addShowing, forgetShowing, type Showing } from './showings';
import { createValue } from './signal';
import type { OverlayLayout } from './types';

export interface Overlay {
  showing: Showing;
  passTouches: boolean;
}

/** The last one lies on top. */
export const overlays = createValue<Overlay[]>([]);

/** Keeps what lies beneath out of reach. */
export const isBlocking = (overlay: Overlay) => !overlay.passTouches;

export function addOverlay({ screen, passTouches = false }: OverlayLayout): void {
  overlays.set([...overlays.get(), { showing: addShowing(screen, true), passTouches }]);
}

export function removeOverlays(isMeant: (overlay: Overlay) => boolean): void {
  const removed = overlays.get().filter(isMeant);
  if (!removed.length) return;
  overlays.set(overlays.get().filter((overlay) => !removed.includes(overlay)));
  for (const { showing } of removed) forgetShowing(showing.key);
}

/** How many modals have begun to rise since the start, and how many have risen. */
export const modalsBegun = createValue(0);
export const modalsRisen = createValue(0);
