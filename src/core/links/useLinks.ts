import { useEffect } from 'react';
import { useAppDispatch } from '@/core/store';
import { initialUrl, onUrl } from '@/platform/links';
import { logError } from '@/platform/log';
import { openDeeplink } from './middleware';

/** Follows the link that opened the app, once, and every one that is opened while it runs. */
export function useLinks(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const stop = onUrl((url) => dispatch(openDeeplink({ url })));
    initialUrl()
      .then((url) => url && dispatch(openDeeplink({ url })))
      .catch((error) => logError('An error occurred', error));
    return stop;
  }, [dispatch]);
}
