import { createDealSlice, type DealState } from '../deals/dealSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'market/ConfirmMarketPurchase': DealState;
  }
}

export const confirmMarketPurchaseSlice = createDealSlice('ConfirmMarketPurchase');
