import { createDealSlice, type DealState } from '../deals/dealSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'market/EditItemModal': DealState;
  }
}

export const editItemSlice = createDealSlice('edit');
