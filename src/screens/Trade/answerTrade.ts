import { dataOf } from '@/core/slices/ask';
import { type OrderingSlice, Overtaken } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
import type { Trade } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';

/** What the trade becomes: the maker cancels it, the other user accepts or declines it. */
export type TradeAnswer = Exclude<Trade['status'], 'open'>;

interface Answer {
  /** Counts the requests: while there are any, no other answer may be given. */
  slice: OrderingSlice;
  tradeId: number;
  status: TradeAnswer;
  /** To the maker, with a refusal. */
  message?: string;
  /** Gets the answer that was given, which may be an earlier one that was lost. */
  onDone: (status: TradeAnswer) => AppAction;
}

/** Ends an open trade. */
export const answerTrade = ({ slice, tradeId, status, message, onDone }: Answer): AppAction =>
  sendOrder<unknown, TradeAnswer>({
    slice,
    name: `answer to trade ${tradeId}`,
    note: status,
    request: {
      method: 'PATCH',
      url: status === 'accepted' ? 'trade/accept-offer' : 'trade/decline-offer',
      body: JSON.stringify({ tradeId, message }),
    },
    looksWhenRefused: true,
    findOut: async (ask, given, isRefused) => {
      const now = dataOf(await ask<Trade>({ url: `trade/${tradeId}` }))?.status;
      if (now === undefined) return undefined;
      if (given === 'accepted') return now === given;
      if (now === 'accepted') return new Overtaken(acceptedBefore());
      // What the service calls a refused or a withdrawn trade is for it to say. Who ended it before, it knows better.
      return now !== 'open' && !isRefused;
    },
    onDone: (_, given) => onDone(given),
    failedTitle: t('notification_notPossible', 'That didn’t work'),
  });

const acceptedBefore = () => t('notification_acceptedBefore', 'It’s already been accepted.');

interface Ending {
  status: TradeAnswer;
  message?: string;
}

/** The answers that a screen gives. */
export const answersOf = <Open>(answer: (trade: Open, ending: Ending) => AppAction) => ({
  acceptOffer: (trade: Open) => answer(trade, { status: 'accepted' }),
  /** By the receiver a refusal, by the maker a withdrawal. */
  declineOffer: ({
    message,
    withdrawing = false,
    ...trade
  }: Open & { message?: string; withdrawing?: boolean }) =>
    answer(trade as Open, { status: withdrawing ? 'cancelled' : 'declined', message }),
});
