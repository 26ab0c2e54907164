/*
 * Keeps the users' alerts in memory and pushes new ones to the live connection. `add` stores an
 * alert before it sends it, so a client that reloads its list on the event already finds it there.
 * The functions share one map from user id to list; a user without alerts simply has no entry.
 */
import type { ActivityAlert } from '@service/records';
import type { Live } from './live';

export type AlertType =
  | 'achievement'
  | 'card-level-upgraded'
  | 'eth-card-created'
  | 'eth-card-trade-enabled'
  | 'eth-card-trade-disabled'
  | `market-${'bought' | 'listed' | 'sold'}`
  | `market-offer-${'accepted' | 'created' | 'declined'}`
  | `pack-${'opened' | 'purchased'}`
  | `trade-${'accepted' | 'cancelled' | 'declined' | 'gift' | 'gift-sent' | 'offered' | 'received'}`
  | 'ut-challenge'
  | 'ut-new-core-badge';

export type Alerts = ReturnType<typeof createAlerts>;

/** The users' alerts: the lines in the app's Alerts list. */
export function createAlerts(live: Live, date: () => string) {
  const alerts = new Map<number, ActivityAlert[]>();
  // Ids count up across all users, so an id belongs to one alert of one user.
  let count = 0;

  const of = (userId: number) => alerts.get(userId) ?? [];

  return {
    /** Newest first. */
    of: (userId: number): readonly ActivityAlert[] => of(userId),
    unseen: (userId: number) => of(userId).filter(({ seen }) => !seen).length,

    add(userId: number, type: AlertType, data: Record<string, unknown>, message = '') {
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
      // Builds a new array, so a list that `of` returned earlier doesn't grow while someone reads
      // it.
      alerts.set(userId, [alert, ...of(userId)]);
      live.send(userId, 'alert', [alert]);
      return alert;
    },

    markSeen(userId: number, ids: readonly number[]) {
      // Changes the stored alerts in place. Ids that aren't in this user's list have no effect, so
      // nobody can mark another user's alerts.
      for (const alert of of(userId)) if (ids.includes(alert.id)) alert.seen = true;
    },
  };
}
