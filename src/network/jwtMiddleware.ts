import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import type { ApiClient } from './ApiClient';
import { RefreshRefused } from './ApiError';
import { API_REQUEST_FAILED } from './apiMiddleware';
import { isApiRequest } from './apiRequest';
import type { SessionOperations } from './session';
import { isPast } from './tokenExpiry';
import type { Dispatch, RootState } from './types';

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
      const isOutlived = () => getState().auth.endedSessions !== endedSessions;
      try {
        const token = await client.refreshJWT({ refreshToken });
        if (isOutlived()) return;
        next(session.refreshed(token));
        dispatch(action);
      } catch (error) {
        if (isOutlived()) return;
        if (error instanceof RefreshRefused) {
          dispatch(session.refused(error.message));
        } else if (isApiRequest(action)) {
          const { method, url, onLoadStart, onLoadEnd, onNoAnswer } = action.payload;
          dispatch({ type: API_REQUEST_FAILED, payload: { request: { method, url } } });
          const reason = error instanceof Error ? error : new Error(String(error));
          for (const callback of [onLoadStart, onLoadEnd]) {
            const result = callback?.();
            if (result) dispatch(result);
          }
          const result = onNoAnswer ? onNoAnswer(reason) : session.noConnection();
          if (result) dispatch(result);
        } else {
          next(action);
        }
      }
    };
}
