import type { Order } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
import type { Thunk } from '@/network/types';
import type { DealKey, DealSlice } from './dealSlice';

interface Deal<Data, Note> extends Order<Data, Note> {
  slice: DealSlice;
  /** What it is about. */
  key: DealKey;
  /** What it is about is gone afterwards, so its buttons stay as they are until the list has been read again. */
  endsIt?: boolean;
}

/** One change on the market. */
export const makeDeal =
  <Data, Note = undefined>({ key, endsIt = false, slice, ...order }: Deal<Data, Note>): Thunk =>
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
