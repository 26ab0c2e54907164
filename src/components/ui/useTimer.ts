import { useEffect, useState } from 'react';

/**
 * Returns the current time, and renders the component again every second. So call it in a component that contains
 * little more than the countdown.
 */
export function useTimer(): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), 1000);
    return () => clearInterval(timer);
  }, []);
  return now;
}
