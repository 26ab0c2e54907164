import type { SeasonValue } from '@/core/app/slice';
import { handleSocketEvent } from '@/core/liveEvents/handleSocketEvent';
import { fetchUserFunds } from '@/core/session/operations';
import type { Session } from '@/core/session/slice';
import type { Thunk } from '@/network/types';
import { liveSocket } from '@/platform/liveSocket';
import { fetchFundProducts, fetchProducts } from '@/screens/Funds/shared';
import { reloadChallenges } from '@/screens/Game/shared';
import { fetchEventsAgain } from './ContentCalendar/slice';
import { getSpinnerDetails, getSpinnerHistory, getSpinnerTimeForUser } from './Home/slice';

/** What the first screens show, beside the balance. */
const loadFirstScreens =
  (category: number): Thunk =>
  (dispatch) => {
    dispatch(fetchFundProducts());
    dispatch(getSpinnerTimeForUser(category));
    dispatch(getSpinnerDetails());
    dispatch(reloadChallenges());
    dispatch(fetchProducts(category));
  };

/** The service is back: its answers may have been lost meanwhile, even those to the app's start. */
export const reloadHomeData = (): Thunk => (dispatch, getState) => {
  dispatch(loadFirstScreens(getState().app.category));
  dispatch(getSpinnerHistory());
  dispatch(fetchEventsAgain());
};

/**
 * At every start of a signed-in user: opens the live events and asks for what the first screens show. The
 * splash screen waits for the two answers about the prize wheel.
 */
export const preloadHomeData =
  ({
    category,
    jwt,
  }: Pick<Session, 'jwt' | 'user'> & { category: number; season: SeasonValue | undefined }): Thunk =>
  (dispatch) => {
    liveSocket.onEvent((event) => dispatch(handleSocketEvent(event)));
    liveSocket.connect(jwt);
    dispatch(fetchUserFunds());
    dispatch(loadFirstScreens(category));
  };
