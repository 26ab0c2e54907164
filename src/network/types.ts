import type { UnknownAction } from '@reduxjs/toolkit';

/** What the store holds. The core, which makes the store, fills it in by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: see above
export interface RootState {}

/** The JSON body of every answer, whatever the HTTP status. */
export interface ApiEnvelope<Data = unknown> {
  success: boolean;
  data: Data;
  error?: string;
  errorCode?: string;
}

/** Nobody waits for a dispatch: it never carries a value. */
export type Dispatch = (action: AppAction) => Promise<void> | void;

/** An action function: run with the store's dispatch and state reader; its result goes nowhere. */
export type Thunk = (dispatch: Dispatch, getState: () => RootState) => unknown;

export type AppAction = UnknownAction | Thunk;

/** One request of a screen and the actions to dispatch around it. A callback may give no action. */
export interface ApiRequestPayload<Data = unknown> {
  method?: 'GET' | 'POST' | 'PATCH' | 'DELETE';
  /** Relative to the API's base address, without a leading slash. */
  url: string;
  query?: Record<string, unknown>;
  /**
   * For reads of the current category: its id goes with the query, and an answer that comes after a switch to
   * another one is dropped.
   */
  ofCategory?: boolean;
  /** Beside those that every request has. */
  headers?: Record<string, string>;
  /** JSON text or a multipart form. */
  body?: string | FormData;
  onLoadStart?: () => AppAction | undefined;
  /** Always called once the request has ended, answered or not. */
  onLoadEnd?: () => AppAction | undefined;
  onSuccess?: (data: Data) => AppAction | undefined;
  /** The service refused. */
  onError?: (error: import('./ApiError').ApiError) => AppAction | undefined;
  /** No answer, or one that can't be read. Without it a notice says that there is no connection. */
  onNoResponse?: (error: Error) => AppAction | undefined;
}
