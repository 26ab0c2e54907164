import { sendOrder } from '@/core/orders/sendOrder';
import type { AppAction } from '@/network/types';
import type { UpgradeCost } from './chooseUpgradeCost';
import { type LeveledCard, levelOrder, levelToast } from './levelOrder';
import { confirmUpgradeCardSlice } from './slice';

interface Upgrade {
  card: LeveledCard;
  cost: UpgradeCost;
  /** Closes the dialog, and returns whether it was still open. */
  close: () => boolean;
}

export const upgradeCardLevel = ({ card, cost, close }: Upgrade): AppAction =>
  sendOrder({
    ...levelOrder(card, cost),
    slice: confirmUpgradeCardSlice,
    kind: 'level up card',
    request: {
      method: 'POST',
      url: 'cards/upgrade-level',
      body: JSON.stringify({ id: card.id, [cost.costType]: cost.price }),
    },
    onDone:
      ({ level }) =>
      (dispatch) => {
        // A user who has left the dialog may not see the level-up animation on the card's page, so show a toast.
        if (!close()) dispatch(levelToast(level));
      },
  });
