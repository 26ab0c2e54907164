import { addNotification } from '@/core/notices/slice';
import type { UltimateTeamRoster } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { ANSWERS_ROSTER, changeRosters } from '../changeRosters';
import { selectRosterCardSlice } from './slice';

interface Addition {
  cardId: number;
  /** In the flexible slot the card's own. */
  roleId: number;
  rosterId: number;
  isFlex?: boolean;
  onSuccess: (roster: UltimateTeamRoster) => void;
}

/** Puts a card into a slot, in the place of the one that was there. */
export const addCardToRoster = ({
  cardId,
  roleId,
  rosterId,
  isFlex = false,
  onSuccess,
}: Addition): AppAction =>
  changeRosters({
    ...ANSWERS_ROSTER,
    slice: selectRosterCardSlice,
    name: `add ${cardId} to ${rosterId} ${isFlex ? 'flex' : roleId}`,
    request: {
      method: 'POST',
      url: `ultimate-team/rosters/${rosterId}/cards`,
      body: JSON.stringify({ cardId, roleId, isFlex }),
    },
    find: (rosters) =>
      rosters.find(
        ({ id, cards }) =>
          id === rosterId &&
          cards.some(
            (entry) =>
              entry.card.id === cardId && entry.isFlex === isFlex && (isFlex || entry.roleId === roleId),
          ),
      ),
    onSuccess: (roster) => (dispatch) => {
      dispatch(
        addNotification({
          type: 'success',
          title: t('notification_cardAddedToRoster', 'Card added to roster'),
          subtitle: t('notification_successfullyAddedCard', 'Successfully added card to roster.'),
        }),
      );
      onSuccess(roster);
    },
    onFailure: (reason) =>
      addNotification({
        type: 'error',
        title: t('notification_failedToAddCard', 'Failed to add card to roster'),
        subtitle: reason,
      }),
  });
