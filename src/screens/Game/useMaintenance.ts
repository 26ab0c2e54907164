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
 * returns to the app. On a screen with a leaderboard (`ownBoard`), only that leaderboard's state counts.
 */
export function useMaintenance(ownBoard?: MatchKind): boolean {
  const dispatch = useAppDispatch();
  const isShown = useIsShown();
  const { isUnderMaintenance, closedBoards } = useAppSelector(({ screens }) => screens.game.Home);
  // Some screens load challenges or open battles, but no leaderboard. So these lists may be the first to fail during
  // maintenance.
  const hasListFailed = useAppSelector(({ screens: { game } }) =>
    [game.PVPChallenges.incomingChallenges, game.PVPOpenBattles.openBattles].some(
      ({ failed, reason }) => failed !== undefined && reason === MAINTENANCE,
    ),
  );
  const isClosed = ownBoard ? closedBoards.includes(ownBoard) : isUnderMaintenance;
  // Only for screens without a leaderboard. Others find out about maintenance when they load theirs.
  const mayBeClosed = !ownBoard && (isUnderMaintenance || (hasListFailed && closedBoards.length === 0));

  const check = useEffectEvent(() => {
    if (!isClosed && !mayBeClosed) return;
    // A screen without a leaderboard alternately checks the PvE and PvP leaderboards, because either may be available
    // first.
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
