import type { ReactNode } from 'react';

interface Props {
  passTouches: boolean;
  children: ReactNode;
}

/** Where an overlay hangs. Elsewhere than on iPhones it is enough to be drawn after the rest. */
export function OverlayHost({ children }: Props) {
  return children;
}
