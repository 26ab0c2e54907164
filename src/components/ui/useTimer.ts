import { useEffect, useState } from 'react';

/** The present moment, anew every second. Keep it to the component whose countdown needs it. */
export function useTimer(): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), 1000);
    return () => clearInterval(timer);
  }, []);
  return now;
}
