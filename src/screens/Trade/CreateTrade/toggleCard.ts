/*
 * Adds a card to one side of the offer, or takes it out if it is there already. Outgoing cards
 * need an extra step, since a card that is for sale is delisted when it is added.
 */
import type { Card } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { TradeDirection } from '@/routes/trade';
import { delistMarketItem } from '@/screens/Market/shared';
import { createTradeSlice } from './slice';

const { TOGGLE_CARD_IN, TOGGLE_CARD_OUT } = createTradeSlice.actions;

interface Choice {
  /** Needed to add the user's own card: if it is for sale, its listing is removed. */
  card?: Card;
  cardId: number;
  direction: TradeDirection;
}

export const toggleCard =
  ({ card, cardId, direction }: Choice): Thunk =>
  (dispatch, getState) => {
    if (direction === 'in') {
      dispatch(TOGGLE_CARD_IN(cardId));
      return;
    }
    // Must be read before the toggle below, which changes the list. Taking a card out again
    // doesn't touch its listing.
    const isAdded = !getState().screens.trade.CreateTrade.cardsOut.includes(cardId);
    if (isAdded && card?.isMarketList && card.marketId) dispatch(delistMarketItem(card.marketId, { card }));
    dispatch(TOGGLE_CARD_OUT(cardId));
  };
