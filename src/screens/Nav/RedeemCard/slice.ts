import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Card, User } from '@/data/records';

export interface RedeemCardState extends ScreenSlice {
  card: Card | null;
  cardTemplateUuid?: string;
  /** The card's owner. */
  user: User | null;
  /** Whether a request is running that claims the card or asks its owner for it. */
  sending: boolean;
}

declare module '@/core/state' {
  interface ScreenStates {
    'nav/RedeemCard': RedeemCardState;
  }
}

const start: RedeemCardState = { ...initialState, card: null, user: null, sending: false };

export const redeemCardSlice = createScreenSlice({
  name: 'nuvramobile/screens/Nav/RedeemCard',
  initialState: start,
  loadingEnds: 'atOnce',
  reducers: {
    SET_CARD: (state, { payload }: PayloadAction<Card>) => ({ ...state, card: payload }),
    SET_CARDTEMPLATE_UUID: (state, { payload }: PayloadAction<string | undefined>) => ({
      ...state,
      cardTemplateUuid: payload,
    }),
    SET_USER: (state, { payload }: PayloadAction<User>) => ({ ...state, user: payload }),
    SET_SENDING: (state, { payload }: PayloadAction<boolean>) => ({ ...state, sending: payload }),
    /** Clears the previous code's result. Keeps `loading`, because it counts requests that are still running. */
    START_OVER: ({ loading }) => ({ ...start, loading }),
  },
});

export const {
  SET_CARD: setCard,
  SET_CARDTEMPLATE_UUID: setCardTemplateUuid,
  SET_USER: setUser,
  SET_SENDING: setSending,
  START_OVER: startOver,
} = redeemCardSlice.actions;
