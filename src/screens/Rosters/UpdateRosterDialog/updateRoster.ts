import { sendEvent } from '@/core/analytics/sendEvent';
import type { UltimateTeamRoster } from '@/data/records';
import type { AppAction } from '@/network/types';
import { ANSWERS_ROSTER, changeRosters } from '../changeRosters';
import { updateRosterDialogSlice } from './slice';

interface Renaming {
  rosterId: number;
  name: string;
  onSuccess: (roster: UltimateTeamRoster) => void;
}

/** Gives a roster another name. Why it was refused stands in the slice. */
export const updateRoster = ({ rosterId, name, onSuccess }: Renaming): AppAction => {
  sendEvent('Rename Roster', name);
  return changeRosters({
    ...ANSWERS_ROSTER,
    slice: updateRosterDialogSlice,
    name: `rename ${rosterId} ${name}`,
    request: {
      method: 'PATCH',
      url: `ultimate-team/rosters/${rosterId}`,
      body: JSON.stringify({ name }),
    },
    find: (rosters) =>
      rosters.find(({ id, name: present }) => id === rosterId && present.trim() === name.trim()),
    onSuccess: (roster) => () => onSuccess(roster),
    onFailure: updateRosterDialogSlice.setError,
  });
};
