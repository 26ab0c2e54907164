import { useEffect } from 'react';
import { useWhenPassed } from '@/components/ui/useWhenPassed';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useServiceReturn } from '@/network/useServiceReturn';
import type { BoardName, Leaderboards } from './createLeaderboards';

/** The signed-in user's own row, read anew whenever something that shows it opens. */
export function useOwnRow(boards: Leaderboards, { period, circuitId }: BoardName) {
  const { readBoard, readResetTime, fetchOwnRow, fetchLeaderboardResetTimes } = boards;
  const dispatch = useAppDispatch();
  const { own } = useAppSelector(readBoard({ period, circuitId }));

  useEffect(() => {
    dispatch(fetchOwnRow({ period, circuitId }));
  }, [dispatch, fetchOwnRow, period, circuitId]);

  const reloadOwn = () => {
    dispatch(fetchOwnRow({ period, circuitId }));
    dispatch(fetchLeaderboardResetTimes());
  };
  const resetTime = useAppSelector(readResetTime(period));
  useWhenPassed([resetTime], reloadOwn);
  useServiceReturn(own === undefined || resetTime === undefined, reloadOwn);
  return { own, reloadOwn };
}
