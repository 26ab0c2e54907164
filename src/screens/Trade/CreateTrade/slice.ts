import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { TradeDirection } from '@/routes/trade';

/** Ids of items, in the order in which they were added. */
interface OfferedItems {
  cardsIn: number[];
  cardsOut: number[];
  stickersIn: number[];
  stickersOut: number[];
  packsIn: number[];
  packsOut: number[];
}

/** While `loading` is above 0, an offer is being sent, and no other can be. */
export interface CreateTradeState extends ScreenSlice, OfferedItems {
  validationMessage?: string;
  otherUserId?: number;
  /** The category whose cards can be picked. By default, the app's current one. */
  category?: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'trade/CreateTrade': CreateTradeState;
  }
}

const emptyTrade: CreateTradeState = {
  ...initialState,
  cardsIn: [],
  cardsOut: [],
  stickersIn: [],
  stickersOut: [],
  packsIn: [],
  packsOut: [],
};

const toggle =
  (list: keyof OfferedItems) =>
  (state: CreateTradeState, { payload: id }: PayloadAction<number>): CreateTradeState => {
    const before = state[list];
    const after = before.includes(id) ? before.filter((one) => one !== id) : [...before, id];
    return { ...state, [list]: after };
  };

export const createTradeSlice = createScreenSlice({
  name: 'nuvramobile/screens/trade/CreateTrade',
  initialState: emptyTrade,
  errorField: 'validationMessage',
  reducers: {
    /** Keeps the other user, because the next `CreateTrade` screen may already be open. */
    RESET: ({ loading, otherUserId }) => ({ ...emptyTrade, loading, otherUserId }),
    /** Removes all items if they were picked for a trade with someone else. */
    SET_OTHER_USERID: (state, { payload: otherUserId }: PayloadAction<number>) =>
      state.otherUserId === otherUserId ? state : { ...emptyTrade, loading: state.loading, otherUserId },
    SET_CATEGORY: (state, { payload }: PayloadAction<number>) => ({ ...state, category: payload }),
    TOGGLE_CARD_IN: toggle('cardsIn'),
    TOGGLE_CARD_OUT: toggle('cardsOut'),
    TOGGLE_STICKER_IN: toggle('stickersIn'),
    TOGGLE_STICKER_OUT: toggle('stickersOut'),
    TOGGLE_PACK_IN: toggle('packsIn'),
    TOGGLE_PACK_OUT: toggle('packsOut'),
  },
});

const { actions } = createTradeSlice;

export const { RESET: reset, SET_OTHER_USERID: setOtherUserId, SET_CATEGORY: setCategory } = actions;

interface Side {
  direction: TradeDirection;
}

export const toggleSticker = ({ stickerId, direction }: Side & { stickerId: number }) =>
  (direction === 'in' ? actions.TOGGLE_STICKER_IN : actions.TOGGLE_STICKER_OUT)(stickerId);

export const togglePack = ({ packId, direction }: Side & { packId: number }) =>
  (direction === 'in' ? actions.TOGGLE_PACK_IN : actions.TOGGLE_PACK_OUT)(packId);
