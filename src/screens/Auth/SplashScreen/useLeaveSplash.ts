import { useEffect, useRef, useState } from 'react';
import { prepareStart, prepareTabs, showWelcome, startApp } from '@/core/roots';
import { resumeApp } from '@/core/session/resumeApp';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { isPast } from '@/network/tokenExpiry';
import { useHasTexts } from '@/translations/useHasTexts';

/** The Home tab's first answers are worth a wait, but not the whole start. */
const HOME_LIMIT = 10_000;

/** Leads on, once, as soon as the session is back, its token is good and the Home tab has its first data. */
export function useLeaveSplash({ componentId, isReady }: { componentId: string; isReady: boolean }): void {
  const dispatch = useAppDispatch();
  const { user, jwt, tokenExpires, resumed } = useAppSelector(({ auth }) => auth);
  const categoryId = useCategoryId();
  // What is drawn without its texts would keep some of them in English.
  const hasTexts = useHasTexts();
  const isHomeLoaded = useAppSelector(({ screens }) => screens.home.Home.loading === 0) && hasTexts;
  const [hasWaited, setHasWaited] = useState(false);
  const hasLeft = useRef(false);

  useEffect(() => {
    if (resumed) prepareStart(jwt ? user : undefined);
  }, [resumed, jwt, user]);

  useEffect(() => {
    if (resumed && hasTexts && jwt && user) prepareTabs(user, categoryId);
  }, [resumed, hasTexts, jwt, user, categoryId]);

  useEffect(() => {
    if (!resumed) return;
    const limit = setTimeout(() => setHasWaited(true), HOME_LIMIT);
    return () => clearTimeout(limit);
  }, [resumed]);

  useEffect(() => {
    if (hasLeft.current || !isReady || !resumed || !(isHomeLoaded || hasWaited)) return;
    if (isPast(tokenExpires)) {
      dispatch(resumeApp());
      return;
    }
    hasLeft.current = true;
    if (jwt && user) startApp(user, { componentId, categoryId, splashScreen: false });
    else showWelcome();
  }, [isReady, resumed, isHomeLoaded, hasWaited, tokenExpires, jwt, user, categoryId, componentId, dispatch]);
}
