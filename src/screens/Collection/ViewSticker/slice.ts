import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';
import type { MarketListing } from '@/data/records';

export interface ViewStickerState extends ScreenSlice {
  validationMessage?: string;
  marketStickers?: MarketListing[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ViewSticker': ViewStickerState;
  }
}

const start: ViewStickerState = { loading: 0, marketStickers: [] };

export const viewStickerSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/ViewSticker',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {
    SET_MARKET_RESULTS: (state, { payload }: PayloadAction<MarketListing[] | undefined>) => ({
      ...state,
      marketStickers: payload,
    }),
  },
});

export const getMarketStickersForTemplate = ({ templateId }: { templateId: number }) =>
  viewStickerSlice.request<{ market: MarketListing[][] }>({
    url: 'market/buy',
    query: { type: 'sticker', templateId },
    // The service wraps the list in another array, which is empty if nothing is for sale.
    onSuccess: ({ market: [listings] }) => viewStickerSlice.actions.SET_MARKET_RESULTS(listings),
  });
