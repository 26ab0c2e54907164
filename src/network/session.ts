import type { AppAction } from './types';

/** What the middlewares need from the session. Injected by `core/store`. */
export interface SessionOperations {
  /**
   * Renews the session's token. Resolves with `undefined` if the session has ended in the meantime, and rejects with
   * `RefreshRefused` if the service no longer accepts it.
   */
  renew: () => Promise<string | undefined>;
  /** Signs out and restarts. For when the service no longer accepts the session. */
  end: () => AppAction;
  /** Shows why the token was not renewed, then signs out. */
  refuse: (message: string) => AppAction;
  /** Tells the user that there was no response. For requests without an `onNoResponse` of their own. */
  notifyNoConnection: () => AppAction;
}
