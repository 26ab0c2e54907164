import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useIsShown } from '@/navigation/navigator';
import { onReturnToFront } from '@/platform/front';
import { fetchUserLeaderboard } from './PVELeaderboard/slice';

/** Whether the service has closed the game for a while. Whoever looks in, or comes back to the app, asks anew. */
export function useMaintenance(): boolean {
  const dispatch = useAppDispatch();
  const isUnderMaintenance = useAppSelector(({ screens }) => screens.game.Home.isUnderMaintenance);
  const isAwaited = useIsShown() && isUnderMaintenance;
  useEffect(() => {
    if (!isAwaited) return;
    // The answer tells whether it is open again.
    const ask = () => void dispatch(fetchUserLeaderboard('week'));
    ask();
    return onReturnToFront(ask);
  }, [dispatch, isAwaited]);
  return isUnderMaintenance;
}
