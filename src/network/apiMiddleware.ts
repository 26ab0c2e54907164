import type { Middleware } from '@reduxjs/toolkit';
import { crashReports } from '@/platform/crashReports';
import type { ApiClient, ApiClientRequest, ApiClientResponse } from './ApiClient';
import { ApiError, RefreshRefused, RequestNotProcessed } from './ApiError';
import { type ApiRequestAction, isApiRequest } from './apiRequest';
import { canRepeat } from './canRepeat';
import { trackServerChanges } from './serverChanges';
import type { SessionOperations } from './session';
import type { AppAction, Dispatch, RootState } from './types';

export const API_REQUEST_STARTED = 'api/request/started';
export const API_REQUEST_SUCCEEDED = 'api/request/succeeded';
export const API_REQUEST_FAILED = 'api/request/failed';

export const JWT_EXPIRED = 'jwt_expired';
export const JWT_FAILURE_STATUSES = ['jwt_invalid', 'jwt_missing'];

/** Requests that are being repeated with a renewed token. They are repeated only once. */
const repeated = new WeakSet<object>();

function requestRecord({ payload }: ApiRequestAction, { app, auth: { jwt } }: RootState): ApiClientRequest {
  const isForm = payload.body instanceof FormData;
  return {
    method: payload.method,
    url: payload.url,
    params: payload.ofCategory ? { categoryId: app.category, ...payload.query } : payload.query,
    data: payload.body,
    headers: {
      // The transport sets a form's content type, because only it knows the boundary.
      ...(isForm ? {} : { 'Content-Type': 'application/json' }),
      ...(jwt ? { 'X-User-JWT': jwt } : {}),
      ...payload.headers,
    },
  };
}

/** Sends each request and dispatches the actions that its callbacks return. */
export function apiMiddleware(client: ApiClient, session: SessionOperations): Middleware<object, RootState> {
  return ({ dispatch: storeDispatch, getState }) =>
    (next) =>
    async (action) => {
      if (!isApiRequest(action)) {
        next(action);
        return;
      }
      const dispatch = storeDispatch as Dispatch;
      const run = (result: AppAction | undefined) => result && dispatch(result);
      const { payload } = action;
      const stateBefore = getState();
      const { jwt, user, endedSessions } = stateBefore.auth;
      const hasSessionEnded = () => getState().auth.endedSessions !== endedSessions;
      const hasCategoryChanged = () =>
        payload.ofCategory === true && getState().app.category !== stateBefore.app.category;
      const request = requestRecord(action, stateBefore);
      const handleNoResponse = (error: unknown) => {
        dispatch({ type: API_REQUEST_FAILED, payload: { request } });
        if (hasCategoryChanged()) return;
        const reason = error instanceof Error ? error : new Error(String(error));
        run(payload.onNoResponse ? payload.onNoResponse(reason) : session.notifyNoConnection());
      };

      run(payload.onLoadStart?.());
      dispatch({ type: API_REQUEST_STARTED, payload: { request } });

      const hasChanged = trackServerChanges();
      let response: ApiClientResponse;
      try {
        response = await client.request(request);
        // If data on the service has changed in the meantime, the response may be outdated.
        if (canRepeat(payload) && hasChanged() && !hasSessionEnded())
          response = await client.request(request);
      } catch (error) {
        if (hasSessionEnded()) return;
        run(payload.onLoadEnd?.());
        handleNoResponse(error);
        return;
      }
      if (hasSessionEnded()) return;

      const { success, data, errorCode = '' } = response.data;
      const isExpired = !success && errorCode === JWT_EXPIRED && !repeated.has(action);
      // A request that is about to be repeated is still loading.
      if (!isExpired) run(payload.onLoadEnd?.());
      if (success) {
        try {
          if (!hasCategoryChanged()) await run(payload.onSuccess?.(data));
        } catch (error) {
          // The data is malformed. Handle it like a lost response, or the screen would show neither data nor an error.
          crashReports.report(error);
          handleNoResponse(error);
          return;
        }
        dispatch({ type: API_REQUEST_SUCCEEDED, payload: { request, response } });
        next(action);
        return;
      }

      if (isExpired) {
        try {
          // Another request may have renewed the token already.
          if (getState().auth.jwt === jwt && !(await session.renew())) return;
          run(payload.onLoadEnd?.());
          const retry = { ...action };
          repeated.add(retry);
          dispatch(retry);
        } catch (error) {
          run(payload.onLoadEnd?.());
          if (error instanceof RefreshRefused) dispatch(session.end());
          else handleNoResponse(new RequestNotProcessed(error));
        }
        return;
      }

      if (!hasCategoryChanged()) run(payload.onError?.(new ApiError(response)));
      if (JWT_FAILURE_STATUSES.includes(errorCode) && user) dispatch(session.end());
      dispatch({ type: API_REQUEST_FAILED, payload: { request, response } });
    };
}
