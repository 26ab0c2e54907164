import { useEffect, useEffectEvent, useRef } from 'react';

/** Runs the handler when the value turns true while the screen is there; a true one it finds doesn't count. */
export function useTurnsTrue(value: boolean, handler: () => void): void {
  const before = useRef(value);
  const handle = useEffectEvent(handler);
  useEffect(() => {
    if (value && !before.current) handle();
    before.current = value;
  }, [value]);
}
