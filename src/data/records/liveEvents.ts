import type { Achievement } from './achievements';
import type { Amount } from './amount';

interface Alert {
  id: Amount;
  seen: boolean;
  created: string;
  /** Another user's message, such as the reason for declining a trade. May be empty. */
  message: string;
}

/** A stored alert. The app's Alerts list doesn't show all types. */
export interface ActivityAlert extends Alert {
  alert_type: string;
  /** Used if `alert_type` is empty. */
  alertType?: string;
  /** Depends on the alert's type. `service/promised/alerts.ts` lists the fields. */
  data: unknown;
}

/** An alert sent as a live event, where the type is called `alertType`. */
export interface LiveAlert extends Alert {
  alertType: string;
  data?: unknown;
}

export interface AlertsPage {
  alerts?: ActivityAlert[];
  /** Number of alerts on this page. */
  count: number;
  total: number;
  /** Number of unseen alerts on all pages. */
  unseen: number;
}

/** The user's new coin balances. */
export interface BalanceChange {
  /** Nuvcoins. */
  balance: number;
  silvercoins: number;
  craftingcoins: number;
}

/** What the service sends to a signed-in user without a request. `liveSocket` adds events about the connection. */
export interface LiveEvent {
  type: string;
  /** The service sends a list, even for a single record. */
  payload?: unknown;
}

/** Payloads of the live events whose data the app uses, by type. */
export interface LiveEventPayloads {
  alert: LiveAlert[];
  achievement: Achievement[];
  'balance-change': BalanceChange[];
}
