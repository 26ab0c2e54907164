import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useIsShown } from '@/navigation/navigator';
import { MAINTENANCE } from '@/network/ApiError';
import { onReturnToFront } from '@/platform/front';
import { fetchUserLeaderboard } from './PVELeaderboard/slice';

/** Whether the service has closed the game for a while. Whoever looks in, or comes back to the app, asks anew. */
export function useMaintenance(): boolean {
  const dispatch = useAppDispatch();
  const isUnderMaintenance = useAppSelector(({ screens }) => screens.game.Home.isUnderMaintenance);
  // Every tab of the game reads the challenges, so these tell of it first.
  const isHinted = useAppSelector(({ screens }) => {
    const { failed, reason } = screens.game.PVPChallenges.incomingChallenges;
    return failed !== undefined && reason === MAINTENANCE;
  });
  const isAwaited = useIsShown() && (isUnderMaintenance || isHinted);
  useEffect(() => {
    if (!isAwaited) return;
    // The answer tells whether it is open again.
    const ask = () => void dispatch(fetchUserLeaderboard('week'));
    ask();
    return onReturnToFront(ask);
  }, [dispatch, isAwaited]);
  return isUnderMaintenance;
}
