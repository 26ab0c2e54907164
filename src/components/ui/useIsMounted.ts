import { useEffect, useRef } from 'react';

/** Tells, whenever it is asked, whether the calling screen is still there: an answer may come after it was left. */
export function useIsMounted(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return () => isOpen.current;
}
