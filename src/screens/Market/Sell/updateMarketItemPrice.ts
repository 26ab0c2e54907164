import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { earlierChangeText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { removeCachedListing } from '@/data/queryHooks';
import type { Amount } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { noLongerForSale } from '../deals/conflicts';
import type { DealSlice } from '../deals/dealSlice';
import { readListing } from '../deals/lookUps';
import { sendMarketOrder } from '../deals/sendMarketOrder';
import { dollars } from '../prices';
import { sellSlice } from './slice';

interface Changes {
  /** In dollars. */
  price: Amount;
  /** The lowest offer that buyers can make. Empty: no more offers. Missing: no change. */
  minOffer?: Amount;
}

interface Options {
  slice?: DealSlice;
  onUpdated?: () => void;
}

export const updateMarketItemPrice = (
  marketId: number,
  changes: Changes,
  { slice = sellSlice, onUpdated }: Options = {},
): AppAction =>
  sendMarketOrder<undefined, Changes>({
    slice,
    kind: 'change price',
    // All price changes of a listing share this name, so that only one is sent at a time. Otherwise, an earlier one
    // could arrive late and overwrite a later one.
    name: `price of listing ${marketId}`,
    snapshot: changes,
    key: marketId,
    request: { method: 'PATCH', url: `market/listed/${marketId}`, body: JSON.stringify(changes) },
    reconcilesWhenRefused: true,
    reconcile: async (ask, sent) => {
      const listing = await readListing(ask, marketId);
      if (listing === undefined) return UNKNOWN;
      if (listing === null) {
        removeCachedListing(marketId);
        return noLongerForSale();
      }
      const { price, minOffer = listing.minOffer } = sent;
      const isChanged =
        Number(listing.price) === Number(price) && Number(listing.minOffer ?? 0) === Number(minOffer ?? 0);
      return isChanged ? done() : NOT_DONE;
    },
    onDone: (_, sent) => {
      const isEarlier = JSON.stringify(sent) !== JSON.stringify(changes);
      if (!isEarlier) onUpdated?.();
      return addNotification({
        type: 'success',
        title: 'Successfully updated price',
        subtitle: isEarlier ? earlierText(sent, changes) : 'Your listing price has been updated.',
      });
    },
    failedTitle: 'Failed to update price',
  });

/** Says that the user's earlier change has gone through, not the latest. If the prices differ, adds the earlier one. */
const earlierText = (sent: Changes, latest: Changes) =>
  Number(sent.price) === Number(latest.price)
    ? earlierChangeText()
    : `${t('notification_listedAtEarlierPrice', 'You can still change the price. It’s currently')} ${dollars(sent.price)}.`;
