import { jwtQuery } from '@/data/jwt';
import { queryClient } from '@/data/queryClient';
import { apiClient, type RefreshedToken } from '@/network/ApiClient';
import type { AppAction, Dispatch, RootState } from '@/network/types';
import { storage } from '@/platform/storage';
import { REFRESH_JWT } from './slice';
import { writeStored } from './storedSession';

interface Store {
  dispatch: Dispatch;
  getState: () => RootState;
}

interface Options {
  /** Set this after a change that is part of the token, such as another language. */
  afterChange?: boolean;
  /** Queries keep their current token, which is still valid: a new one would refetch all active queries. */
  keepsQueries?: boolean;
}

let running: { refreshToken: string | null; response: Promise<RefreshedToken> } | undefined;

/** Calls for the same session share one request while it is running. */
function requestToken(refreshToken: string | null): Promise<RefreshedToken> {
  if (running && running.refreshToken === refreshToken) return running.response;
  const request = { refreshToken, response: apiClient.refreshJWT({ refreshToken }) };
  running = request;
  const finish = () => {
    if (running === request) running = undefined;
  };
  request.response.then(finish, finish);
  return request.response;
}

function refreshJWT(token: RefreshedToken): AppAction {
  writeStored({ 'new:jwt:token': token.jwt, 'new:jwt:expires': token.tokenExpires });
  return REFRESH_JWT(token);
}

/**
 * Renews the session's token in the Redux store, on the phone and for the queries. No other code may renew it.
 *
 * Resolves with the new token, or with `undefined` if the session has ended in the meantime. Rejects with
 * `RefreshRefused` if the service no longer accepts the session. After any other error it may still be valid.
 */
export async function renewSession(
  { dispatch, getState }: Store,
  { afterChange, keepsQueries }: Options = {},
): Promise<string | undefined> {
  const { endedSessions, refreshToken: known } = getState().auth;
  // At startup, the session isn't in the Redux store yet.
  const refreshToken = known ?? (await storage.getItem('new:jwt:refresh'));
  const hasEnded = () => {
    const { auth } = getState();
    // Also compare the tokens: a sign-in may replace the session without a sign-out.
    return auth.endedSessions !== endedSessions || (auth.refreshToken ?? refreshToken) !== refreshToken;
  };
  try {
    // A renewal that is already running may not include the change. Wait for it to end, and then renew the token again.
    if (afterChange) await running?.response.catch(() => undefined);
    const token = await requestToken(refreshToken);
    if (hasEnded()) return undefined;
    dispatch(refreshJWT(token));
    if (!keepsQueries) queryClient.setQueryData(jwtQuery.queryKey, token.jwt);
    return token.jwt;
  } catch (error) {
    if (hasEnded()) return undefined;
    throw error;
  }
}
