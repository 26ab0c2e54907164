import { useEffect } from 'react';
import { useAppDispatch } from '@/core/store';
import { onForeground } from '@/platform/foreground';
import { fetchFreshJWT } from './operations';

/** Renews the session whenever the app comes back to the front. */
export function useTokenRefresh(): void {
  const dispatch = useAppDispatch();
  useEffect(() => onForeground(() => dispatch(fetchFreshJWT())), [dispatch]);
}
