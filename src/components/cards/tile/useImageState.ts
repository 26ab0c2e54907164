import { useState } from 'react';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';

/** URLs of images that have been shown. They are usually still cached, and then appear immediately. */
const shownUrls = new Set<string>();

export const hasBeenShown = (url: string | undefined): boolean => url !== undefined && shownUrls.has(url);

/**
 * Tracks whether an image has loaded or failed. Set `rerendersOnLoad` only if something is shown on top of the loaded
 * image: extra renders slow down scrolling.
 */
export function useImageState(url: string | undefined, rerendersOnLoad: boolean) {
  const [result, setResult] = useState<{ url?: string; isFailure: boolean }>();
  // Lists reuse views for other cards. Forget the result of the previous card's image.
  if (result && result.url !== url) setResult(undefined);

  const hasFailed = !url || result?.isFailure === true;
  useRetryOnRecovery(hasFailed, () => setResult(undefined));
  const hasLoaded = !hasFailed && (result !== undefined || hasBeenShown(url));
  return {
    hasLoaded,
    hasFailed,
    onLoad: () => {
      if (url) shownUrls.add(url);
      if (rerendersOnLoad && !hasLoaded) setResult({ url, isFailure: false });
    },
    onError: () => setResult({ url, isFailure: true }),
  };
}
