import { createDealSlice, type DealState } from '../deals/dealSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'market/Incoming': DealState;
  }
}

export const incomingSlice = createDealSlice('incoming');
