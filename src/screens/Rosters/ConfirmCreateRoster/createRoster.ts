import { sendEvent } from '@/core/analytics/sendEvent';
import { done, NOT_DONE } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { UltimateTeamRoster } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { confirmCreateRosterSlice } from './slice';

interface NewRoster {
  name: string;
  categoryId: number;
  /** Closes the dialog, and returns whether it was still open. */
  close: () => boolean;
  onSuccess: (roster: UltimateTeamRoster) => void;
}

export const createRoster = ({ name, categoryId, close, onSuccess }: NewRoster): AppAction =>
  changeRosters<{ roster: UltimateTeamRoster }>({
    slice: confirmCreateRosterSlice,
    kind: 'create roster',
    name: `new roster ${name}`,
    request: {
      method: 'POST',
      url: 'ultimate-team/rosters',
      body: JSON.stringify({ name, categoryId }),
    },
    // If the response was lost, any empty roster with this name will do, even an older one.
    reconcile: (rosters) => {
      const roster = rosters.findLast((one) => one.name.trim() === name.trim() && one.cards.length === 0);
      return roster ? done({ roster }) : NOT_DONE;
    },
    show: (rosters, { roster }) => [...rosters.filter(({ id }) => id !== roster.id), roster],
    onDone:
      ({ roster }) =>
      (dispatch) => {
        sendEvent('Create Roster', { name: roster.name, id: roster.id, salary: roster.salary });
        if (close()) onSuccess(roster);
        else dispatch(createdToast(roster));
      },
    failedTitle: t('notification_failedToCreateRoster', 'Failed to create roster'),
  });

/** Shown if the user has closed the dialog before the roster was created. Then the roster doesn't open by itself. */
const createdToast = ({ name }: UltimateTeamRoster) =>
  addNotification({
    type: 'success',
    title: t('notification_rosterCreated', 'Roster created'),
    subtitle: `${t('notification_rosterWaits', 'Find it under My Rosters:')} ${name}`,
  });
