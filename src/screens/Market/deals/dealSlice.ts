import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';

export interface DealState extends ScreenSlice {
  validationMessage?: string;
  /** The listings, offers or items that a request is about right now: their buttons wait. */
  busy: number[];
}

export const NO_DEALS: DealState = { loading: 0, busy: [] };

/** The slice of a market screen that buys, sells or answers. Its name is the rest of the action types. */
export const createDealSlice = (name: string) =>
  createScreenSlice({
    name: `nuvramobile/screens/market/${name}`,
    initialState: NO_DEALS,
    errorField: 'validationMessage',
    reducers: {
      SET_BUSY: (state, { payload }: PayloadAction<{ id: number; isBusy: boolean }>) => {
        const others = state.busy.filter((id) => id !== payload.id);
        return { ...state, busy: payload.isBusy ? [...others, payload.id] : others };
      },
    },
  });

export type DealSlice = ReturnType<typeof createDealSlice>;
