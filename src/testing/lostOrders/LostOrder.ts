import type { AppAction } from '@/network/types';
import type { startSignedIn } from '../startSignedIn';

export type Started = Awaited<ReturnType<typeof startSignedIn>>;

interface LostOrder {
  /** The call that sends it. */
  path: string;
  /** What its button does. `tell` is for what is told without a notice. */
  press: (tell: (what: string) => void) => AppAction;
  /** How often the service has carried it out. */
  count: () => number;
  /** What is told then: how a notice begins, or what `tell` got. */
  done: string;
}

/** Orders by what is ordered; each sets its own scene. */
export type LostOrders = Record<string, (started: Started) => LostOrder>;
