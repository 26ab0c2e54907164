import { useEffect } from 'react';
import { useAppDispatch } from '@/core/store';
import { initialUrl, setLinkListener } from '@/platform/links';
import { logError } from '@/platform/log';
import { openDeeplink } from './middleware';

export function useLinks(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const stop = setLinkListener((url) => dispatch(openDeeplink({ url })));
    initialUrl()
      .then((url) => url && dispatch(openDeeplink({ url })))
      .catch((error) => logError('An error occurred', error));
    return stop;
  }, [dispatch]);
}
