import type { BalanceChange } from '@/data/records/liveEvents';
import type { Achievement } from './achievements';

export type * from '@/data/records/liveEvents';

/** A line in the app's Alerts list. */
export interface ActivityAlert {
  id: number;
  /** The type is sent under two names: the Alerts list reads `alert_type`, live events `alertType`. */
  alert_type: string;
  alertType: string;
  seen: boolean;
  created: string;
  /** Another user's message, such as the reason for declining a trade. May be empty. */
  message: string;
  /** Depends on the type. `service/promised/alerts.ts` lists the fields. */
  data: Record<string, unknown>;
}

export interface AlertsPage {
  alerts: ActivityAlert[];
  /** Number of alerts on this page. */
  count: number;
  /** Number of alerts on all pages. */
  total: number;
  /** Number of unseen alerts on all pages. */
  unseen: number;
}

/** Payloads of the live events that the app handles, by type. */
export interface LiveEventPayloads {
  alert: ActivityAlert[];
  achievement: Achievement[];
  'balance-change': BalanceChange[];
}
