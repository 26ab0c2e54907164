import { useState } from 'react';
import { useRunAt } from './useRunAt';

/**
 * Returns the time, and updates it when one of these moments passes. Use it to decide whether something has started or
 * ended. `Date.now()` doesn't work for that, because React Compiler memoizes its result.
 */
export function useNow(moments: Parameters<typeof useRunAt>[0]): number {
  const key = moments.join();
  const [current, setCurrent] = useState(() => ({ key, now: Date.now() }));
  const update = () => setCurrent({ key, now: Date.now() });
  if (current.key !== key) update();
  useRunAt(moments, update);
  return current.now;
}
