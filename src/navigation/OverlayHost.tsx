import type { ReactNode } from 'react';

interface Props {
  passTouches: boolean;
  /** Key of the newest dialog or sheet, if any is open. */
  lastQuestion: string | undefined;
  children: ReactNode;
}

/** On Android and in browsers, an overlay only needs to be rendered last to be on top. */
export function OverlayHost({ children }: Props) {
  return children;
}
