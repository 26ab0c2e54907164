import type { SeasonValue } from '@/core/app/slice';
import { handleSocketEvent } from '@/core/liveEvents/handleSocketEvent';
import { fetchUserFunds } from '@/core/session/operations';
import type { Session } from '@/core/session/slice';
import type { Thunk } from '@/network/types';
import { liveSocket } from '@/platform/liveSocket';
import { fetchFundProducts, fetchProducts } from '@/screens/Funds/shared';
import { reloadChallenges } from '@/screens/Game/shared';
import { getSpinnerDetails, getSpinnerTimeForUser } from './Home/slice';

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
    dispatch(fetchFundProducts());
    dispatch(getSpinnerTimeForUser(category));
    dispatch(getSpinnerDetails());
    dispatch(reloadChallenges());
    dispatch(fetchProducts(category));
  };
