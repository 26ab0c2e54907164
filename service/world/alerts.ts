import type { ActivityAlert } from '@service/records';
import type { Live } from './live';

export type Alerts = ReturnType<typeof createAlerts>;

/** What the users should hear of. */
export function createAlerts(live: Live, date: () => string) {
  const alerts = new Map<number, ActivityAlert[]>();
  let count = 0;

  const of = (userId: number) => alerts.get(userId) ?? [];

  return {
    /** Newest first. */
    of: (userId: number): readonly ActivityAlert[] => of(userId),
    unseen: (userId: number) => of(userId).filter(({ seen }) => !seen).length,

    /** Stores the alert, then tells every open app of the user. */
    add(userId: number, type: string, data: Record<string, unknown>, message = '') {
      count += 1;
      const created = date();
      const alert: ActivityAlert = {
        id: count,
        alert_type: type,
        alertType: type,
        seen: false,
        created,
        message,
        data,
      };
      alerts.set(userId, [alert, ...of(userId)]);
      live.send(userId, 'alert', [alert]);
      return alert;
    },

    markSeen(userId: number, ids: readonly number[]) {
      for (const alert of of(userId)) if (ids.includes(alert.id)) alert.seen = true;
    },
  };
}
