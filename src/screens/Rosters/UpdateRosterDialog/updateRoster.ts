import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/toasts/slice';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { updateRosterDialogSlice } from './slice';

interface Renaming {
  rosterId: number;
  name: string;
  /** Whether the question is still there, which shows why it failed. */
  isOpen: () => boolean;
  onSuccess: () => void;
}

/** Gives a roster another name. Why it failed stands in the slice. */
export const updateRoster =
  ({ rosterId, name, isOpen, onSuccess }: Renaming): Thunk =>
  (dispatch) => {
    sendEvent('Rename Roster', name);
    dispatch(
      changeRosters<unknown>({
        slice: updateRosterDialogSlice,
        name: `name ${name} of roster ${rosterId}`,
        replaces: `name of roster ${rosterId}`,
        request: {
          method: 'PATCH',
          url: `ultimate-team/rosters/${rosterId}`,
          body: JSON.stringify({ name }),
        },
        find: (rosters) =>
          rosters.some(({ id, name: present }) => id === rosterId && present.trim() === name.trim()) ||
          undefined,
        show: (rosters) => rosters.map((roster) => (roster.id === rosterId ? { ...roster, name } : roster)),
        onDone: () => (isOpen() ? onSuccess : renamedToast(name)),
        failedTitle: t('notification_failedToRenameRoster', 'Failed to rename roster'),
        showsFailure: isOpen,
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
