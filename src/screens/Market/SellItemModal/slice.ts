import { createDealSlice, type DealState } from '../deals/dealSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'market/SellItemModal': DealState;
  }
}

/** The own listings share this prefix on purpose: their counters and busy items move together. */
export const sellItemSlice = createDealSlice('sell');
