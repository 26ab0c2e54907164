import { type Ask, dataOf } from '@/core/slices/ask';
import type { Payment } from '@/core/slices/order';
import { addNotification } from '@/core/toasts/slice';
import type { Card } from '@/data/records';
import { t } from '@/translations/t';

/** As it is shown. */
export type LevelledCard = Pick<Card, 'id' | 'level'>;

/** A paid level takes its time. When the card's own figure rises, at its beginning or its end, nobody says. */
export const isLevelling = ({ status }: Partial<Card>) => status === 'leveling' || status === 'ult_team_lvl';

/** What the order of a card's next level is like, whoever asks for it: spread it into `sendOrder`. */
export const levelOrder = ({ id, level = 1 }: LevelledCard, payment: Payment) => ({
  payment,
  // Each can be bought once.
  name: `level ${level + 1} of card ${id}`,
  // It may be the second try of a request that the network repeats by itself.
  looksWhenRefused: true,
  findOut: async (ask: Ask): Promise<{ level: number } | false | undefined> => {
    const card = dataOf(await ask<Card>({ url: `cards/${id}` }));
    return card && (isLevelling(card) || (card.level ?? 1) > level) && { level: level + 1 };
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
