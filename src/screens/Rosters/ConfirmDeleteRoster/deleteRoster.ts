/*
 * Builds the action that deletes one roster through `changeRosters`. It supplies the request, a
 * check of whether the deletion has taken effect, the list to show without the roster, and the
 * steps for success and failure. Both outcomes finish in `end`.
 */
import { sendEvent } from '@/core/analytics/sendEvent';
import { done, NOT_DONE } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { confirmDeleteRosterSlice } from './slice';

/** `onEnd` is called whether the roster was deleted or not. */
export const deleteRoster = ({ rosterId, onEnd }: { rosterId: number; onEnd: () => void }): AppAction => {
  const end = () => {
    sendEvent('Delete Roster', '');
    onEnd();
  };
  return changeRosters({
    slice: confirmDeleteRosterSlice,
    kind: 'delete roster',
    name: `end of roster ${rosterId}`,
    request: { method: 'DELETE', url: `ultimate-team/rosters/${rosterId}` },
    // The service also refuses if the user has already deleted the roster on another phone.
    reconcilesWhenRefused: true,
    // A roster that is still listed means the deletion isn't done yet. Its absence is enough for
    // success, whichever request removed it.
    reconcile: (rosters) => (rosters.some(({ id }) => id === rosterId) ? NOT_DONE : done()),
    // Matches by ID, so the list keeps its contents if the roster is already gone.
    show: (rosters) => rosters.filter(({ id }) => id !== rosterId),
    onDone: () => (dispatch) => {
      dispatch(
        addNotification({
          type: 'notice',
          title: t('notification_rosterDeleted', 'Roster deleted'),
          subtitle: t('notification_youHaveDeletedRoster', 'You have deleted the roster.'),
        }),
      );
      end();
    },
    failedTitle: t('notification_failedToDeleteRoster', 'Failed to delete roster'),
    onFailed: end,
  });
};
