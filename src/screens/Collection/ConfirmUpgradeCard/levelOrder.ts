import { done, type Finding, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { Payment } from '@/core/orders/order';
import { type Ask, dataOf } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import type { Card } from '@/data/records';
import { t } from '@/translations/t';

/** The card with the level that the user sees. An order always buys the level after that one. */
export type LeveledCard = Pick<Card, 'id' | 'level'>;

/**
 * Whether the service is still working on a level that the user has bought. Until it has finished, `level` may be the
 * old or the new one.
 */
export const isLeveling = ({ status }: Partial<Card>) => status === 'leveling' || status === 'ult_team_lvl';

/**
 * The options shared by all orders for a card's next level, from the Library or from a roster. Spread them into
 * `sendOrder`.
 */
export const levelOrder = ({ id, level = 1 }: LeveledCard, payment: Payment) => ({
  payment,
  // While an order is pending, no other with its name is sent. So no level is bought twice, even on another screen.
  name: `level ${level + 1} of card ${id}`,
  // A refusal may mean that the network has sent the request twice, and that the first one worked.
  reconcilesWhenRefused: true,
  reconcile: async (ask: Ask): Promise<Finding<{ level: number }>> => {
    const card = dataOf(await ask<Card>({ url: `cards/${id}` }));
    if (!card) return UNKNOWN;
    return isLeveling(card) || (card.level ?? 1) > level ? done({ level: level + 1 }) : NOT_DONE;
  },
  failedTitle: t('notification_failedToIncreaseCardLevel', 'Failed to increase card level'),
});

export const levelToast = (level: number) => {
  const text = t(
    'notification_yourCardIsNowBeingUpgradedToLevelNumber',
    'Your card is now being upgraded to level',
  );
  return addNotification({
    type: 'success',
    title: t('notification_cardLevelUpgrading', 'Card level upgrading'),
    subtitle: `${text} ${level}!`,
  });
};
