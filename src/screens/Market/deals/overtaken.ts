import { Overtaken } from '@/core/slices/order';
import type { Amount } from '@/data/records';
import { t } from '@/translations/t';
import { dollars } from '../prices';

/* What has happened to an item in place of what was wanted. */

export const soldBefore = () => new Overtaken(t('notification_soldBefore', 'Your item has already sold.'));

export const noLongerForSale = () =>
  new Overtaken(t('notification_noLongerForSale', 'The item is no longer for sale.'));

export const acceptedText = (price: Amount) =>
  `${t('notification_offerHadBeenAccepted', 'The seller has already accepted. The item is yours for')} ${dollars(price)}.`;
