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
 * Whether a screen of the game is under maintenance. If so, this checks again whenever the user opens the screen or
 * returns to the app. `ownBoard` is for screens with a leaderboard: they depend on that one alone.
 */
export function useMaintenance(ownBoard?: MatchKind): boolean {
  const dispatch = useAppDispatch();
  const isShown = useIsShown();
  const { isUnderMaintenance, closedBoards } = useAppSelector(({ screens }) => screens.game.Home);
  // These lists load on more screens than the leaderboards do, so they are often the first to fail during maintenance.
  const hasListFailed = useAppSelector(({ screens: { game } }) =>
    [game.PVPChallenges.incomingChallenges, game.PVPOpenBattles.openBattles].some(
      ({ failed, reason }) => failed !== undefined && reason === MAINTENANCE,
    ),
  );
  const isClosed = ownBoard ? closedBoards.includes(ownBoard) : isUnderMaintenance;
  // Screens with a leaderboard don't need this: they load it anyway, which shows whether there is maintenance.
  const mayBeClosed = !ownBoard && (isUnderMaintenance || (hasListFailed && closedBoards.length === 0));

  const check = useEffectEvent(() => {
    if (!isClosed && !mayBeClosed) return;
    // A screen without a leaderboard can check either kind. Don't use the one that was refused last.
    const board = ownBoard ?? (closedBoards.at(-1) === 'pve' ? 'pvp' : 'pve');
    dispatch(BOARDS[board].fetchUserLeaderboard('week'));
  });
  useEffect(() => {
    if (!isShown) return;
    check();
    return onForeground(() => check());
  }, [isShown, mayBeClosed]);
  return isClosed;
}
