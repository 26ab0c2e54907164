import { sendOrder } from '@/core/slices/sendOrder';
import type { AppAction } from '@/network/types';
import type { UpgradeCost } from './chooseUpgradeCost';
import { type LevelledCard, levelOrder, levelToast } from './levelOrder';
import { confirmUpgradeCardSlice } from './slice';

interface Upgrade {
  card: LevelledCard;
  cost: UpgradeCost;
  /** Closes the question, and tells whether it was still open. */
  close: () => boolean;
}

/** Buys a card's next level. */
export const upgradeCardLevel = ({ card, cost, close }: Upgrade): AppAction =>
  sendOrder({
    ...levelOrder(card, cost),
    slice: confirmUpgradeCardSlice,
    request: {
      method: 'POST',
      url: 'cards/upgrade-level',
      body: JSON.stringify({ id: card.id, [cost.costType]: cost.price }),
    },
    onDone:
      ({ level }) =>
      (dispatch) => {
        // Whoever has gone elsewhere doesn't see the card rise.
        if (!close()) dispatch(levelToast(level));
      },
  });
