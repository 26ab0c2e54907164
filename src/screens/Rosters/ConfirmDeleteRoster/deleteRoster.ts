import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/toasts/slice';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { confirmDeleteRosterSlice } from './slice';

/** Deletes a roster and tells how it went; `onEnd` comes after both ends. */
export const deleteRoster = ({ rosterId, onEnd }: { rosterId: number; onEnd: () => void }): AppAction => {
  const end = () => {
    sendEvent('Delete Roster', '');
    onEnd();
  };
  return changeRosters<unknown>({
    slice: confirmDeleteRosterSlice,
    name: `end of roster ${rosterId}`,
    request: { method: 'DELETE', url: `ultimate-team/rosters/${rosterId}` },
    // Another phone of the user's may have been faster.
    looksWhenRefused: true,
    find: (rosters) => rosters.every(({ id }) => id !== rosterId) || undefined,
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
