import { analyticsTrackEvent } from '@/core/analytics/actions';
import { addNotification } from '@/core/notices/slice';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { answerTrade } from '../answerTrade';

export interface ViewTradeState extends ScreenSlice {
  validationMessage?: string;
}

declare module '@/core/state' {
  interface ScreenStates {
    'trade/ViewTrade': ViewTradeState;
  }
}

/** Counts the answers that are on their way. */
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
  /** Leaves the trade. */
  close: () => void;
}

export const acceptOffer = ({ tradeId, userId, close }: Answer): AppAction =>
  answerTrade({
    slice: viewTradeSlice,
    tradeId,
    status: 'accepted',
    onDone: (): Thunk => (dispatch) => {
      dispatch(analyticsTrackEvent('Trade Completed', userId));
      dispatch(addNotification({ title: t('notification_youAcceptedTrade', 'You have accepted the trade') }));
      close();
    },
  });

/** By the receiver a refusal, by the maker a withdrawal. */
export const declineOffer = ({
  tradeId,
  userId,
  message,
  withdrawing = false,
  close,
}: Answer & { message?: string; withdrawing?: boolean }): AppAction =>
  answerTrade({
    slice: viewTradeSlice,
    tradeId,
    status: withdrawing ? 'cancelled' : 'declined',
    message,
    onDone: (): Thunk => (dispatch) => {
      dispatch(analyticsTrackEvent('Trade Cancelled', userId));
      dispatch(
        addNotification(
          withdrawing
            ? {
                title: t('notification_tradeWithdrawn', 'Trade Withdrawn'),
                subtitle: t('notification_youWithdrewTrade', 'You have withdrawn your trade offer.'),
              }
            : {
                title: t('notification_tradeDeclined', 'Trade Declined'),
                subtitle: t('notification_youDeclinedTrade', 'You have declined the trade.'),
              },
        ),
      );
      close();
    },
  });
