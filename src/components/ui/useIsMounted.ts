import { useEffect, useRef } from 'react';

/**
 * Returns a function that says whether the component is still mounted. Call it when a response arrives: the user may
 * have left the screen in the meantime.
 */
export function useIsMounted(): () => boolean {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => isMounted.current;
}
