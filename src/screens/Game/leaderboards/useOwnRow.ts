/*
 * Provides the user's own row of one leaderboard and keeps it up to date. It is fetched on mount
 * and when the board changes, and again on a return to the app, after a reset and after an outage.
 */
import { useEffect, useEffectEvent } from 'react';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useIsShown } from '@/navigation/navigator';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { onForeground } from '@/platform/foreground';
import type { BoardName, Leaderboards } from './createLeaderboards';

export function useOwnRow(boards: Leaderboards, { period, circuitId }: BoardName) {
  const { readBoard, readResetTime, fetchOwnRow, fetchLeaderboardResetTimes } = boards;
  const dispatch = useAppDispatch();
  const { own } = useAppSelector(readBoard({ period, circuitId }));

  // Depends on the two plain values, so a new but equal name object doesn't cause another request.
  useEffect(() => {
    dispatch(fetchOwnRow({ period, circuitId }));
  }, [dispatch, fetchOwnRow, period, circuitId]);

  // Refetch when the user returns to the app: other users may have overtaken them.
  const isShown = useIsShown();
  // Reads the latest board when called, so the subscription below needn't be renewed when the
  // board changes.
  const refetch = useEffectEvent(() => dispatch(fetchOwnRow({ period, circuitId })));
  useEffect(() => (isShown ? onForeground(() => refetch()) : undefined), [isShown]);

  // Fetches the next reset time along with the row, or the countdown would stay at the one that
  // has passed.
  const reloadOwn = () => {
    dispatch(fetchOwnRow({ period, circuitId }));
    dispatch(fetchLeaderboardResetTimes());
  };
  const resetTime = useAppSelector(readResetTime(period));
  useRunAt([resetTime], reloadOwn);
  // A null row has loaded, so an unranked user alone causes no retry.
  useRetryOnRecovery(own === undefined || resetTime === undefined, reloadOwn);
  return { own, reloadOwn };
}
