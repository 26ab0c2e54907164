import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import type { ApiClient } from './ApiClient';
import { RefreshRefused } from './ApiError';
import { API_REQUEST_FAILED } from './apiMiddleware';
import { isApiRequest } from './apiRequest';
import type { SessionOperations } from './session';
import { isPast } from './tokenExpiry';
import type { AppAction, Dispatch, RootState } from './types';

const SOCKET_DISCONNECTED = 'socket/disconnected';

const needsToken = (action: unknown): action is UnknownAction =>
  isApiRequest(action) ||
  (typeof action === 'object' && action !== null && 'type' in action && action.type === SOCKET_DISCONNECTED);

/**
 * Renews a session token whose time has passed before a request goes out with it. Everything else goes
 * on at once, so reducers have run when `dispatch` returns; its result never carries a value.
 */
export function jwtMiddleware(client: ApiClient, session: SessionOperations): Middleware<object, RootState> {
  return ({ dispatch: storeDispatch, getState }) =>
    (next) =>
    async (action) => {
      const { refreshToken, tokenExpires, endedSessions } = getState().auth;
      if (!needsToken(action) || !refreshToken || !isPast(tokenExpires)) {
        next(action);
        return;
      }
      const dispatch = storeDispatch as Dispatch;
      const run = (result: AppAction | undefined) => result && dispatch(result);
      const isOutlived = () => getState().auth.endedSessions !== endedSessions;
      const request = isApiRequest(action) ? action.payload : undefined;
      // The renewal is part of the request: meanwhile nobody may think that it hasn't been sent, and send another.
      run(request?.onLoadStart?.());
      try {
        const token = await client.refreshJWT({ refreshToken });
        if (isOutlived()) return;
        next(session.refreshed(token));
        run(request?.onLoadEnd?.());
        dispatch(action);
      } catch (error) {
        if (isOutlived()) return;
        run(request?.onLoadEnd?.());
        if (error instanceof RefreshRefused) {
          dispatch(session.refused(error.message));
        } else if (request) {
          const { method, url, onNoResponse } = request;
          dispatch({ type: API_REQUEST_FAILED, payload: { request: { method, url } } });
          const reason = error instanceof Error ? error : new Error(String(error));
          run(onNoResponse ? onNoResponse(reason) : session.noConnection());
        } else {
          next(action);
        }
      }
    };
}
