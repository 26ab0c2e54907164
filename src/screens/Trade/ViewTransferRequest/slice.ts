import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { addNotification } from '@/core/toasts/slice';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { answerTrade, createAnswers, type TradeAnswer } from '../answerTrade';

declare module '@/core/state' {
  interface ScreenStates {
    'trade/ViewTransferRequest': ScreenSlice;
  }
}

/** `loading` counts the transfer requests that are being accepted, declined or withdrawn. */
export const viewTransferRequestSlice = createScreenSlice({
  name: 'nuvramobile/screens/trade/ViewTransferRequest',
  initialState,
  reducers: {},
});

interface Answer {
  tradeId: number;
  /** Closes the request's screen. */
  close: () => void;
}

const toastOf = (status: TradeAnswer) =>
  ({
    accepted: {
      title: t('notification_transferRequestAccepted', 'Transfer request accepted'),
      subtitle: t('notification_youAcceptedTransferRequest', 'You have accepted the card transfer request.'),
    },
    declined: {
      title: t('notification_transferDeclined', 'Transfer request declined'),
      subtitle: t('notification_youHaveDeclinedTransfer', 'You have declined the card transfer request.'),
    },
    cancelled: {
      title: t('notification_transferWithdrawn', 'Transfer request withdrawn'),
      subtitle: t('notification_youHaveWithdrawnTransfer', 'You have withdrawn your card transfer request.'),
    },
  })[status];

export const { acceptOffer, declineOffer } = createAnswers(({ tradeId, close }: Answer, ending) =>
  answerTrade({
    slice: viewTransferRequestSlice,
    tradeId,
    ...ending,
    onDone:
      (status): Thunk =>
      (dispatch) => {
        dispatch(addNotification(toastOf(status)));
        close();
      },
  }),
);
