import { type ReactNode, useState } from 'react';
import { FullWindowOverlay } from 'react-native-screens';
import { useValue } from './emitter';
import { modalsBegun, modalsRisen } from './modals';

interface Props {
  passTouches: boolean;
  lastQuestion: string | undefined;
  children: ReactNode;
}

/**
 * Where an overlay hangs: in the window itself, beside the modals. The latest lies on top, so an overlay that
 * opens while a modal rises waits for it, and a notice is mounted anew when a modal or a question has come after it.
 * One that blocks touches never is: somebody is busy in it.
 *
 * Nothing inside may have an `exiting` or `layout` animation: iOS would keep the closed overlay's place in the
 * window, and with it the touches.
 */
export function OverlayHost({ passTouches, lastQuestion, children }: Props) {
  const risen = useValue(modalsRisen);
  const isRising = useValue(modalsBegun) > risen;
  const [isOpen, setIsOpen] = useState(!isRising);
  if (!isOpen && !isRising) setIsOpen(true);
  // A question that is closed changes nothing.
  const [beneath, setBeneath] = useState(lastQuestion);
  if (lastQuestion !== undefined && lastQuestion !== beneath) setBeneath(lastQuestion);
  return (
    isOpen && (
      // A screen reader must be able to leave a notice.
      <FullWindowOverlay
        key={passTouches ? `${risen} ${beneath}` : undefined}
        unstable_accessibilityContainerViewIsModal={!passTouches}
      >
        {children}
      </FullWindowOverlay>
    )
  );
}
