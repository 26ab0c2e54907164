import type { Card } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { TradeDirection } from '@/routes/trade';
import { delistMarketItem } from '@/screens/Market/shared';
import { createTradeSlice } from './slice';

const { TOGGLE_CARD_IN, TOGGLE_CARD_OUT } = createTradeSlice.actions;

interface Choice {
  /** As the picker has it; to take a card out its id will do. */
  card?: Card;
  cardId: number;
  direction: TradeDirection;
}

/** Puts a card into the offer or takes it out. Nobody can buy an own card any more that has been offered. */
export const toggleCard =
  ({ card, cardId, direction }: Choice): Thunk =>
  (dispatch, getState) => {
    if (direction === 'in') {
      dispatch(TOGGLE_CARD_IN(cardId));
      return;
    }
    const isAdded = !getState().screens.trade.CreateTrade.cardsOut.includes(cardId);
    if (isAdded && card?.isMarketList && card.marketId) dispatch(delistMarketItem(card.marketId, { card }));
    dispatch(TOGGLE_CARD_OUT(cardId));
  };
