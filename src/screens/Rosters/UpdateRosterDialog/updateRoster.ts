import { sendEvent } from '@/core/analytics/sendEvent';
import type { Thunk } from '@/network/types';
import { changeRosters } from '../changeRosters';
import { updateRosterDialogSlice } from './slice';

interface Renaming {
  rosterId: number;
  name: string;
  onSuccess: () => void;
}

/** Gives a roster another name. Why it was refused stands in the slice. */
export const updateRoster =
  ({ rosterId, name, onSuccess }: Renaming): Thunk =>
  (dispatch) => {
    sendEvent('Rename Roster', name);
    dispatch(
      changeRosters<unknown>({
        slice: updateRosterDialogSlice,
        name: `name ${name} of roster ${rosterId}`,
        request: {
          method: 'PATCH',
          url: `ultimate-team/rosters/${rosterId}`,
          body: JSON.stringify({ name }),
        },
        find: (rosters) =>
          rosters.some(({ id, name: present }) => id === rosterId && present.trim() === name.trim()) ||
          undefined,
        show: (rosters) => rosters.map((roster) => (roster.id === rosterId ? { ...roster, name } : roster)),
        onDone: () => onSuccess,
        onFailed: (reason) => dispatch(updateRosterDialogSlice.setError(reason)),
      }),
    );
  };
