import { useEffect } from 'react';
import { AppState } from 'react-native';
import { fetchFreshJWT } from '@/core/session/operations';
import { useAppDispatch } from '@/core/store';

/** Renews the session whenever the app comes back to the front. */
export function useTokenRefresh(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && last !== 'active') dispatch(fetchFreshJWT());
      last = state;
    });
    return () => subscription.remove();
  }, [dispatch]);
}
