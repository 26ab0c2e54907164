/*
 * Builds the two market rows shared by the card and sticker panels. They exclude each other:
 * `isMarketList` decides whether the item can be listed or removed. The panel passes in how to
 * close itself and how to delist, so nothing here depends on the store.
 */
import listIcon from '@assets/images/icons/market_plus_icon.png';
import removeIcon from '@assets/images/icons/market_remove_icon.png';
import type { Card, Sticker } from '@/data/records';
import { dismissAllModals } from '@/navigation/navigator';
import { type MarketItem, openSellItem } from '@/routes/market';
import type { ActionListItem } from './ActionList';

interface Panel {
  item: Card | Sticker;
  /** The item in the form that the market's modals expect. */
  sold: MarketItem;
  close: () => void;
  delist: (marketId: number) => void;
}

export const marketActions = ({ item, sold, close, delist }: Panel): ActionListItem[] => [
  {
    label: 'List on Market',
    icon: listIcon,
    active: !item.isMarketList,
    handlePress: () => {
      close();
      openSellItem(sold);
    },
  },
  {
    label: 'Remove from Market',
    icon: removeIcon,
    active: item.isMarketList === true,
    // Closes the item's page along with the panel, and only then asks for the removal. Without a
    // `marketId` no request is sent.
    handlePress: () => {
      void dismissAllModals();
      close();
      if (item.marketId) delist(item.marketId);
    },
  },
];
