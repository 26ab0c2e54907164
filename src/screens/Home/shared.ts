import { CLEAR_FAILED_REQUESTS } from '@/core/app/slice';
import { fromScreens } from '@/core/fromScreens';
import { handleSocketEvent } from '@/core/liveEvents/handleSocketEvent';
import { fetchUserFunds } from '@/core/session/operations';
import type { Session } from '@/core/session/slice';
import type { Thunk } from '@/network/types';
import { liveSocket } from '@/platform/liveSocket';
import { syncPushChoice } from '@/screens/Nav/shared';
import { getSpinnerHistory } from './Home/slice';

/**
 * Call this when the service is back after an outage. Reloads even what is usually only requested when the app starts.
 */
export const reloadHomeData = (): Thunk => (dispatch) => {
  dispatch(fromScreens.preloadSections());
  dispatch(getSpinnerHistory());
};

/** Called for signed-in users, unless they still have to confirm their email address. */
export const preloadHomeData =
  ({ jwt }: Pick<Session, 'jwt'>): Thunk =>
  (dispatch) => {
    liveSocket.onEvent((event) => dispatch(handleSocketEvent(event)));
    liveSocket.connect(jwt);
    dispatch(CLEAR_FAILED_REQUESTS());
    dispatch(fetchUserFunds());
    dispatch(fromScreens.preloadSections());
    dispatch(syncPushChoice());
  };
