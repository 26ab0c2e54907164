import { addNotification } from '@/core/toasts/slice';
import { listingEnded } from '@/data/queryHooks';
import type { Amount } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import type { DealSlice } from '../deals/dealSlice';
import { readListing } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { noLongerForSale } from '../deals/overtaken';
import { dollars } from '../prices';
import { sellSlice } from './slice';

interface Changes {
  /** As typed, in dollars. */
  price: Amount;
  /** Empty: no offers any more. Absent: as before. */
  minOffer?: Amount;
}

interface Options {
  /** Of the screen that asks for it. */
  slice?: DealSlice;
  onUpdated?: () => void;
}

/** Changes what one of the user's listings costs, and from where on it takes offers. */
export const updateMarketItemPrice = (
  marketId: number,
  changes: Changes,
  { slice = sellSlice, onUpdated }: Options = {},
): AppAction =>
  makeDeal<unknown, Changes>({
    slice,
    // Whatever the new price: one that is still on its way would replace it.
    name: `price of listing ${marketId}`,
    note: changes,
    key: marketId,
    request: { method: 'PATCH', url: `market/listed/${marketId}`, body: JSON.stringify(changes) },
    looksWhenRefused: true,
    findOut: async (ask, sent) => {
      const listing = await readListing(ask, marketId);
      if (listing === undefined) return undefined;
      if (listing === null) {
        listingEnded(marketId);
        return noLongerForSale();
      }
      const { price, minOffer = listing.minOffer } = sent;
      return (
        Number(listing.price) === Number(price) && Number(listing.minOffer ?? 0) === Number(minOffer ?? 0)
      );
    },
    onDone: (_, sent) => {
      const isEarlier = JSON.stringify(sent) !== JSON.stringify(changes);
      if (!isEarlier) onUpdated?.();
      return addNotification({
        type: 'success',
        title: 'Successfully updated price',
        subtitle: isEarlier
          ? `${t('notification_listedAtEarlierPrice', 'You can still change the price. Your earlier try set it to')} ${dollars(sent.price)}.`
          : 'Your listing price has been updated.',
      });
    },
    failedTitle: 'Failed to update price',
  });
