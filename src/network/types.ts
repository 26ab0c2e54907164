import type { UnknownAction } from '@reduxjs/toolkit';

/** The store's state. The core adds the fields, because it creates the store. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RootState {}

/** The JSON body of all responses, whatever their HTTP status. */
export interface ApiEnvelope<Data = unknown> {
  success: boolean;
  data: Data;
  error?: string;
  errorCode?: string;
}

export type Dispatch = (action: AppAction) => Promise<void> | void;

/** A function that can be dispatched like an action. The store calls it and ignores its result. */
export type Thunk = (dispatch: Dispatch, getState: () => RootState) => unknown;

export type AppAction = UnknownAction | Thunk;

/** The callbacks return the action to dispatch, if any. */
export interface ApiRequestPayload<Data = unknown> {
  /** By default, GET. Such requests may be sent twice: see `canRepeat`. */
  method?: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  /** Relative to the API's base address, without a leading slash. */
  url: string;
  query?: Record<string, unknown>;
  /**
   * Set this to load data of the current category. Adds the category's id to the query, and drops the response if the
   * category has changed in the meantime.
   */
  ofCategory?: boolean;
  headers?: Record<string, string>;
  /** JSON text or a multipart form. */
  body?: string | FormData;
  onLoadStart?: () => AppAction | undefined;
  /** Called with or without a response, but not if the session has ended in the meantime. */
  onLoadEnd?: () => AppAction | undefined;
  onSuccess?: (data: Data) => AppAction | undefined;
  /** Called if the service responded with an error: it refused the request, or failed to process it. */
  onError?: (error: import('./ApiError').ApiError) => AppAction | undefined;
  /** Called if there is no response, or it can't be read. By default, a toast says that there is no connection. */
  onNoResponse?: (error: Error) => AppAction | undefined;
}
