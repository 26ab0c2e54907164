import { createDealSlice, type DealState } from '../deals/dealSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'market/Sell': DealState;
  }
}

/** The form that lists an item shares this prefix on purpose: their counters and busy items move together. */
export const sellSlice = createDealSlice('sell');
