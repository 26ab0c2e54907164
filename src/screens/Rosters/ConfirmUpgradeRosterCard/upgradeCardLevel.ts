import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import type { Card } from '@/data/records';
import type { AppAction } from '@/network/types';
import type { LevelCost } from '@/routes/rosters';
import { t } from '@/translations/t';
import { changeRosters } from '../changeRosters';
import { confirmUpgradeRosterCardSlice } from './slice';

interface Upgrade {
  /** As it is before. */
  card: Pick<Card, 'id' | 'level'>;
  cost: LevelCost;
  onSuccess: () => void;
}

/** Buys the next level of a card that is on a roster. */
export const upgradeCardLevel = ({ card: { id, level = 1 }, cost, onSuccess }: Upgrade): AppAction => {
  const coin = cost.costType === 'deruduvi' ? 'nuvcoins' : 'silvercoins';
  const tell =
    (notice: Parameters<typeof addNotification>[0]): AppAction =>
    (dispatch) => {
      dispatch(fetchUserFunds());
      dispatch(addNotification(notice));
    };
  return changeRosters({
    slice: confirmUpgradeRosterCardSlice,
    name: `level ${id} up from ${level}`,
    request: {
      method: 'POST',
      url: 'cards/upgrade-level',
      body: JSON.stringify({ id, [coin]: cost.price }),
    },
    resultOf: (answer: { level: number }) => answer.level,
    find: (rosters) => {
      const entry = rosters.flatMap(({ cards }) => cards).find(({ card }) => card.id === id);
      const present = entry?.card.level ?? 1;
      return present > level ? present : undefined;
    },
    onSuccess: (newLevel) => (dispatch) => {
      const text = t(
        'notification_yourCardIsNowBeingUpgradedToLevelNumber',
        'Your card is now being upgraded to level',
      );
      dispatch(
        tell({
          type: 'success',
          title: t('notification_cardLevelUpgrading', 'Card level upgrading'),
          subtitle: `${text} ${newLevel}!`,
        }),
      );
      onSuccess();
    },
    onFailure: (reason) =>
      tell({
        type: 'error',
        title: t('notification_failedToIncreaseCardLevel', 'Failed to increase card level'),
        subtitle: reason,
      }),
  });
};
