import type { User } from './User';

interface Options {
  /**
   * Whether the local service sends only what the online service guarantees. Set it for tests that buy, sell, trade,
   * craft or play matches.
   */
  isLean?: boolean;
}

export interface Journey extends Options {
  /** What the test shows, as a sentence: 'Users can scan physical cards'. */
  title: string;
  run: (user: User) => Promise<void>;
}

/** An end-to-end test: the default export of every `e2e/<name>.journey.ts`. */
export const journey = (title: string, run: Journey['run'], options: Options = {}): Journey => ({
  ...options,
  title,
  run,
});
