import { sendEvent } from '@/core/analytics/sendEvent';
import type { UltimateTeamRoster } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { confirmCreateRosterSlice } from './slice';

interface NewRoster {
  name: string;
  categoryId: number;
  onSuccess: (roster: UltimateTeamRoster) => void;
}

export const createRoster = ({ name, categoryId, onSuccess }: NewRoster): AppAction =>
  changeRosters<{ roster: UltimateTeamRoster }>({
    slice: confirmCreateRosterSlice,
    name: `new roster ${name}`,
    request: {
      method: 'POST',
      url: 'ultimate-team/rosters',
      body: JSON.stringify({ name, categoryId }),
    },
    // An empty roster of that name from before does just as well.
    find: (rosters) => {
      const roster = rosters.findLast((one) => one.name.trim() === name.trim() && one.cards.length === 0);
      return roster && { roster };
    },
    show: (rosters, { roster }) => [...rosters.filter(({ id }) => id !== roster.id), roster],
    onDone:
      ({ roster }) =>
      () => {
        sendEvent('Create Roster', { name: roster.name, id: roster.id, salary: roster.salary });
        onSuccess(roster);
      },
    failedTitle: t('notification_failedToCreateRoster', 'Failed to create roster'),
  });
