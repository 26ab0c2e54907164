import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useIsShown } from '@/navigation/navigator';
import { MAINTENANCE } from '@/network/ApiError';
import { onReturnToFront } from '@/platform/front';
import { pveLeaderboards } from './PVELeaderboard/slice';
import { pvpLeaderboards } from './PVPLeaderboard/slice';

/** Whether the service has closed the game for a while. Whoever looks in, or comes back to the app, asks anew. */
export function useMaintenance(): boolean {
  const dispatch = useAppDispatch();
  const { isUnderMaintenance, closedBoard } = useAppSelector(({ screens }) => screens.game.Home);
  // Every tab of the game reads the challenges, so these tell of it first.
  const isHinted = useAppSelector(({ screens }) => {
    const { failed, reason } = screens.game.PVPChallenges.incomingChallenges;
    return failed !== undefined && reason === MAINTENANCE;
  });
  const boards = closedBoard === 'pvp' ? pvpLeaderboards : pveLeaderboards;
  const isAwaited = useIsShown() && (isUnderMaintenance || isHinted);
  useEffect(() => {
    if (!isAwaited) return;
    // The answer tells whether it is open again.
    const ask = () => void dispatch(boards.fetchUserLeaderboard('week'));
    ask();
    return onReturnToFront(ask);
  }, [dispatch, isAwaited, boards]);
  return isUnderMaintenance;
}
