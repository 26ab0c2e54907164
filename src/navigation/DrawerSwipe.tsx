import type { ReactNode } from 'react';

export interface DrawerSwipeProps {
  /** False while a pushed screen or a modal is open. */
  isEnabled: boolean;
  children: ReactNode;
}

/** On phones, the side menu handles swipes by itself. */
export function DrawerSwipe({ children }: DrawerSwipeProps) {
  return children;
}
