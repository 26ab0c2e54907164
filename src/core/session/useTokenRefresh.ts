import { useEffect } from 'react';
import { useAppDispatch } from '@/core/store';
import { onForeground } from '@/platform/foreground';
import { keepTokenFresh } from './operations';

export function useTokenRefresh(): void {
  const dispatch = useAppDispatch();
  useEffect(() => onForeground(() => dispatch(keepTokenFresh())), [dispatch]);
}
