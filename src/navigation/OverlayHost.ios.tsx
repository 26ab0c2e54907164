import { type ReactNode, useState } from 'react';
import { FullWindowOverlay } from 'react-native-screens';
import { useValue } from './emitter';
import { modalsOpened, modalsSettled } from './modals';

interface Props {
  passTouches: boolean;
  lastQuestion: string | undefined;
  children: ReactNode;
}

/**
 * Renders an overlay in the iOS window, where the newest modal or overlay is on top. So overlays wait for the end of a
 * modal's transition, and toasts are remounted when a modal or dialog opens. Dialogs never are: the user may be typing.
 *
 * Don't use `exiting` or `layout` animations in an overlay: iOS might keep the closed overlay in the window, where it
 * would block touches.
 */
export function OverlayHost({ passTouches, lastQuestion, children }: Props) {
  const risen = useValue(modalsSettled);
  const isRising = useValue(modalsOpened) > risen;
  const [isOpen, setIsOpen] = useState(!isRising);
  if (!isOpen && !isRising) setIsOpen(true);
  // Remount toasts when a dialog opens, to keep them above it, but not when the only open dialog closes.
  const [beneath, setBeneath] = useState(lastQuestion);
  if (lastQuestion !== undefined && lastQuestion !== beneath) setBeneath(lastQuestion);
  return (
    isOpen && (
      // Don't trap screen readers in a toast.
      <FullWindowOverlay
        key={passTouches ? `${risen} ${beneath}` : undefined}
        unstable_accessibilityContainerViewIsModal={!passTouches}
      >
        {children}
      </FullWindowOverlay>
    )
  );
}
