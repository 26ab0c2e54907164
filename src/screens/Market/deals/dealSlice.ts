import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';

/** A listing or offer by its id; with a word before it where one slice knows several things of the same id. */
export type DealKey = number | string;

export interface DealState extends ScreenSlice {
  validationMessage?: string;
  /** The listings, offers or items that a request is about right now: their buttons wait. */
  busy: DealKey[];
}

const NO_DEALS: DealState = { loading: 0, busy: [] };

/** The slice of a market screen that buys, sells or answers. Its name is the rest of the action types. */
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
