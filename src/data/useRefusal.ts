import { useEffect } from 'react';
import { refusalOf } from './fetchData';
import { userItemsChanged } from './userItems';

/**
 * Why the service no longer gives what a screen was opened for, in its own words: another phone has ended it, or another
 * user. What has led there still shows it, so that is read again on the way out.
 */
export function useRefusal(error: string | null): string | undefined {
  const refusal = refusalOf(error);
  useEffect(() => (refusal ? userItemsChanged : undefined), [refusal]);
  return refusal;
}
