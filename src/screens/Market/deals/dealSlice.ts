import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';

/** The id of a listing or offer. Keys for anything else begin with a word, such as 'accept 7' or 'card 42'. */
export type DealKey = number | string;

export interface DealState extends ScreenSlice {
  validationMessage?: string;
  /** The listings, offers or items whose buttons show a spinner. */
  busy: DealKey[];
}

const NO_DEALS: DealState = { loading: 0, busy: [] };

/** `name` becomes part of the slice's action types. */
export const createDealSlice = (name: string) =>
  createScreenSlice({
    name: `nuvramobile/screens/market/${name}`,
    initialState: NO_DEALS,
    errorField: 'validationMessage',
    reducers: {
      SET_BUSY: (state, { payload }: PayloadAction<{ key: DealKey; isBusy: boolean }>) => {
        const others = state.busy.filter((key) => key !== payload.key);
        return { ...state, busy: payload.isBusy ? [...others, payload.key] : others };
      },
    },
  });

export type DealSlice = ReturnType<typeof createDealSlice>;
