import type { ReactNode } from 'react';

export interface DrawerSwipeProps {
  /** False where a swipe from the edge goes back instead. */
  isEnabled: boolean;
  children: ReactNode;
}

/** On phones, the side menu handles swipes by itself. */
export function DrawerSwipe({ children }: DrawerSwipeProps) {
  return children;
}
