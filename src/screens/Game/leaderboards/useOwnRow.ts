import { useEffect, useEffectEvent } from 'react';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useIsShown } from '@/navigation/navigator';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { onForeground } from '@/platform/foreground';
import type { BoardName, Leaderboards } from './createLeaderboards';

/** The signed-in user's own row, read anew whenever something that shows it opens or comes back with the app. */
export function useOwnRow(boards: Leaderboards, { period, circuitId }: BoardName) {
  const { readBoard, readResetTime, fetchOwnRow, fetchLeaderboardResetTimes } = boards;
  const dispatch = useAppDispatch();
  const { own } = useAppSelector(readBoard({ period, circuitId }));

  useEffect(() => {
    dispatch(fetchOwnRow({ period, circuitId }));
  }, [dispatch, fetchOwnRow, period, circuitId]);

  // Others have played meanwhile, perhaps against the user.
  const isShown = useIsShown();
  const readAgain = useEffectEvent(() => dispatch(fetchOwnRow({ period, circuitId })));
  useEffect(() => (isShown ? onForeground(() => readAgain()) : undefined), [isShown]);

  const reloadOwn = () => {
    dispatch(fetchOwnRow({ period, circuitId }));
    dispatch(fetchLeaderboardResetTimes());
  };
  const resetTime = useAppSelector(readResetTime(period));
  useRunAt([resetTime], reloadOwn);
  useRetryOnRecovery(own === undefined || resetTime === undefined, reloadOwn);
  return { own, reloadOwn };
}
