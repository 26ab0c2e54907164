import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';
import type { Card, MarketListing } from '@/data/records';

export interface ViewCardState extends ScreenSlice {
  validationMessage?: string;
  /** The listings of the template that was asked for last. */
  marketCards?: MarketListing[];
  listedCardPrice?: MarketListing;
  /** The card that was read last after a change to it. */
  cardimg?: Card;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ViewCard': ViewCardState;
  }
}

const start: ViewCardState = { loading: 0, marketCards: [] };

/**
 * `loading` tells all screens that a card is being changed: the showcase and the token steps count in it too.
 */
export const viewCardSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/ViewCard',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {
    SET_MARKET_RESULTS: (state, { payload }: PayloadAction<MarketListing[] | undefined>) => ({
      ...state,
      marketCards: payload,
    }),
    SET_LISTED_CARD_PRICE: (state, { payload }: PayloadAction<MarketListing>) => ({
      ...state,
      listedCardPrice: payload,
    }),
    GET_CARD_IMG: (state, { payload }: PayloadAction<Card>) => ({ ...state, cardimg: payload }),
  },
});

const { SET_MARKET_RESULTS, SET_LISTED_CARD_PRICE, GET_CARD_IMG } = viewCardSlice.actions;

/** Reads a card after it has been changed. */
export const fetchCard = ({ cardId, onSuccess }: { cardId: number; onSuccess?: (card: Card) => void }) =>
  viewCardSlice.request<Card>({
    url: `cards/${cardId}`,
    onSuccess: (card) => {
      onSuccess?.(card);
      return GET_CARD_IMG(card);
    },
  });

export const fetchListedCardPrice = ({ marketId }: { marketId: number }) =>
  viewCardSlice.request<MarketListing>({
    url: `market/listed/${marketId}`,
    onSuccess: (listing) => SET_LISTED_CARD_PRICE(listing),
  });

export const getMarketCardsForTemplate = ({ templateId }: { templateId: number }) =>
  viewCardSlice.request<{ market: MarketListing[][] }>({
    url: 'market/buy',
    query: { type: 'card', templateId },
    // The whole list is the only element; there is none when nothing is for sale.
    onSuccess: ({ market: [listings] }) => SET_MARKET_RESULTS(listings),
  });
