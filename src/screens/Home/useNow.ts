import { useEffect, useState } from 'react';

/** The present in milliseconds, new every second. Keep it to the component whose countdown needs it. */
export function useNow(): number {
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return now;
}
