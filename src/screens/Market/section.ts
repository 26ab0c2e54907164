import type { SectionRecord } from '@/core/registry/types';
import { confirmMarketPurchaseSlice } from './ConfirmMarketPurchase/slice';
import { editItemSlice } from './EditItemModal/slice';
import { incomingSlice } from './Incoming/slice';
import { outgoingSlice } from './Outgoing/slice';
import { sellSlice } from './Sell/slice';
import { sellItemSlice } from './SellItemModal/slice';

export const marketSection: SectionRecord = {
  name: 'market',
  screens: {
    Home: { path: 'nuvra.screens.market.home', load: () => import('./Home') },
    Buy: { path: 'nuvra.screens.market.buy', load: () => import('./Buy') },
    Sell: {
      path: 'nuvra.screens.market.sell',
      load: () => import('./Sell'),
      reducer: sellSlice.reducer,
    },
    ViewTemplateListings: {
      path: 'nuvra.screens.market.ViewTemplateListings',
      load: () => import('./ViewTemplateListings'),
    },
    ConfirmMarketListing: {
      path: 'nuvra.screens.market.ConfirmListing',
      load: () => import('./ConfirmMarketListing'),
    },
    ConfirmMarketPurchase: {
      path: 'nuvra.screens.market.ConfirmMarketPurchase',
      load: () => import('./ConfirmMarketPurchase'),
      reducer: confirmMarketPurchaseSlice.reducer,
    },
    SellItemModal: {
      path: 'nuvra.screens.market.sellItemModal',
      load: () => import('./SellItemModal'),
      reducer: sellItemSlice.reducer,
    },
    EditItemModal: {
      path: 'nuvra.screens.market.editItemModal',
      load: () => import('./EditItemModal'),
      reducer: editItemSlice.reducer,
    },
    Offers: { path: 'nuvra.screens.market.offers', load: () => import('./Offers') },
    Incoming: {
      path: 'nuvra.screens.market.incoming',
      load: () => import('./Incoming'),
      reducer: incomingSlice.reducer,
    },
    Outgoing: {
      path: 'nuvra.screens.market.outgoing',
      load: () => import('./Outgoing'),
      reducer: outgoingSlice.reducer,
    },
  },
};
