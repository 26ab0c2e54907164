import { type ReactNode, useState } from 'react';
import { FullWindowOverlay } from 'react-native-screens';
import { modalsBegun, modalsRisen } from './modals';
import { useValue } from './signal';

interface Props {
  passTouches: boolean;
  children: ReactNode;
}

/**
 * Where an overlay hangs: in the window itself, beside the modals. The latest lies on top, so an overlay that
 * opens while a modal rises waits for it, and a notice is mounted anew when a modal has come after it. One that
 * blocks touches never is: somebody is busy in it.
 *
 * Nothing inside may have an `exiting` or `layout` animation: iOS would keep the closed overlay's place in the
 * window, and with it the touches.
 */
export function OverlayHost({ passTouches, children }: Props) {
  const risen = useValue(modalsRisen);
  const isRising = useValue(modalsBegun) > risen;
  const [isOpen, setIsOpen] = useState(!isRising);
  if (!isOpen && !isRising) setIsOpen(true);
  return (
    isOpen && (
      // A screen reader must be able to leave a notice.
      <FullWindowOverlay
        key={passTouches ? risen : undefined}
        unstable_accessibilityContainerViewIsModal={!passTouches}
      >
        {children}
      </FullWindowOverlay>
    )
  );
}
