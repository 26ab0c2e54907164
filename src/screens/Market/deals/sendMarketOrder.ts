import type { Order } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import type { Thunk } from '@/network/types';
import type { DealKey, DealSlice } from './dealSlice';

interface Deal<Data, Snapshot> extends Order<Data, Snapshot> {
  slice: DealSlice;
  key: DealKey;
  /** The deal ends the listing or offer, so its buttons keep their spinners until its row disappears. */
  removesFromList?: boolean;
}

/** While the order is running, its `key` is in the slice's `busy` list. */
export const sendMarketOrder =
  <Data = undefined, Snapshot = undefined>({
    key,
    removesFromList = false,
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
          if (removesFromList) dispatch(setBusy(true));
          return order.onDone(...outcome);
        },
      }),
    );
  };
