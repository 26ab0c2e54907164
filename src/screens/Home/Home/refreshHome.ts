import { useEffect } from 'react';
import { catchUp } from '@/core/liveEvents/catchUp';
import { useAppDispatch } from '@/core/store';
import { refetchFailed } from '@/data/queryClient';
import type { Thunk } from '@/network/types';
import { onReturnToFront } from '@/platform/front';
import { MINUTE } from '@/platform/time';
import { fetchEventsOfThisMonth, refreshEvents } from '../ContentCalendar/slice';

/** For whenever Home comes into sight: new events, and whatever has failed to come. */
export const refreshHome = (): Thunk => (dispatch, getState) => {
  if (getState().app.hasMissed) {
    dispatch(catchUp());
  } else {
    refetchFailed();
    dispatch(refreshEvents());
  }
};

/** Home also comes into sight with the app; and while it is in sight, a new month may begin. */
export function useFreshHome(): void {
  const dispatch = useAppDispatch();
  useEffect(() => onReturnToFront(() => dispatch(refreshHome())), [dispatch]);
  useEffect(() => {
    let month = new Date().getUTCMonth();
    const timer = setInterval(() => {
      if (new Date().getUTCMonth() === month) return;
      month = new Date().getUTCMonth();
      dispatch(fetchEventsOfThisMonth());
    }, MINUTE);
    return () => clearInterval(timer);
  }, [dispatch]);
}
