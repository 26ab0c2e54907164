import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { userItemsChanged } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import type { UpgradeCost } from './chooseUpgradeCost';
import { confirmUpgradeCardSlice } from './slice';

interface Upgrade {
  card: Pick<Card, 'id' | 'level'>;
  cost: UpgradeCost;
  /** Gets the new level. */
  onSuccess: (level: number) => void;
}

const failedNotice = (subtitle: string | undefined) =>
  addNotification({
    type: 'error',
    title: t('notification_failedToIncreaseCardLevel', 'Failed to increase card level'),
    subtitle,
  });

const refresh = (): Thunk => (dispatch) => {
  userItemsChanged();
  dispatch(fetchUserFunds());
};

/** Buys a card's next level. */
export const upgradeCardLevel = (upgrade: Upgrade): AppAction =>
  confirmUpgradeCardSlice.request<{ level: number }>({
    method: 'POST',
    url: 'cards/upgrade-level',
    body: JSON.stringify({ id: upgrade.card.id, [upgrade.cost.costType]: upgrade.cost.price }),
    onSuccess:
      ({ level }) =>
      () =>
        upgrade.onSuccess(level),
    onError: ({ response }) => failedNotice(response),
    onNoAnswer: () => clearUp(upgrade),
    refresh,
  });

/** The answer was lost, and the level may have been bought or not: the card tells. */
function clearUp({ card: before, onSuccess }: Upgrade): AppAction {
  const unknown = () =>
    failedNotice(
      t('notification_upgradeUnknown', 'The connection was lost. Look at the card before you try again.'),
    );
  return confirmUpgradeCardSlice.request<Card>({
    url: `cards/${before.id}`,
    onSuccess: ({ level }) =>
      level && level > (before.level ?? 1)
        ? () => onSuccess(level)
        : failedNotice(t('notification_purchaseLost', 'The connection was lost. Nothing was charged.')),
    onError: unknown,
    onNoAnswer: unknown,
    refresh,
  });
}
