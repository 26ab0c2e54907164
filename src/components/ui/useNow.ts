import { useState } from 'react';
import { useRunAt } from './useRunAt';

/**
 * The time, for what begins or ends at these moments: told anew when one of them passes, and when there are others.
 * `Date.now()` in a component stays what it was as long as the data does.
 */
export function useNow(moments: Parameters<typeof useRunAt>[0]): number {
  const toldFor = moments.join();
  const [told, setTold] = useState(() => ({ toldFor, now: Date.now() }));
  const tell = () => setTold({ toldFor, now: Date.now() });
  if (told.toldFor !== toldFor) tell();
  useRunAt(moments, tell);
  return told.now;
}
