import { useEffect, useEffectEvent } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useIsShown } from '@/navigation/navigator';
import { MAINTENANCE } from '@/network/ApiError';
import { onForeground } from '@/platform/foreground';
import type { MatchKind } from './Home/slice';
import { pveLeaderboards } from './PVELeaderboard/slice';
import { pvpLeaderboards } from './PVPLeaderboard/slice';

const BOARDS = { pve: pveLeaderboards, pvp: pvpLeaderboards };

/**
 * Whether the service has closed a screen of the game for a while. Whoever looks in, or comes back to the app, asks
 * anew, once. `ownBoard`: the one that the screen shows. It is closed with that alone, others with the whole game.
 */
export function useMaintenance(ownBoard?: MatchKind): boolean {
  const dispatch = useAppDispatch();
  const isShown = useIsShown();
  const { isUnderMaintenance, closedBoards } = useAppSelector(({ screens }) => screens.game.Home);
  // Every tab of the game reads the challenges, and the open battles are read by themselves: these tell of it first.
  const isHinted = useAppSelector(({ screens: { game } }) =>
    [game.PVPChallenges.incomingChallenges, game.PVPOpenBattles.openBattles].some(
      ({ failed, reason }) => failed !== undefined && reason === MAINTENANCE,
    ),
  );
  const isClosed = ownBoard ? closedBoards.includes(ownBoard) : isUnderMaintenance;
  // A screen that shows a board has just heard it from there.
  const isTold = !ownBoard && (isUnderMaintenance || (isHinted && closedBoards.length === 0));

  const look = useEffectEvent(() => {
    if (!isClosed && !isTold) return;
    // Where either will do, not the one that was refused last.
    const board = ownBoard ?? (closedBoards.at(-1) === 'pve' ? 'pvp' : 'pve');
    dispatch(BOARDS[board].fetchUserLeaderboard('week'));
  });
  useEffect(() => {
    if (!isShown) return;
    look();
    return onForeground(() => look());
  }, [isShown, isTold]);
  return isClosed;
}
