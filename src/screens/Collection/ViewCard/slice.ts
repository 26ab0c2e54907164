import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';
import type { Card, MarketListing } from '@/data/records';

export interface ViewCardState extends ScreenSlice {
  validationMessage?: string;
  marketCards?: MarketListing[];
  listedCardPrice?: MarketListing;
  /** The last card that was refetched after a change. */
  cardimg?: Card;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ViewCard': ViewCardState;
  }
}

const start: ViewCardState = { loading: 0, marketCards: [] };

/** `loading` is above 0 while one of the requests below or a change to the showcase is running. */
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

/** Refetches a card after a change. */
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
    // The service wraps the list in another array, which is empty if nothing is for sale.
    onSuccess: ({ market: [listings] }) => SET_MARKET_RESULTS(listings),
  });
