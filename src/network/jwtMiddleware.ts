import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import { RefreshRefused, RequestNotProcessed } from './ApiError';
import { API_REQUEST_FAILED } from './apiMiddleware';
import { isApiRequest } from './apiRequest';
import type { SessionOperations } from './session';
import { isTokenExpired } from './tokenExpiry';
import type { AppAction, Dispatch, RootState } from './types';

const SOCKET_DISCONNECTED = 'socket/disconnected';

const needsToken = (action: unknown): action is UnknownAction =>
  isApiRequest(action) ||
  (typeof action === 'object' && action !== null && 'type' in action && action.type === SOCKET_DISCONNECTED);

/**
 * Renews an expired token before a request is sent, and when the live connection is lost. Don't delay other actions:
 * their reducers must have run when `dispatch` returns.
 */
export function jwtMiddleware(session: SessionOperations): Middleware<object, RootState> {
  return ({ dispatch: storeDispatch, getState }) =>
    (next) =>
    async (action) => {
      const { refreshToken, tokenExpires } = getState().auth;
      if (!needsToken(action) || !refreshToken || !isTokenExpired(tokenExpires)) {
        next(action);
        return;
      }
      const dispatch = storeDispatch as Dispatch;
      const run = (result: AppAction | undefined) => result && dispatch(result);
      const request = isApiRequest(action) ? action.payload : undefined;
      // Show the request as loading while its token is renewed, or the user could send it twice.
      run(request?.onLoadStart?.());
      try {
        if (!(await session.renew())) return;
        run(request?.onLoadEnd?.());
        dispatch(action);
      } catch (error) {
        run(request?.onLoadEnd?.());
        if (error instanceof RefreshRefused) {
          dispatch(session.refuse(error.message));
        } else if (request) {
          const { method, url, onNoResponse } = request;
          dispatch({ type: API_REQUEST_FAILED, payload: { request: { method, url } } });
          run(onNoResponse ? onNoResponse(new RequestNotProcessed(error)) : session.notifyNoConnection());
        } else {
          next(action);
        }
      }
    };
}
