import { useEffect, useRef, useState } from 'react';
import { useTimeout } from '@/components/ui/useTimeout';
import { prepareStart, prepareTabs, showWelcome, startApp } from '@/core/roots';
import { resumeApp } from '@/core/session/resumeApp';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { isTokenExpired } from '@/network/tokenExpiry';
import { useHasTexts } from '@/translations/useHasTexts';

/** How long to wait for the Home tab's data and the translations, in milliseconds. Then the app opens anyway. */
const HOME_TIMEOUT = 10_000;

/**
 * Opens the app, or the welcome screen if no one is signed in. Waits for `isReady`, for the stored session and, at most
 * for `HOME_TIMEOUT`, for the Home tab's data and the translations.
 */
export function useLeaveSplash({ componentId, isReady }: { componentId: string; isReady: boolean }): void {
  const dispatch = useAppDispatch();
  const { user, jwt, tokenExpires, resumed } = useAppSelector(({ auth }) => auth);
  const categoryId = useCategoryId();
  // Wait for the translations, or screens that are rendered in advance would keep some English texts.
  const hasTexts = useHasTexts();
  const isHomeLoaded = useAppSelector(({ screens }) => screens.home.Home.loading === 0) && hasTexts;
  const [hasTimedOut, setHasTimedOut] = useState(false);
  const hasLeft = useRef(false);

  useEffect(() => {
    if (resumed) prepareStart(jwt ? user : undefined);
  }, [resumed, jwt, user]);

  useEffect(() => {
    if (resumed && hasTexts && jwt && user) prepareTabs(user, categoryId);
  }, [resumed, hasTexts, jwt, user, categoryId]);

  useTimeout(resumed, () => setHasTimedOut(true), HOME_TIMEOUT);

  useEffect(() => {
    if (hasLeft.current || !isReady || !resumed || !(isHomeLoaded || hasTimedOut)) return;
    if (isTokenExpired(tokenExpires)) {
      dispatch(resumeApp());
      return;
    }
    hasLeft.current = true;
    if (jwt && user) startApp(user, { componentId, categoryId, splashScreen: false });
    else showWelcome();
  }, [
    isReady,
    resumed,
    isHomeLoaded,
    hasTimedOut,
    tokenExpires,
    jwt,
    user,
    categoryId,
    componentId,
    dispatch,
  ]);
}
