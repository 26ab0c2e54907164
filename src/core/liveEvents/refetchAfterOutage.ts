import { getSettings } from '@/core/app/operations';
import { CLEAR_FAILED_REQUESTS } from '@/core/app/slice';
import { fromScreens } from '@/core/fromScreens';
import { fetchUserFunds } from '@/core/session/operations';
import { queryClient } from '@/data/queryClient';
import { ACHIEVEMENTS_KEY, alertsCountKey, alertsKey, userItemsChanged } from '@/data/queryHooks';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import type { Thunk } from '@/network/types';
import { retryFailedLanguages } from '@/translations/i18n';

/** Live events, which keep these queries up to date, may have been missed during the outage. */
const LIVE_KEYS: unknown[] = [ACHIEVEMENTS_KEY, ...alertsKey(), ...alertsCountKey()];

export const refetchAfterOutage = (): Thunk => (dispatch) => {
  // During the outage, another user may have accepted this user's trade offer, or bought one of their items.
  userItemsChanged();
  dispatch(CLEAR_FAILED_REQUESTS());
  retryFailedLanguages();
  dispatch(fetchUserFunds());
  dispatch(getSettings());
  dispatch(fromScreens.reloadHomeData());
  notifyServiceRecovered();
  queryClient.invalidateQueries({
    predicate: ({ queryKey, state }) => state.status === 'error' || LIVE_KEYS.includes(queryKey[0]),
  });
};
