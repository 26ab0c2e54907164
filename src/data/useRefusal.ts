import { useEffect } from 'react';
import { refusalOf } from './fetchData';
import { userItemsChanged } from './userItems';

/**
 * Returns why the service refuses to load what a screen was opened for: for example, the user has removed it on another
 * phone, or someone else has bought it. The screen below still shows it, so closing this one refetches the user's
 * items.
 */
export function useRefusal(error: string | null): string | undefined {
  const refusal = refusalOf(error);
  useEffect(() => (refusal ? userItemsChanged : undefined), [refusal]);
  return refusal;
}
