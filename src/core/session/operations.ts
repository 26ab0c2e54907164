import { resetToSplash, showWelcome } from '@/core/roots';
import { noopAction } from '@/core/slices/helpers';
import { queryClient } from '@/data/queryClient';
import { userInfoKey } from '@/data/queryHooks';
import type { Funds, OwnUser } from '@/data/records';
import { clearRoot } from '@/navigation/navigator';
import { apiClient, type RefreshedToken } from '@/network/ApiClient';
import { apiRequest } from '@/network/apiRequest';
import { expiryOnArrival } from '@/network/tokenExpiry';
import type { ApiRequestPayload, AppAction, Dispatch, Thunk } from '@/network/types';
import { showAlert } from '@/platform/alert';
import { crashReports } from '@/platform/crashReports';
import { liveSocket } from '@/platform/liveSocket';
import { logError, logInfo } from '@/platform/log';
import { abandonPushPermissions, pushRegistration } from '@/platform/push';
import { storage } from '@/platform/storage';
import { i18n, phoneLanguage } from '@/translations/i18n';
import { t } from '@/translations/t';
import { LOGOUT, login, REFRESH_JWT, resume, SET_USER, type Session, setUserFunds } from './slice';
import { writeStored } from './storedSession';

/** Keeps a new session for the next start as well. */
export function saveLoginJWT(session: Session): AppAction {
  const tokenExpires = expiryOnArrival(session.tokenExpires);
  writeStored({
    'new:user': JSON.stringify(session.user),
    'new:jwt:token': session.jwt,
    'new:jwt:refresh': session.refreshToken,
    'new:jwt:expires': tokenExpires,
  });
  return login({ ...session, tokenExpires });
}

export function refreshJWT(token: RefreshedToken): AppAction {
  writeStored({ 'new:jwt:token': token.jwt, 'new:jwt:expires': token.tokenExpires });
  return REFRESH_JWT(token);
}

/** An answer that tells of nobody leaves the user as they are. */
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
 * Answers may overtake each other: one that was asked for before the last one taken tells of an earlier state, and is
 * dropped. What this gives makes the `onSuccess` of each request.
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

/** Reads the signed-in user again, after a change that the service made: for the session and `useUserInfo`. */
export const refreshUser = (): AppAction => apiRequest({ url: 'user/info', onSuccess: takeUser() });

const takeFunds = inOrder((funds: Funds) => setUserFunds(funds));

export const fetchUserFunds = (callbacks: Pick<ApiRequestPayload, 'onNoResponse'> = {}): AppAction =>
  apiRequest({ url: 'user/funds', onSuccess: takeFunds(), ...callbacks });

/** Renews the token of the running session, after a change that the old one doesn't know of. */
export const fetchFreshJWT =
  (done?: () => void): Thunk =>
  async (dispatch, getState) => {
    const { refreshToken, endedSessions } = getState().auth;
    try {
      const { jwt, tokenExpires } = await apiClient.refreshJWT({ refreshToken });
      const { auth } = getState();
      if (auth.endedSessions !== endedSessions) return;
      dispatch(resume({ jwt, tokenExpires, refreshToken, user: auth.user }));
      done?.();
    } catch (error) {
      logError('The session was not renewed', error);
    }
  };

/**
 * While nobody is signed in, the phone gets no messages: they would be the last user's. Nobody waits for it. Without
 * a connection Android can't give its registration back, so the next start or sign-in tries again.
 */
export function stopPushMessages(): void {
  abandonPushPermissions().catch((error) => logInfo('The phone may go on receiving messages', error));
}

let ending: Promise<void> | undefined;

/** Everything of the session goes before the next root begins to ask for anything. */
async function clearSession(dispatch: Dispatch): Promise<void> {
  // Screens that are still there would ask for their data again, without a session.
  await clearRoot();
  liveSocket.close();
  // A token that the phone reports later would be registered for the next user.
  pushRegistration.close();
  stopPushMessages();
  crashReports.setUser(null);
  queryClient.clear();
  const cleared = storage.clear();
  // At once: an answer that still comes for the session is dropped from now on, and no longer stored.
  dispatch(LOGOUT());
  await Promise.all([cleared, i18n.changeLanguage(phoneLanguage())]);
}

/** Several requests may find the session ended at the same time: it ends once. */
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

/** The service no longer takes the session: signs out and starts again. */
export const endSession = () => endThen(resetToSplash);

let refusalShown = false;

/** The token could not be renewed: says why, once, and signs out when the user has read it. */
export const refuseSession =
  (message: string): Thunk =>
  (dispatch, getState) => {
    if (refusalShown) return;
    refusalShown = true;
    const { endedSessions } = getState().auth;
    const signOut = () => {
      refusalShown = false;
      // The cached road, refused too, may have ended the session beneath the alert.
      if (getState().auth.endedSessions === endedSessions) dispatch(logout());
    };
    showAlert({
      title: message,
      message: '',
      buttons: [{ text: t('button_ok', 'OK'), onPress: signOut }],
      cancelable: false,
    });
  };
