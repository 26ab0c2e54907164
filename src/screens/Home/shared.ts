import { ASK_ANEW } from '@/core/app/slice';
import { fromScreens } from '@/core/fromScreens';
import { handleSocketEvent } from '@/core/liveEvents/handleSocketEvent';
import { fetchUserFunds } from '@/core/session/operations';
import type { Session } from '@/core/session/slice';
import type { Thunk } from '@/network/types';
import { liveSocket } from '@/platform/liveSocket';
import { followPushChoice } from '@/screens/Nav/shared';
import { getSpinnerHistory } from './Home/slice';

/** The service is back: its answers may have been lost meanwhile, even those to the app's start. */
export const reloadHomeData = (): Thunk => (dispatch) => {
  dispatch(fromScreens.preloadSections());
  dispatch(getSpinnerHistory());
};

/**
 * At every start of a signed-in user: opens the live events and asks for what the first screens show. The
 * splash screen waits for the two answers about the prize wheel.
 */
export const preloadHomeData =
  ({ jwt }: Pick<Session, 'jwt'>): Thunk =>
  (dispatch) => {
    liveSocket.onEvent((event) => dispatch(handleSocketEvent(event)));
    liveSocket.connect(jwt);
    dispatch(ASK_ANEW());
    dispatch(fetchUserFunds());
    dispatch(fromScreens.preloadSections());
    dispatch(followPushChoice());
  };
