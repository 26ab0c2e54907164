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
  <Data, Note = undefined>({ key, endsIt = false, ...order }: Deal<Data, Note>): Thunk =>
  (dispatch) => {
    const setBusy = (isBusy: boolean) => dispatch(order.slice.actions.SET_BUSY({ key, isBusy }));

    setBusy(true);
    dispatch(
      sendOrder({
        ...order,
        onDone: (...outcome) => {
          if (!endsIt) setBusy(false);
          return order.onDone(...outcome);
        },
        onFailed: (...failure) => {
          setBusy(false);
          order.onFailed?.(...failure);
        },
      }),
    );
  };
