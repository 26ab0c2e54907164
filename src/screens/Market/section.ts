import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';
import { sellSlice } from './Sell/slice';

export const marketSection: SectionRecord = {
  name: 'market',
  screens: {
    Home: { path: 'nuvra.screens.market.home', load: placeholder('Buy & Sell') },
    Buy: { path: 'nuvra.screens.market.buy', load: placeholder('Buy') },
    Sell: {
      path: 'nuvra.screens.market.sell',
      load: placeholder('Sell'),
      reducer: sellSlice.reducer,
    },
    ViewTemplateListings: {
      path: 'nuvra.screens.market.ViewTemplateListings',
      load: placeholder('Listings'),
    },
    ConfirmMarketListing: {
      path: 'nuvra.screens.market.ConfirmListing',
      load: placeholder('Market Listing'),
    },
    ConfirmMarketPurchase: {
      path: 'nuvra.screens.market.ConfirmMarketPurchase',
      load: placeholder('Market Purchase'),
    },
    SellItemModal: { path: 'nuvra.screens.market.sellItemModal', load: placeholder('Sell Item') },
    EditItemModal: { path: 'nuvra.screens.market.editItemModal', load: placeholder('Edit Item') },
    Offers: { path: 'nuvra.screens.market.offers', load: placeholder('Offers') },
    Incoming: { path: 'nuvra.screens.market.incoming', load: placeholder('Incoming') },
    Outgoing: { path: 'nuvra.screens.market.outgoing', load: placeholder('Outgoing') },
  },
};
