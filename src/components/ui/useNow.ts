import { useState } from 'react';
import { useRunAt } from './useRunAt';

/**
 * Returns the time, and updates it after each of these moments. Use it to decide whether something has started or
 * ended: React Compiler would memoize `Date.now()`.
 */
export function useNow(moments: Parameters<typeof useRunAt>[0]): number {
  const key = moments.join();
  const [current, setCurrent] = useState(() => ({ key, now: Date.now() }));
  const update = () => setCurrent({ key, now: Date.now() });
  if (current.key !== key) update();
  useRunAt(moments, update);
  return current.now;
}
