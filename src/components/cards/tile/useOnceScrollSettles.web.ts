import { useEffect, useState } from 'react';
import { isCalm, onceScrollSettles } from './onceScrollSettles';

/**
 * Whether it is time to draw this item: at once, but for one that comes into sight while its list flies by. The list
 * hands its views on to other items, each of which is judged anew.
 */
export function useOnceScrollSettles(item: object): boolean {
  const [drawn, setDrawn] = useState(() => (isCalm() ? item : undefined));
  const isDrawn = drawn === item;
  if (!isDrawn && isCalm()) setDrawn(item);
  useEffect(() => (isDrawn ? undefined : onceScrollSettles(() => setDrawn(item))), [item, isDrawn]);
  return isDrawn;
}
