/*
 * Renames a roster by giving changeRosters a request along with callbacks that show, check and
 * report the change. The outcome appears in the dialog while it is open, and a success after
 * closing becomes a toast.
 */
import { sendEvent } from '@/core/analytics/sendEvent';
import { done, NOT_DONE } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { updateRosterDialogSlice } from './slice';

interface Renaming {
  rosterId: number;
  name: string;
  /** Whether the dialog is still open. If so, it shows why renaming failed. */
  isOpen: () => boolean;
  onSuccess: () => void;
}

export const updateRoster =
  ({ rosterId, name, isOpen, onSuccess }: Renaming): Thunk =>
  (dispatch) => {
    sendEvent('Rename Roster', name);
    dispatch(
      changeRosters({
        slice: updateRosterDialogSlice,
        kind: 'rename roster',
        name: `name ${name} of roster ${rosterId}`,
        replaces: `name of roster ${rosterId}`,
        request: {
          method: 'PATCH',
          url: `ultimate-team/rosters/${rosterId}`,
          body: JSON.stringify({ name }),
        },
        // Both names are trimmed, so 'Alpha' in the list matches a typed 'Alpha '. If the roster
        // isn't in the list, the comparison with undefined fails and the result is NOT_DONE.
        reconcile: (rosters) => {
          const roster = rosters.find(({ id }) => id === rosterId);
          return roster?.name.trim() === name.trim() ? done() : NOT_DONE;
        },
        // Copies only the renamed roster and leaves the given list unchanged.
        show: (rosters) => rosters.map((roster) => (roster.id === rosterId ? { ...roster, name } : roster)),
        // `isOpen` is asked when this runs, not when the request starts.
        onDone: () => (isOpen() ? onSuccess : renamedToast(name)),
        failedTitle: t('notification_failedToRenameRoster', 'Failed to rename roster'),
        showsFailure: isOpen,
        // The reason is stored only while the dialog is there to show it.
        onFailed: (reason) => isOpen() && dispatch(updateRosterDialogSlice.setError(reason)),
      }),
    );
  };

const renamedToast = (name: string) =>
  addNotification({
    type: 'success',
    title: t('notification_rosterRenamed', 'Roster renamed'),
    subtitle: name,
  });
