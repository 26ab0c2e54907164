/*
 * Builds the order that buys one level for a card. `levelOrder` supplies the shared part, and this
 * code adds the request, the slice and a toast with the new level.
 */
import { sendOrder } from '@/core/orders/sendOrder';
import type { AppAction } from '@/network/types';
import type { LevelCost } from '@/routes/rosters';
import { type LeveledCard, levelOrder, levelToast } from '@/screens/Collection/shared';
import { confirmUpgradeRosterCardSlice } from './slice';

interface Upgrade {
  card: LeveledCard;
  cost: LevelCost;
  onSuccess: () => void;
}

export const upgradeCardLevel = ({ card, cost, onSuccess }: Upgrade): AppAction => {
  // The coin becomes the key of the price in the body: a 'deruduvi' price of 500 is sent as
  // `nuvcoins: 500`. Other cost types go out as `silvercoins`.
  const coin = cost.costType === 'deruduvi' ? 'nuvcoins' : 'silvercoins';
  return sendOrder({
    ...levelOrder(card, cost),
    slice: confirmUpgradeRosterCardSlice,
    kind: 'level up roster card',
    request: {
      method: 'POST',
      url: 'cards/upgrade-level',
      body: JSON.stringify({ id: card.id, [coin]: cost.price }),
    },
    onDone:
      ({ level }) =>
      (dispatch) => {
        dispatch(levelToast(level));
        onSuccess();
      },
  });
};
