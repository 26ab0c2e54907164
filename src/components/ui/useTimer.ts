import { useEffect, useState } from 'react';
import { useIsShown, useMayBeVisible } from '@/navigation/navigator';
import { SECOND } from '@/platform/time';

type Listener = (now: Date) => void;

const listeners = new Set<Listener>();
let timer: ReturnType<typeof setInterval> | undefined;

/** All components that call `useTimer` share one timer, so that React renders them together. */
function listenToTimer(listener: Listener): () => void {
  listeners.add(listener);
  timer ??= setInterval(() => {
    const now = new Date();
    for (const tell of listeners) tell(now);
  }, SECOND);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
}

/**
 * Returns the current time, and renders the component again every second while its screen may be visible. So call it in
 * a component that contains little more than the countdown.
 */
export function useTimer(): Date {
  const [now, setNow] = useState(() => new Date());
  const isRunning = useMayBeVisible();
  useEffect(() => (isRunning ? listenToTimer(setNow) : undefined), [isRunning]);

  // Update the time before the screen appears, or it would show the time at which it was hidden.
  const isShown = useIsShown();
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown !== wasShown) {
    setWasShown(isShown);
    setNow(new Date());
  }
  return now;
}
