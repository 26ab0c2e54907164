/*
 * Brings Home's data up to date, on demand through `refreshHome` and on each return to the
 * foreground through `useHomeRefresh`. The hook also reloads the events when the calendar's month
 * ends, in case Home stays open past that moment.
 */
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

export const refreshHome = (): Thunk => (dispatch, getState) => {
  // While failed requests are on record, the outage thunk takes the place of the ordinary refresh,
  // so the two never run together.
  if (getState().app.hasFailedRequests) {
    dispatch(refetchAfterOutage());
  } else {
    refetchFailed();
    dispatch(refreshEvents());
  }
};

export function useHomeRefresh(): void {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      onForeground(() => {
        // The service's live events don't report everything that the user does on another phone, such as a free spin.
        itemsChangedAtService();
        dispatch(fetchUserFunds());
        dispatch(getSpinnerTimeForUser());
        dispatch(refreshHome());
      }),
    [dispatch],
  );

  const shown = useAppSelector(({ screens }) => screens.home.ContentCalendar.lastRequest);
  // `Date.UTC` counts months from 0, so a `month` of 5 gives 1 June, 00:00 UTC: the end of May if
  // the request counts from 1.
  const monthEnd = shown && Date.UTC(shown.year, shown.month);
  useRunAt([monthEnd], () => dispatch(refreshEvents()));
}
