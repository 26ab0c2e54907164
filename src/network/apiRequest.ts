import type { PayloadAction } from '@reduxjs/toolkit';
import type { ApiRequestPayload } from './types';

export const API_REQUEST = 'api/request';

export type ApiRequestAction = PayloadAction<ApiRequestPayload>;

/** The way in which screens ask the service for something. */
export function apiRequest<Data>(payload: ApiRequestPayload<Data>): ApiRequestAction {
  // What `data` holds is the caller's knowledge of the endpoint; the road itself only hands it on.
  return { type: API_REQUEST, payload: payload as ApiRequestPayload };
}

export const isApiRequest = (action: unknown): action is ApiRequestAction =>
  typeof action === 'object' && action !== null && 'type' in action && action.type === API_REQUEST;
