import type { OrderKind } from '@/core/orders/kinds';
import type { AppAction } from '@/network/types';
import type { startSignedIn } from '../startSignedIn';

export type Started = Awaited<ReturnType<typeof startSignedIn>>;

interface Scenario {
  /** Path of the request that sends the order. May begin with the method, such as "POST ". */
  path: string;
  /** What the order's button does. `tell` records what the user sees, unless it is a toast. */
  press: (tell: (what: string) => void) => AppAction;
  /** How often the order has taken effect. */
  count: () => number;
  /** What the user sees when the order succeeds: the beginning of a toast, or the text that `tell` received. */
  done: string;
}

/** Sets up the local service for an order. */
export type Prepare = (started: Started) => Scenario;

/** A scenario for each kind of order. Further ones for a kind have names such as 'accept trade: a transfer request'. */
export type Scenarios = Record<OrderKind, Prepare> & Record<`${OrderKind}: ${string}`, Prepare>;
