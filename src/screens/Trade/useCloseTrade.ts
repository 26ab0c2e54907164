import { useEffect, useRef } from 'react';
import { dismissModal, useIsShown } from '@/navigation/navigator';

/**
 * Returns a function that closes a trade's screen, unless the user has opened another screen above it, such as the
 * chat.
 */
export function useCloseTrade(componentId: string): () => void {
  const isShown = useIsShown();
  const isOnTop = useRef(isShown);
  useEffect(() => {
    isOnTop.current = isShown;
  }, [isShown]);
  return () => {
    if (isOnTop.current) void dismissModal(componentId);
  };
}
