/*
 * Builds the texts for deals that something else has overtaken: two wrapped in a `Conflict`, one
 * as a plain sentence. `t` runs at each call, not at import.
 */
import { Conflict } from '@/core/orders/finding';
import type { Amount } from '@/data/records';
import { t } from '@/translations/t';
import { dollars } from '../prices';

export const alreadySold = () => new Conflict(t('notification_soldBefore', 'Your item has already sold.'));

export const noLongerForSale = () =>
  new Conflict(t('notification_noLongerForSale', 'The item is no longer for sale.'));

export const acceptedText = (price: Amount) =>
  `${t('notification_offerHadBeenAccepted', 'The seller has already accepted. The item is yours for')} ${dollars(price)}.`;
