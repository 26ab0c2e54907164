import type { Achievement } from './achievements';
import type { Amount } from './amount';

interface Alert {
  id: Amount;
  seen: boolean;
  created: string;
  message: string;
}

/** What a user should hear of. `data` depends on the type. */
export interface ActivityAlert extends Alert {
  alert_type: string;
  /** Stands in for an empty `alert_type`. */
  alertType?: string;
  data: unknown;
}

/** The same as it is pushed, where its type has another name. */
export interface LiveAlert extends Alert {
  alertType: string;
  data?: unknown;
}

export interface AlertsPage {
  alerts?: ActivityAlert[];
  count: number;
  total: number;
  /** All the user's unseen ones. */
  unseen: number;
}

/** The new totals; `balance` are the nuvcoins. */
export interface BalanceChange {
  balance: number;
  silvercoins: number;
  craftingcoins: number;
}

/** What the service pushes to a signed-in user. The payload is a list, also for a single record. */
export interface LiveEvent {
  type: string;
  payload?: unknown;
}

/** The payloads of the events that the app knows. */
export interface LiveEventPayloads {
  alert: LiveAlert[];
  achievement: Achievement[];
  'balance-change': BalanceChange[];
}
