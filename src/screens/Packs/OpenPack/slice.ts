/*
 * Keeps the contents of the last opened pack in Redux and provides the action that opens one. The
 * action clears the old contents, sends the request, and on success stores the answer for the
 * screen to read.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { analyticsTrackEvent } from '@/core/analytics/actions';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { userItemsChanged } from '@/data/queryHooks';
import type { Pack, PackContents } from '@/data/records';
import type { Thunk } from '@/network/types';

export interface OpenPackState extends ScreenSlice {
  opened: PackContents;
}

declare module '@/core/state' {
  interface ScreenStates {
    'packs/OpenPack': OpenPackState;
  }
}

/**
 * Serves both as the initial state and as the value after clearing.
 */
const NOTHING: PackContents = { cards: [], stickers: [] };

const start: OpenPackState = { ...initialState, opened: NOTHING };

export const openPackSlice = createScreenSlice({
  name: 'nuvramobile/screens/packs/OpenPack',
  initialState: start,
  reducers: {
    // Without a payload, the contents are cleared.
    SET_OPENED: (state, { payload }: PayloadAction<PackContents | undefined>) => ({
      ...state,
      opened: payload ?? NOTHING,
    }),
  },
});

const setOpened = openPackSlice.actions.SET_OPENED;

/** Currently not used: screens call `useOpenPackMutation`. */
export const openPack =
  ({ id }: Pick<Pack, 'id'>): Thunk =>
  (dispatch, getState) => {
    // Comes first, so that the contents of the previous pack aren't shown during the request or
    // after a failed one.
    dispatch(setOpened());
    dispatch(
      openPackSlice.request<PackContents>({
        method: 'POST',
        url: 'packs/open2',
        body: JSON.stringify({ packId: id }),
        // This dispatch hides the outer one, but getState is still the outer one. It is called
        // when the answer arrives, so it reads the user of that moment.
        onSuccess: (contents) => (dispatch) => {
          userItemsChanged();
          dispatch(setOpened(contents));
          dispatch(analyticsTrackEvent('Pack Opened', getState().auth.user?.id ?? ''));
        },
      }),
    );
  };
