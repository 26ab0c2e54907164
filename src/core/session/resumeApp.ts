import { getSettings } from '@/core/app/operations';
import { SET_CATEGORY, SET_SEASON } from '@/core/app/slice';
import { fromScreens } from '@/core/fromScreens';
import { mustConfirmEmail } from '@/core/roots';
import { jwtQuery, renewFirst } from '@/data/jwt';
import { queryClient } from '@/data/queryClient';
import { apiClient, type RefreshedToken } from '@/network/ApiClient';
import { RefreshRefused } from '@/network/ApiError';
import { isPast } from '@/network/tokenExpiry';
import type { Thunk } from '@/network/types';
import { logInfo } from '@/platform/log';
import { i18n, loadMissedLanguages } from '@/translations/i18n';
import { endSession, refreshJWT, stopPushMessages } from './operations';
import { AWAIT_CONNECTION, resume, type Session } from './slice';
import { readStored } from './storedSession';

/** Between two tries to reach the service. */
const RETRY_PAUSE = 3000;

const isComplete = (session: Partial<Session>): session is Session =>
  Boolean(session.jwt && session.refreshToken && session.user);

let runs = 0;

/** Restores the stored session, or finds that there is none. The splash screen waits for `auth.resumed`. */
export const resumeApp = (): Thunk => async (dispatch, getState) => {
  const run = ++runs;
  const { endedSessions } = getState().auth;
  const isOutlived = () => run !== runs || getState().auth.endedSessions !== endedSessions;

  /** No answer isn't a refusal: the session stays, and the start goes on once there is a connection. */
  const renew = async (
    refreshToken: string | undefined,
  ): Promise<RefreshedToken | 'refused' | 'outlived'> => {
    while (!isOutlived()) {
      try {
        return await apiClient.refreshJWT({ refreshToken });
      } catch (error) {
        if (error instanceof RefreshRefused) return 'refused';
        logInfo('The service cannot be reached', error);
        if (!isOutlived()) dispatch(AWAIT_CONNECTION());
        await new Promise((resolve) => setTimeout(resolve, RETRY_PAUSE));
      }
    }
    return 'outlived';
  };

  loadMissedLanguages();
  const { session: stored, language, category, season } = await readStored();
  if (isOutlived()) return;
  if (language) i18n.changeLanguage(language);

  let session = stored;
  if (isComplete(stored) && isPast(stored.tokenExpires)) {
    const renewed = await renew(stored.refreshToken);
    if (isOutlived() || renewed === 'outlived') return;
    if (renewed === 'refused') {
      dispatch(endSession());
      return;
    }
    // The cached road needn't renew it once more.
    dispatch(refreshJWT(renewed));
    queryClient.setQueryData(jwtQuery.queryKey, renewed.jwt);
    session = { ...stored, ...renewed };
  }

  dispatch(SET_CATEGORY(category));
  if (season) dispatch(SET_SEASON(season));
  if (!isComplete(session)) {
    dispatch(resume({}));
    stopPushMessages();
    return;
  }
  const { jwt, refreshToken, tokenExpires, user } = session;
  renewFirst(refreshToken);
  dispatch(resume({ jwt, refreshToken, tokenExpires, user }));
  dispatch(getSettings());
  if (!mustConfirmEmail(user)) dispatch(fromScreens.preloadHomeData({ jwt }));
};
