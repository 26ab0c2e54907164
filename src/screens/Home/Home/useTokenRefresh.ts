import { useEffect } from 'react';
import { fetchFreshJWT } from '@/core/session/operations';
import { useAppDispatch } from '@/core/store';
import { onReturnToFront } from '@/platform/front';

/** Renews the session whenever the app comes back to the front. */
export function useTokenRefresh(): void {
  const dispatch = useAppDispatch();
  useEffect(() => onReturnToFront(() => dispatch(fetchFreshJWT())), [dispatch]);
}
