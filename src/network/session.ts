import type { RefreshedToken } from './ApiClient';
import type { AppAction } from './types';

/** What the request road needs of the session, handed down by the store's maker. */
export interface SessionOperations {
  /** Keeps a renewed token. */
  refreshed: (token: RefreshedToken) => AppAction;
  /** The service no longer accepts the session: back to the start, signed out. */
  end: () => AppAction;
  /** The service refused to renew the token: tells the user, then signs out. */
  refused: (message: string) => AppAction;
  /** A request without an `onNoResponse` of its own got no answer. */
  noConnection: () => AppAction;
}
