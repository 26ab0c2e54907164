import { dataOf } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
import type { Card } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import type { UpgradeCost } from './chooseUpgradeCost';
import { confirmUpgradeCardSlice } from './slice';

interface Upgrade {
  card: Pick<Card, 'id' | 'level'>;
  cost: UpgradeCost;
  /** Gets the new level. */
  onSuccess: (level: number) => void;
}

/** Buys a card's next level. */
export const upgradeCardLevel = ({ card: { id, level: before = 1 }, cost, onSuccess }: Upgrade): AppAction =>
  sendOrder<{ level: number }>({
    slice: confirmUpgradeCardSlice,
    request: {
      method: 'POST',
      url: 'cards/upgrade-level',
      body: JSON.stringify({ id, [cost.costType]: cost.price }),
    },
    findOut: async (ask) => {
      const card = dataOf(await ask<Card>({ url: `cards/${id}` }));
      if (!card) return undefined;
      const { level = 1 } = card;
      return level > before && { level };
    },
    onDone:
      ({ level }) =>
      () =>
        onSuccess(level),
    failedTitle: t('notification_failedToIncreaseCardLevel', 'Failed to increase card level'),
  });
