import { Conflict, done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { OrderingSlice } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import { dataOf } from '@/core/slices/ask';
import type { Trade } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';

/** The trade's new status. Its maker can only cancel it, and the other user can accept or decline it. */
export type TradeAnswer = Exclude<Trade['status'], 'open'>;

interface Answer {
  /** Slice of the trade's screen, which disables its buttons while the answer is being sent. */
  slice: OrderingSlice;
  tradeId: number;
  status: TradeAnswer;
  /** The user's message when they decline a trade. */
  message?: string;
  /** Gets the answer that went through: it may be an earlier one whose response was lost. */
  onDone: (status: TradeAnswer) => AppAction;
}

const KINDS = {
  accepted: 'accept trade',
  declined: 'decline trade',
  cancelled: 'withdraw trade',
} as const;

export const answerTrade = ({ slice, tradeId, status, message, onDone }: Answer): AppAction =>
  sendOrder<undefined, TradeAnswer>({
    slice,
    kind: KINDS[status],
    name: `answer to trade ${tradeId}`,
    snapshot: status,
    request: {
      method: 'PATCH',
      url: status === 'accepted' ? 'trade/accept-offer' : 'trade/decline-offer',
      body: JSON.stringify({ tradeId, message }),
    },
    reconcilesWhenRefused: true,
    reconcile: async (ask, given, isRefused) => {
      const now = dataOf(await ask<Trade>({ url: `trade/${tradeId}` }))?.status;
      if (now === undefined) return UNKNOWN;
      if (given === 'accepted') return now === 'accepted' ? done() : NOT_DONE;
      if (now === 'accepted') return new Conflict(acceptedBefore());
      if (now === 'open') return NOT_DONE;
      // The trade has been declined or canceled. If the service refused this answer, the trade had ended before it:
      // return `NOT_DONE`, so that the app shows the service's reason.
      return isRefused ? NOT_DONE : done();
    },
    onDone: (_, given) => onDone(given),
    failedTitle: t('notification_notPossible', 'That didn’t work'),
  });

const acceptedBefore = () => t('notification_acceptedBefore', 'It’s already been accepted.');

interface Ending {
  status: TradeAnswer;
  message?: string;
}

export const createAnswers = <Open>(answer: (trade: Open, ending: Ending) => AppAction) => ({
  acceptOffer: (trade: Open) => answer(trade, { status: 'accepted' }),
  declineOffer: ({
    message,
    withdrawing = false,
    ...trade
  }: Open & { message?: string; withdrawing?: boolean }) =>
    answer(trade as Open, { status: withdrawing ? 'cancelled' : 'declined', message }),
});
