import { useState } from 'react';
import { useWhenPassed } from './useWhenPassed';

/**
 * The time, for what begins or ends at these moments: told anew when one of them passes, and when there are others.
 * `Date.now()` in a component stays what it was as long as the data does.
 */
export function useNow(moments: Parameters<typeof useWhenPassed>[0]): number {
  const toldFor = moments.join();
  const [told, setTold] = useState(() => ({ toldFor, now: Date.now() }));
  const tell = () => setTold({ toldFor, now: Date.now() });
  if (told.toldFor !== toldFor) tell();
  useWhenPassed(moments, tell);
  return told.now;
}
