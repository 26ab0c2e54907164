import { createDealSlice, type DealState } from '../deals/dealSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'market/Outgoing': DealState;
  }
}

export const outgoingSlice = createDealSlice('outgoing');
