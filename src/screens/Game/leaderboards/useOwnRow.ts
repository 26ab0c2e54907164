import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { BoardName, Leaderboards } from './createLeaderboards';

/** The signed-in user's own row, read anew whenever something that shows it opens. */
export function useOwnRow({ readBoard, fetchOwnRow }: Leaderboards, { period, circuitId }: BoardName) {
  const dispatch = useAppDispatch();
  const { own } = useAppSelector(readBoard({ period, circuitId }));

  useEffect(() => {
    dispatch(fetchOwnRow({ period, circuitId }));
  }, [dispatch, fetchOwnRow, period, circuitId]);

  return { own, reloadOwn: () => dispatch(fetchOwnRow({ period, circuitId })) };
}
