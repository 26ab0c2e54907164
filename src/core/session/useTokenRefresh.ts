import { useEffect } from 'react';
import { useAppDispatch } from '@/core/store';
import { onForeground } from '@/platform/foreground';
import { keepTokenFresh } from './operations';

/** Renews the session's token whenever the app returns to the foreground. */
export function useTokenRefresh(): void {
  const dispatch = useAppDispatch();
  useEffect(() => onForeground(() => dispatch(keepTokenFresh())), [dispatch]);
}
