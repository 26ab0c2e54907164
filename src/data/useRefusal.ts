import { useEffect } from 'react';
import { refusalOf } from './fetchData';
import { userItemsChanged } from './userItems';

/**
 * Returns why the service refuses to load what a screen shows: for example, someone else has bought the item. The
 * screen below may still list it, so closing this screen refetches all items.
 */
export function useRefusal(error: string | null): string | undefined {
  const refusal = refusalOf(error);
  useEffect(() => (refusal ? userItemsChanged : undefined), [refusal]);
  return refusal;
}
