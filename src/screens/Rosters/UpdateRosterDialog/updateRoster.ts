import { sendEvent } from '@/core/analytics/sendEvent';
import type { AppAction } from '@/network/types';
import { changeRosters } from '../changeRosters';
import { updateRosterDialogSlice } from './slice';

interface Renaming {
  rosterId: number;
  name: string;
  onSuccess: () => void;
}

/** Gives a roster another name. Why it was refused stands in the slice. */
export const updateRoster = ({ rosterId, name, onSuccess }: Renaming): AppAction => {
  sendEvent('Rename Roster', name);
  return changeRosters({
    slice: updateRosterDialogSlice,
    name: `rename ${rosterId} ${name}`,
    request: {
      method: 'PATCH',
      url: `ultimate-team/rosters/${rosterId}`,
      body: JSON.stringify({ name }),
    },
    resultOf: () => true,
    find: (rosters) =>
      rosters.some(({ id, name: present }) => id === rosterId && present.trim() === name.trim()) || undefined,
    show: (rosters) => rosters.map((roster) => (roster.id === rosterId ? { ...roster, name } : roster)),
    onSuccess: () => onSuccess,
    onFailure: updateRosterDialogSlice.setError,
  });
};
