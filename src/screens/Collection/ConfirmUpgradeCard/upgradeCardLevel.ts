import { sendOrder } from '@/core/slices/sendOrder';
import type { AppAction } from '@/network/types';
import type { UpgradeCost } from './chooseUpgradeCost';
import { type LevelledCard, levelNotice, levelOrder } from './levelOrder';
import { confirmUpgradeCardSlice } from './slice';

interface Upgrade {
  card: LevelledCard;
  cost: UpgradeCost;
  /** Gets the new level. */
  onSuccess: (level: number) => void;
}

/** Buys a card's next level. */
export const upgradeCardLevel = ({ card, cost, onSuccess }: Upgrade): AppAction => {
  const order = levelOrder(card);
  return sendOrder({
    ...order,
    slice: confirmUpgradeCardSlice,
    request: {
      method: 'POST',
      url: 'cards/upgrade-level',
      body: JSON.stringify({ id: card.id, [cost.costType]: cost.price }),
    },
    onDone:
      ({ level }, before) =>
      (dispatch) => {
        // Who has asked for a later one hears which it was.
        if (before !== order.note) dispatch(levelNotice(level));
        onSuccess(level);
      },
  });
};
