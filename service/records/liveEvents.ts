import type { Achievement } from './achievements';

/** What a user should hear of. `data` depends on the type. */
export interface ActivityAlert {
  id: number;
  /** The kind, under both names. */
  alert_type: string;
  alertType: string;
  seen: boolean;
  created: string;
  message: string;
  data: Record<string, unknown>;
}

export interface AlertsPage {
  alerts: ActivityAlert[];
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
  alert: ActivityAlert[];
  achievement: Achievement[];
  'balance-change': BalanceChange[];
}
