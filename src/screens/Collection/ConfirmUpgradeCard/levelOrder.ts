import { addNotification } from '@/core/notices/slice';
import { type Ask, dataOf } from '@/core/slices/ask';
import { lostOrders } from '@/core/slices/lostOrders';
import type { Card } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';

/** As it is shown. */
export type LevelledCard = Pick<Card, 'id' | 'level'>;

const nameOf = (id: number) => `level of card ${id}`;

/** What the order of a card's next level is like, whoever asks for it: spread it into `sendOrder`. Its note is the level before. */
export const levelOrder = ({ id, level = 1 }: LevelledCard) => ({
  name: nameOf(id),
  note: level,
  isRepeatable: true,
  findOut: async (ask: Ask, before: number): Promise<{ level: number } | false | undefined> => {
    const card = dataOf(await ask<Card>({ url: `cards/${id}` }));
    if (!card) return undefined;
    const { level: present = 1 } = card;
    return present > before && { level: present };
  },
  failedTitle: t('notification_failedToIncreaseCardLevel', 'Failed to increase card level'),
});

export const levelNotice = (level: number) => {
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

/** Tells of a level whose order nobody knew the outcome of, once the card is seen to have it. */
export const tellLostLevel =
  ({ id, level = 1 }: LevelledCard, onTold: () => void): Thunk =>
  async (dispatch) => {
    const lost = await lostOrders.find<number>(nameOf(id), { isRepeatable: true });
    if (!lost || level <= lost.note) return;
    await lostOrders.forget(nameOf(id));
    dispatch(levelNotice(level));
    onTold();
  };
