import { useEffect } from 'react';
import { refusalOf } from './fetchData';
import { userItemsChanged } from './userItems';

/**
 * Returns why the service refuses to load the item that a screen shows: for example, someone else has bought it. The
 * screen below still lists the item, so closing this screen refetches the user's items.
 */
export function useRefusal(error: string | null): string | undefined {
  const refusal = refusalOf(error);
  useEffect(() => (refusal ? userItemsChanged : undefined), [refusal]);
  return refusal;
}
