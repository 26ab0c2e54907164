import { useEffect, useRef } from 'react';

/**
 * Tells whether the screen is still there. When a deal's answer comes after a link has led elsewhere, it must not
 * close what the link has opened.
 */
export function useIsHere(): () => boolean {
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return () => isHere.current;
}
