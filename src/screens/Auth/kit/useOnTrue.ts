import { useEffect, useEffectEvent, useRef } from 'react';

/** Runs the handler when the value turns true, but not if it is already true when the screen opens. */
export function useOnTrue(value: boolean, handler: () => void): void {
  const before = useRef(value);
  const handle = useEffectEvent(handler);
  useEffect(() => {
    if (value && !before.current) handle();
    before.current = value;
  }, [value]);
}
