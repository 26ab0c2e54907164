import type { BalanceChange } from '@/data/records/liveEvents';
import type { Achievement } from './achievements';

export type * from '@/data/records/liveEvents';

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

/** The payloads of the events that the app knows. */
export interface LiveEventPayloads {
  alert: ActivityAlert[];
  achievement: Achievement[];
  'balance-change': BalanceChange[];
}
