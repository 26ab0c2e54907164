import { done, NOT_DONE } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { Card, UltimateTeamRoster } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { selectRosterCardSlice } from './slice';

interface Addition {
  card: Card;
  /** Role of the slot or, in the flexible slot, of the card. */
  roleId: number;
  rosterId: number;
  isFlex?: boolean;
  onSuccess: () => void;
}

/** The roster's ratings stay as they are until the service sends new ones. */
const fill = (
  roster: UltimateTeamRoster,
  { card, roleId, isFlex = false }: Addition,
): UltimateTeamRoster => ({
  ...roster,
  cards: [
    ...roster.cards.filter((entry) => entry.isFlex !== isFlex || (!isFlex && entry.roleId !== roleId)),
    { card, roleId, isFlex, cardLevel: card.level ?? 1 },
  ],
});

/** Puts a card into a slot, and replaces the one that was there. */
export const addCardToRoster = (addition: Addition): AppAction => {
  const { card, roleId, rosterId, isFlex = false, onSuccess } = addition;
  const slot = `roster ${rosterId} ${isFlex ? 'flex' : roleId}`;
  return changeRosters({
    slice: selectRosterCardSlice,
    kind: 'add card to roster',
    name: `card ${card.id} on ${slot}`,
    replaces: slot,
    request: {
      method: 'POST',
      url: `ultimate-team/rosters/${rosterId}/cards`,
      body: JSON.stringify({ cardId: card.id, roleId, isFlex }),
    },
    reconcile: (rosters) => {
      const cards = rosters.find(({ id }) => id === rosterId)?.cards ?? [];
      const isInSlot = cards.some(
        (entry) =>
          entry.card.id === card.id && entry.isFlex === isFlex && (isFlex || entry.roleId === roleId),
      );
      return isInSlot ? done() : NOT_DONE;
    },
    show: (rosters) => rosters.map((roster) => (roster.id === rosterId ? fill(roster, addition) : roster)),
    onDone: () => (dispatch) => {
      dispatch(
        addNotification({
          type: 'success',
          title: t('notification_cardAddedToRoster', 'Card added to roster'),
          subtitle: t('notification_successfullyAddedCard', 'Successfully added card to roster.'),
        }),
      );
      onSuccess();
    },
    failedTitle: t('notification_failedToAddCard', 'Failed to add card to roster'),
  });
};
