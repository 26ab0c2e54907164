import type { PayloadAction } from '@reduxjs/toolkit';
import type { ApiRequestPayload } from './types';

export const API_REQUEST = 'api/request';

export type ApiRequestAction = PayloadAction<ApiRequestPayload>;

export function apiRequest<Data>(payload: ApiRequestPayload<Data>): ApiRequestAction {
  // Only the caller knows the type of the data that this endpoint returns.
  return { type: API_REQUEST, payload: payload as ApiRequestPayload };
}

export const isApiRequest = (action: unknown): action is ApiRequestAction =>
  typeof action === 'object' && action !== null && 'type' in action && action.type === API_REQUEST;
