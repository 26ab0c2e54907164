import { createDealSlice, type DealState } from '../deals/dealSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'market/Sell': DealState;
  }
}

/**
 * Has the same name as `sellItemSlice` on purpose: each of them also handles the other's actions, so their states are
 * the same.
 */
export const sellSlice = createDealSlice('sell');
