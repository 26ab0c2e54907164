import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';
import type { MarketListing, PackTemplate } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import type { ItemType } from '@/routes/collection';
import { sortByKeys } from '../sortByKeys';

export interface ViewGhostCardState extends ScreenSlice {
  validationMessage?: string;
  /** The template that the lists below belong to. */
  shown?: Wanted;
  /** The cheapest one first; absent until loaded. */
  marketListings?: MarketListing[];
  /** Ids of the packs that can contain the template; absent until loaded. */
  packIds?: number[];
}

interface Wanted {
  type: ItemType;
  templateId: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ViewGhostCard': ViewGhostCardState;
  }
}

const start: ViewGhostCardState = { loading: 0 };

export const viewGhostCardSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/ViewGhostCard',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  reducers: {
    /** Drops the data of the template that was shown last. */
    SHOW: ({ loading }, { payload }: PayloadAction<Wanted>) => ({ loading, shown: payload }),
    SET_PACK_IDS: (state, { payload }: PayloadAction<number[]>) => ({ ...state, packIds: payload }),
    SET_MARKET_LISTINGS: (state, { payload }: PayloadAction<MarketListing[]>) => ({
      ...state,
      marketListings: payload,
    }),
  },
});

const { SHOW, SET_PACK_IDS, SET_MARKET_LISTINGS } = viewGhostCardSlice.actions;

/** Dispatches an action with a response's data, unless the page has been opened again since the request. */
const ifStillShown =
  (wanted: Wanted | undefined, action: AppAction): Thunk =>
  (dispatch, getState) => {
    if (getState().screens.collection.ViewGhostCard.shown === wanted) dispatch(action);
  };

const getPacksForTemplate = (wanted: Wanted) => {
  const { type, templateId } = wanted;
  const key = type === 'card' ? 'cardTemplateIds' : 'stickerTemplateIds';
  return viewGhostCardSlice.request<PackTemplate[]>({
    url: 'packs/contains',
    query: { [key]: String(templateId) },
    onSuccess: (packs) => ifStillShown(wanted, SET_PACK_IDS(packs.map(({ id }) => id))),
  });
};

const getTemplateMarketListings = (wanted: Wanted) => {
  const { type, templateId } = wanted;
  return viewGhostCardSlice.request<{ market: MarketListing[][] }>({
    url: 'market/buy',
    query: { type, templateId },
    // The service wraps the list in another array, which is empty if nothing is for sale.
    onSuccess: ({ market: [listings = []] }) => {
      const cheapestFirst = sortByKeys(listings, ({ price }) => [Number(price)]);
      return ifStillShown(wanted, SET_MARKET_LISTINGS(cheapestFirst));
    },
  });
};

export const loadOffers = (): Thunk => (dispatch, getState) => {
  const { shown } = getState().screens.collection.ViewGhostCard;
  if (!shown) return;
  dispatch(viewGhostCardSlice.clearError());
  dispatch(getTemplateMarketListings(shown));
  dispatch(getPacksForTemplate(shown));
};

export const showOffers =
  (wanted: Wanted): Thunk =>
  (dispatch) => {
    dispatch(SHOW(wanted));
    dispatch(loadOffers());
  };
