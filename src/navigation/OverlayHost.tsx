import type { ReactNode } from 'react';

interface Props {
  passTouches: boolean;
  /** Which overlay that blocks touches has come last, if any is open. */
  lastQuestion: string | undefined;
  children: ReactNode;
}

/** Where an overlay hangs. Elsewhere than on iPhones it is enough to be drawn after the rest. */
export function OverlayHost({ children }: Props) {
  return children;
}
