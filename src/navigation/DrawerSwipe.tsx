import type { ReactNode } from 'react';

export interface DrawerSwipeProps {
  /** False where a swipe from the edge leads back instead. */
  isEnabled: boolean;
  children: ReactNode;
}

/** Around the side menu's layout, which on phones follows the finger by itself. */
export function DrawerSwipe({ children }: DrawerSwipeProps) {
  return children;
}
