import type { OrderKind } from '@/core/orders/kinds';
import type { AppAction } from '@/network/types';
import type { startSignedIn } from '../startSignedIn';

export type Started = Awaited<ReturnType<typeof startSignedIn>>;

interface Scenario {
  /** The call that sends the order. */
  path: string;
  /** What the order's button does. `tell` records what the user sees, unless it is a toast. */
  press: (tell: (what: string) => void) => AppAction;
  /** How often the order has taken effect. */
  count: () => number;
  /** What the user sees then: the beginning of a toast, or what `tell` got. */
  done: string;
}

/** Sets up the local service for an order. */
export type Prepare = (started: Started) => Scenario;

/** One for each kind of order. More for the same kind are called 'accept trade: a transfer request'. */
export type Scenarios = Record<OrderKind, Prepare> & Record<`${OrderKind}: ${string}`, Prepare>;
