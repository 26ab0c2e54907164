import { addNotification } from '@/core/notices/slice';
import type { MarketCounterOffer } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { outgoingSlice } from './slice';

export const withdrawOffer = ({ id }: MarketCounterOffer): AppAction =>
  makeDeal({
    slice: outgoingSlice,
    key: id,
    endsIt: true,
    request: { method: 'DELETE', url: `market/counter-offers/${id}` },
    findOut: async (ask) => (await readOffers(ask, true))?.every((offer) => offer.id !== id),
    onDone: () =>
      addNotification({ title: 'Offer withdrawn', subtitle: 'You have withdrawn your market offer.' }),
    failedTitle: t('notification_offerNotWithdrawn', 'Offer not withdrawn'),
  });
