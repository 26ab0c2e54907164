import { getSettings } from '@/core/app/operations';
import { SET_CATEGORY, SET_SEASON } from '@/core/app/slice';
import { fromScreens } from '@/core/fromScreens';
import { mustConfirmEmail } from '@/core/roots';
import { jwtQuery } from '@/data/jwt';
import { queryClient } from '@/data/queryClient';
import { RefreshRefused } from '@/network/ApiError';
import { isTokenExpired } from '@/network/tokenExpiry';
import type { Thunk } from '@/network/types';
import { logInfo } from '@/platform/log';
import { i18n, retryFailedLanguages } from '@/translations/i18n';
import { endSession, stopPushMessages } from './operations';
import { renewSession } from './renewSession';
import { AWAIT_CONNECTION, resume, type Session } from './slice';
import { readStored, sessionMark, writeStored } from './storedSession';

/** Milliseconds between attempts to reach the service. */
const RETRY_PAUSE = 3000;

const isComplete = (session: Partial<Session>): session is Session =>
  Boolean(session.jwt && session.refreshToken && session.user);

let runs = 0;

/** Restores the stored session, if there is one. The splash screen waits for `auth.resumed`. */
export const resumeApp = (): Thunk => async (dispatch, getState) => {
  const run = ++runs;
  const { endedSessions } = getState().auth;
  const isObsolete = () => run !== runs || getState().auth.endedSessions !== endedSessions;

  /** Retries until the service responds: only a refusal ends the session. Returns whether startup should continue. */
  const renew = async (): Promise<boolean> => {
    while (!isObsolete()) {
      try {
        const jwt = await renewSession({ dispatch, getState });
        return jwt !== undefined && !isObsolete();
      } catch (error) {
        if (error instanceof RefreshRefused) {
          dispatch(endSession());
          return false;
        }
        logInfo('The service cannot be reached', error);
        if (!isObsolete()) dispatch(AWAIT_CONNECTION());
        await new Promise((resolve) => setTimeout(resolve, RETRY_PAUSE));
      }
    }
    return false;
  };

  retryFailedLanguages();
  const { session: stored, language, category, season } = await readStored();
  if (isObsolete()) return;
  if (language) i18n.changeLanguage(language);

  let session = stored;
  if (isComplete(stored) && isTokenExpired(stored.tokenExpires)) {
    if (!(await renew())) return;
    const { jwt, tokenExpires } = getState().auth;
    session = { ...stored, jwt, tokenExpires };
  }

  dispatch(SET_CATEGORY(category));
  if (season) dispatch(SET_SEASON(season));
  if (!isComplete(session)) {
    dispatch(resume({}));
    stopPushMessages();
    return;
  }
  const { jwt, refreshToken, tokenExpires, user } = session;
  dispatch(resume({ jwt, refreshToken, tokenExpires, user }));
  // Older versions of the app didn't save this mark when the user signed in.
  writeStored({ 'new:user:session': sessionMark(user, refreshToken) });
  // Request the token first: queries wait for it.
  void queryClient.prefetchQuery(jwtQuery);
  dispatch(getSettings());
  if (!mustConfirmEmail(user)) dispatch(fromScreens.preloadHomeData({ jwt }));
};
