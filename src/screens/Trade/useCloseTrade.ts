import { useEffect, useRef } from 'react';
import { dismissModal, useIsShown } from '@/navigation/navigator';

/** Closes a trade that has been answered, unless the user has gone on meanwhile: to its chat, or to a card. */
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
