import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';
import { modalsShown } from './overlays';
import { useValue } from './signal';

interface Props {
  passTouches: boolean;
  children: ReactNode;
}

/**
 * Where an overlay hangs: in the window itself, beside the modals. The latest lies on top, so an overlay is
 * mounted anew when a modal has come after it. Nothing inside may have an `exiting` or `layout` animation:
 * iOS would keep the closed overlay's place in the window, and with it the touches.
 */
export function OverlayHost({ passTouches, children }: Props) {
  const modals = useValue(modalsShown);
  return (
    // A screen reader must be able to leave a notice.
    <FullWindowOverlay key={modals} unstable_accessibilityContainerViewIsModal={!passTouches}>
      {children}
    </FullWindowOverlay>
  );
}
