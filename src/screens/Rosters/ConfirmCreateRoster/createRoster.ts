import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/notices/slice';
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
  changeRosters({
    slice: confirmCreateRosterSlice,
    name: `create ${name}`,
    request: {
      method: 'POST',
      url: 'ultimate-team/rosters',
      body: JSON.stringify({ name, categoryId }),
    },
    resultOf: ({ roster }: { roster: UltimateTeamRoster }) => roster,
    // An empty roster of that name from before does just as well.
    find: (rosters) =>
      rosters.findLast((roster) => roster.name.trim() === name.trim() && roster.cards.length === 0),
    show: (rosters, roster) => [...rosters.filter(({ id }) => id !== roster.id), roster],
    onSuccess: (roster) => () => {
      sendEvent('Create Roster', { name: roster.name, id: roster.id, salary: roster.salary });
      onSuccess(roster);
    },
    onFailure: (reason) =>
      addNotification({
        type: 'error',
        title: t('notification_failedToCreateRoster', 'Failed to create roster'),
        subtitle: reason,
      }),
  });
