/*
 * Registers the funds screens with their paths, on-demand imports and, for two of them, reducers,
 * and defines what the section loads ahead of its screens.
 */
import type { SectionRecord } from '@/core/registry/types';
import { confirmBuyFundProductSlice } from './ConfirmBuyFundProduct/purchaseFundProduct';
import { fetchFundProducts, fetchProducts, fundsSlice } from './Home/slice';
import { startCreditingPurchases } from './payments/creditReceipt';

export const fundsSection: SectionRecord = {
  name: 'funds',
  screens: {
    Home: { path: 'nuvra.funds.screens.home', load: () => import('./Home'), reducer: fundsSlice.reducer },
    FreePacks: { path: 'nuvra.funds.screens.FreePacks', load: () => import('./FreeDrop/FreePacks') },
    FreeSpin: { path: 'nuvra.funds.screens.FreeSpin', load: () => import('./FreeDrop/FreeSpin') },
    ConfirmBuyFundProduct: {
      path: 'nuvra.screens.funds.ConfirmBuyFundProduct',
      load: () => import('./ConfirmBuyFundProduct'),
      reducer: confirmBuyFundProductSlice.reducer,
    },
    CreatorCodeList: { path: 'nuvra.funds.screens.CreatorCodes', load: () => import('./CreatorCodeList') },
  },
  // Crediting starts here and not in a screen, so receipts left from an earlier run are sent
  // without the user opening one. The three dispatches don't wait for each other.
  preload: (dispatch) => {
    dispatch(fetchFundProducts());
    dispatch(fetchProducts());
    dispatch(startCreditingPurchases());
  },
};
