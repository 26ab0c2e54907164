import { useEffect } from 'react';
import { useRunAt } from '@/components/ui/useRunAt';
import { refetchAfterOutage } from '@/core/liveEvents/refetchAfterOutage';
import { fetchUserFunds } from '@/core/session/operations';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { refetchFailed } from '@/data/queryClient';
import { itemsChangedAtService } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import { onForeground } from '@/platform/foreground';
import { refreshEvents } from '../ContentCalendar/slice';
import { getSpinnerTimeForUser } from './slice';

/** For whenever Home comes into sight: new events, and whatever has failed to come. */
export const refreshHome = (): Thunk => (dispatch, getState) => {
  if (getState().app.hasMissed) {
    dispatch(refetchAfterOutage());
  } else {
    refetchFailed();
    dispatch(refreshEvents());
  }
};

/** Home also comes into sight with the app; and while it is in sight, a new month may begin. */
export function useFreshHome(): void {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      onForeground(() => {
        // Another phone may have done much of which the service doesn't tell, such as a top-up or a free spin.
        itemsChangedAtService();
        dispatch(fetchUserFunds());
        dispatch(getSpinnerTimeForUser());
        dispatch(refreshHome());
      }),
    [dispatch],
  );

  const shown = useAppSelector(({ screens }) => screens.home.ContentCalendar.asked);
  const monthEnd = shown && Date.UTC(shown.year, shown.month);
  useRunAt([monthEnd], () => dispatch(refreshEvents()));
}
