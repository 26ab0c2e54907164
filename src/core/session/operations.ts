import { resetToSplash, showWelcome } from '@/core/roots';
import { noopAction } from '@/core/slices/helpers';
import { queryClient } from '@/data/queryClient';
import { userInfoKey } from '@/data/queryHooks';
import type { Funds, OwnUser } from '@/data/records';
import { clearRoot } from '@/navigation/navigator';
import { apiRequest } from '@/network/apiRequest';
import { expiryOfNewToken } from '@/network/tokenExpiry';
import type { ApiRequestPayload, AppAction, Dispatch, Thunk } from '@/network/types';
import { showAlert } from '@/platform/alert';
import { crashReports } from '@/platform/crashReports';
import { liveSocket } from '@/platform/liveSocket';
import { logError, logInfo } from '@/platform/log';
import { pushRegistration, unregisterFromPush } from '@/platform/push';
import { storage } from '@/platform/storage';
import { i18n, phoneLanguage } from '@/translations/i18n';
import { t } from '@/translations/t';
import { renewSession } from './renewSession';
import { LOGOUT, login, SET_USER, type Session, setUserFunds } from './slice';
import { sessionMark, writeStored } from './storedSession';

/** Signs the user in, and saves the session for the next start of the app. */
export function saveLoginJWT(session: Session): AppAction {
  const tokenExpires = expiryOfNewToken(session.tokenExpires);
  writeStored({
    'new:user:session': sessionMark(session.user, session.refreshToken),
    'new:user': JSON.stringify(session.user),
    'new:jwt:token': session.jwt,
    'new:jwt:refresh': session.refreshToken,
    'new:jwt:expires': tokenExpires,
  });
  return login({ ...session, tokenExpires });
}

export function setAuthUser({ user }: { user?: OwnUser }): AppAction {
  if (!user?.id) return noopAction('no user');
  crashReports.setUser({
    id: String(user.id),
    email: String(user.email ?? ''),
    username: String(user.username),
  });
  writeStored({ 'new:user': JSON.stringify(user) });
  queryClient.setQueriesData({ queryKey: userInfoKey() }, user);
  return SET_USER({ user });
}

/**
 * Drops responses that arrive out of order, so that an old one can't overwrite newer data. Call the returned function
 * for each request, to create its `onSuccess`.
 */
function inOrder<Data>(take: (data: Data) => AppAction) {
  let asked = 0;
  let taken = 0;
  return () => {
    asked += 1;
    const place = asked;
    return (data: Data): AppAction | undefined => {
      if (place < taken) return undefined;
      taken = place;
      return take(data);
    };
  };
}

const takeUser = inOrder((user: OwnUser) => setAuthUser({ user }));

export const refreshUser = (): AppAction => apiRequest({ url: 'user/info', onSuccess: takeUser() });

const takeFunds = inOrder((funds: Funds) => setUserFunds(funds));

export const fetchUserFunds = (callbacks: Pick<ApiRequestPayload, 'onNoResponse'> = {}): AppAction =>
  apiRequest({ url: 'user/funds', onSuccess: takeFunds(), ...callbacks });

/** Renews the token after a change that is part of it, such as another language. Refetches all active queries. */
export const fetchFreshJWT =
  (done?: () => void): Thunk =>
  async (dispatch, getState) => {
    try {
      if (await renewSession({ dispatch, getState }, { afterChange: true })) done?.();
    } catch (error) {
      logError('The session was not renewed', error);
    }
  };

/** Renews the token in case another phone has changed the account. Refetches nothing. */
export const keepTokenFresh = (): Thunk => (dispatch, getState) =>
  renewSession({ dispatch, getState }, { keepsQueries: true }).catch((error) =>
    logError('The session was not renewed', error),
  );

/**
 * Without this, the phone would keep getting the last user's push notifications. Android can't unregister without a
 * connection, so the next start or sign-in tries again.
 */
export function stopPushMessages(): void {
  unregisterFromPush().catch((error) => logInfo('The phone may go on receiving messages', error));
}

let ending: Promise<void> | undefined;

async function clearSession(dispatch: Dispatch): Promise<void> {
  // Screens that are still mounted would refetch their data, without a session.
  await clearRoot();
  liveSocket.close();
  // A push token that arrives later would be registered for the next user.
  pushRegistration.close();
  stopPushMessages();
  crashReports.setUser(null);
  queryClient.clear();
  const cleared = storage.clear();
  // Don't wait for the storage: from here on, late responses for this session are dropped instead of stored.
  dispatch(LOGOUT());
  await Promise.all([cleared, i18n.changeLanguage(phoneLanguage())]);
}

/** Ends the session once, even if several requests find at the same time that it is no longer valid. */
const endThen =
  (showNext: () => void): Thunk =>
  (dispatch) => {
    ending ??= clearSession(dispatch)
      .then(showNext)
      .finally(() => {
        ending = undefined;
      });
    return ending;
  };

export const logout = () => endThen(showWelcome);

/** Signs out and restarts. For when the service no longer accepts the session. */
export const endSession = () => endThen(resetToSplash);

let refusalShown = false;

export const refuseSession =
  (message: string): Thunk =>
  (dispatch, getState) => {
    if (refusalShown) return;
    refusalShown = true;
    const { endedSessions } = getState().auth;
    const signOut = () => {
      refusalShown = false;
      // Don't sign out twice: another refused request may have ended the session while the alert was open.
      if (getState().auth.endedSessions === endedSessions) dispatch(logout());
    };
    showAlert({
      title: message,
      message: '',
      buttons: [{ text: t('button_ok', 'OK'), onPress: signOut }],
      cancelable: false,
    });
  };
