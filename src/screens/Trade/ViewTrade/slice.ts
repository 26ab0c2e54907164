/*
 * Holds the state of the trade screen and builds the actions that answer an offer. Both go through
 * `answerTrade` with this slice, and afterwards `onDone` records the event, shows a notification
 * and closes the screen.
 */
import { analyticsTrackEvent } from '@/core/analytics/actions';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { addNotification } from '@/core/toasts/slice';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { answerTrade, createAnswers, type TradeAnswer } from '../answerTrade';

export interface ViewTradeState extends ScreenSlice {
  validationMessage?: string;
}

/**
 * Adds the state's type under its key, so that selectors elsewhere are typed. This has no effect
 * at runtime.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'trade/ViewTrade': ViewTradeState;
  }
}

/** `loading` counts the trades that are being accepted, declined or withdrawn. */
export const viewTradeSlice = createScreenSlice({
  name: 'nuvramobile/screens/trade/ViewTrade',
  initialState: initialState as ViewTradeState,
  errorField: 'validationMessage',
  reducers: {},
});

interface Answer {
  tradeId: number;
  /** The signed-in user. */
  userId: number;
  /** Closes the trade's screen. */
  close: () => void;
}

/**
 * Builds the texts anew on each call, so they are translated when the toast is shown and not when
 * the module loads. Each status of `TradeAnswer` needs an entry here.
 */
const toastOf = (status: TradeAnswer) =>
  ({
    accepted: { title: t('notification_youAcceptedTrade', 'You have accepted the trade') },
    declined: {
      title: t('notification_tradeDeclined', 'Trade Declined'),
      subtitle: t('notification_youDeclinedTrade', 'You have declined the trade.'),
    },
    cancelled: {
      title: t('notification_tradeWithdrawn', 'Trade Withdrawn'),
      subtitle: t('notification_youWithdrewTrade', 'You have withdrawn your trade offer.'),
    },
  })[status];

/**
 * Both actions share this function and differ in the `ending` they are given. `onDone` stands
 * after the spread, so the one written here applies.
 */
export const { acceptOffer, declineOffer } = createAnswers(({ tradeId, userId, close }: Answer, ending) =>
  answerTrade({
    slice: viewTradeSlice,
    tradeId,
    ...ending,
    onDone:
      (status): Thunk =>
      (dispatch) => {
        // Declining and withdrawing are recorded as the same event; only the toast tells them
        // apart.
        const event = status === 'accepted' ? 'Trade Completed' : 'Trade Cancelled';
        dispatch(analyticsTrackEvent(event, userId));
        dispatch(addNotification(toastOf(status)));
        close();
      },
  }),
);
