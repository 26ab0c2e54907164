import { addNotification } from '@/core/notices/slice';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { answerTrade } from '../answerTrade';

declare module '@/core/state' {
  interface ScreenStates {
    'trade/ViewTransferRequest': ScreenSlice;
  }
}

/** Counts the answers that are on their way. */
export const viewTransferRequestSlice = createScreenSlice({
  name: 'nuvramobile/screens/trade/ViewTransferRequest',
  initialState,
  reducers: {},
});

interface Answer {
  tradeId: number;
  /** Leaves the request. */
  close: () => void;
}

const done = (close: () => void, title: string, subtitle: string) => (): Thunk => (dispatch) => {
  dispatch(addNotification({ title, subtitle }));
  close();
};

export const acceptOffer = ({ tradeId, close }: Answer): AppAction =>
  answerTrade({
    slice: viewTransferRequestSlice,
    tradeId,
    status: 'accepted',
    onDone: done(
      close,
      t('notification_transferRequestAccepted', 'Transfer request accepted'),
      t('notification_youAcceptedTransferRequest', 'You have accepted the card transfer request.'),
    ),
  });

/** By the owner a refusal, by whoever asked a withdrawal. */
export const declineOffer = ({
  tradeId,
  message,
  withdrawing = false,
  close,
}: Answer & { message?: string; withdrawing?: boolean }): AppAction =>
  answerTrade({
    slice: viewTransferRequestSlice,
    tradeId,
    status: withdrawing ? 'cancelled' : 'declined',
    message,
    onDone: withdrawing
      ? done(
          close,
          t('notification_transferWithdrawn', 'Transfer request withdrawn'),
          t('notification_youHaveWithdrawnTransfer', 'You have withdrawn your card transfer request.'),
        )
      : done(
          close,
          t('notification_transferDeclined', 'Transfer request declined'),
          t('notification_youHaveDeclinedTransfer', 'You have declined the card transfer request.'),
        ),
  });
