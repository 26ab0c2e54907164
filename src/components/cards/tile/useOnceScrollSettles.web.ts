import { useEffect, useState } from 'react';
import { hasScrollSettled, onceScrollSettles } from './onceScrollSettles';

/**
 * Returns whether to render this item yet. Items that appear while their list scrolls fast have to wait until it has
 * settled. Lists reuse views, so a new item in the same view may have to wait again.
 */
export function useOnceScrollSettles(item: object): boolean {
  const [readyItem, setReadyItem] = useState(() => (hasScrollSettled() ? item : undefined));
  const isReady = readyItem === item;
  if (!isReady && hasScrollSettled()) setReadyItem(item);
  useEffect(() => (isReady ? undefined : onceScrollSettles(() => setReadyItem(item))), [item, isReady]);
  return isReady;
}
