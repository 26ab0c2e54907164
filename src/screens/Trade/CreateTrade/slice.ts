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

/** `loading` counts what is on its way of an offer: while there is anything, no other may be sent. */
export interface CreateTradeState extends ScreenSlice, OfferedItems {
  validationMessage?: string;
  otherUserId?: number;
  /** Whose cards the pickers show; absent: the app's. */
  category?: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'trade/CreateTrade': CreateTradeState;
  }
}

const start: CreateTradeState = {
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

/** The trade that is being put together. */
export const createTradeSlice = createScreenSlice({
  name: 'nuvramobile/screens/trade/CreateTrade',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {
    /** The next builder may have opened meanwhile. */
    RESET: ({ loading, otherUserId }) => ({ ...start, loading, otherUserId }),
    /** What was chosen for somebody else isn't for this one. */
    SET_OTHER_USERID: (state, { payload: otherUserId }: PayloadAction<number>) =>
      state.otherUserId === otherUserId ? state : { ...start, loading: state.loading, otherUserId },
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
