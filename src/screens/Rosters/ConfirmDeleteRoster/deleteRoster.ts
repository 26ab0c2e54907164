import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/notices/slice';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { confirmDeleteRosterSlice } from './slice';

/** Deletes a roster and tells how it went; `onEnd` comes after both ends. */
export const deleteRoster = ({ rosterId, onEnd }: { rosterId: number; onEnd: () => void }): AppAction => {
  const end =
    (notice: Parameters<typeof addNotification>[0]): AppAction =>
    (dispatch) => {
      dispatch(addNotification(notice));
      sendEvent('Delete Roster', '');
      onEnd();
    };
  return changeRosters({
    slice: confirmDeleteRosterSlice,
    name: `delete ${rosterId}`,
    request: { method: 'DELETE', url: `ultimate-team/rosters/${rosterId}` },
    resultOf: () => true,
    find: (rosters) => rosters.every(({ id }) => id !== rosterId) || undefined,
    show: (rosters) => rosters.filter(({ id }) => id !== rosterId),
    onSuccess: () =>
      end({
        type: 'notice',
        title: t('notification_rosterDeleted', 'Roster deleted'),
        subtitle: t('notification_youHaveDeletedRoster', 'You have deleted the roster.'),
      }),
    onFailure: (reason) =>
      end({
        type: 'error',
        title: t('notification_failedToDeleteRoster', 'Failed to delete roster'),
        subtitle: reason,
      }),
  });
};
