import type { Order } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import type { Thunk } from '@/network/types';
import type { DealKey, DealSlice } from './dealSlice';

interface Deal<Data, Snapshot> extends Order<Data, Snapshot> {
  slice: DealSlice;
  /** The listing, offer or item that the deal is about. */
  key: DealKey;
  /** The listing or offer is gone afterwards: its buttons stay disabled until the list has been refetched. */
  endsIt?: boolean;
}

/** Sends an order on the market, and disables the buttons of what it is about. */
export const makeDeal =
  <Data = undefined, Snapshot = undefined>({
    key,
    endsIt = false,
    slice,
    ...order
  }: Deal<Data, Snapshot>): Thunk =>
  (dispatch) => {
    const setBusy = (isBusy: boolean) => slice.actions.SET_BUSY({ key, isBusy });
    dispatch(
      sendOrder({
        ...order,
        slice: { incrementLoading: () => setBusy(true), decrementLoading: () => setBusy(false) },
        onDone: (...outcome) => {
          if (endsIt) dispatch(setBusy(true));
          return order.onDone(...outcome);
        },
      }),
    );
  };
