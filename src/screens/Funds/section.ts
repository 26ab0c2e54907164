import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';
import { fetchFundProducts, fetchProducts, fundsSlice } from './Home/slice';

export const fundsSection: SectionRecord = {
  name: 'funds',
  screens: {
    Home: { path: 'nuvra.funds.screens.home', load: placeholder('Add Funds'), reducer: fundsSlice.reducer },
    FreePacks: { path: 'nuvra.funds.screens.FreePacks', load: placeholder('Free Packs') },
    FreeSpin: { path: 'nuvra.funds.screens.FreeSpin', load: placeholder('Free Spin') },
    ConfirmBuyFundProduct: {
      path: 'nuvra.screens.funds.ConfirmBuyFundProduct',
      load: placeholder('Buy Fund Product'),
    },
    CreatorCodeList: { path: 'nuvra.funds.screens.CreatorCodes', load: placeholder('Creator Codes') },
  },
  preload: (dispatch) => {
    dispatch(fetchFundProducts());
    dispatch(fetchProducts());
  },
};
