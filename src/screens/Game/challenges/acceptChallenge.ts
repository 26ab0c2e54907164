import { beginMatch } from '@/core/liveEvents/celebrations';
import { type Ask, askThrough, dataOf, saysNothing } from '@/core/slices/ask';
import { queryClient } from '@/data/queryClient';
import { pvpGamesKey } from '@/data/queryHooks';
import type { Challenge, GameBreakdown } from '@/data/records';
import type { Thunk } from '@/network/types';
import { incomingChallenges } from '../PVPChallenges/slice';
import { pvpLeaderboards } from '../PVPLeaderboard/slice';
import { notStarted, safeToRepeat } from '../SelectMapBans/notStarted';
import { selectMapBansSlice } from '../SelectMapBans/slice';
import { readAccepted, readOpen, readOpenBattles } from './readChallenges';

interface Acceptance {
  /** One that was made to the user, or an open battle. */
  challenge: Challenge;
  rosterId: number;
  /** Two. */
  bannedMapIds: readonly number[];
  onSuccess: (game: GameBreakdown) => void;
  /** Nobody can accept it any more: it was withdrawn, has expired, or somebody was faster. */
  onGone: () => void;
}

const { SET_CREATING } = selectMapBansSlice.actions;

/**
 * Lets the service play the match of a challenge. It is played only once: when nobody knows what became of an
 * earlier attempt, the next one is refused and the match found.
 */
export const acceptChallenge =
  ({ challenge, rosterId, bannedMapIds, onSuccess, onGone }: Acceptance): Thunk =>
  async (dispatch, getState) => {
    if (getState().screens.game.SelectMapBans.creating) return;
    // The service tells at once what the match has brought.
    dispatch(beginMatch());
    dispatch(SET_CREATING(true));
    const ask = askThrough(selectMapBansSlice, dispatch);
    const reply = await ask<{ game: GameBreakdown }>({
      method: 'POST',
      url: `ultimate-team/pvp/challenges/${challenge.id}/accept`,
      body: JSON.stringify({ rosterId, bannedMapIds }),
    });
    const { category } = getState().app;
    const game = 'data' in reply ? reply.data.game : await findMatch(challenge, ask, category);
    // The pages that lead to the challenges count them.
    dispatch(incomingChallenges.renew());
    if (!game) {
      // A service that is down may have played it: then the next try finds the match.
      const isRefused = 'refusal' in reply && !saysNothing(reply);
      const isGone = isRefused && !(await isOpen(challenge, ask, category));
      dispatch(notStarted('refusal' in reply ? reply.refusal : safeToRepeat()));
      if (isGone) onGone();
      return;
    }
    void queryClient.invalidateQueries({ queryKey: pvpGamesKey() });
    onSuccess(game);
    dispatch(pvpLeaderboards.fetchUserLeaderboard('week'));
    dispatch(SET_CREATING(false));
  };

/** Looks whether the user has played it already. */
async function findMatch({ id, user2 }: Challenge, ask: Ask, categoryId: number) {
  const challengeType = user2 ? 'private' : 'public';
  const accepted = await readAccepted(ask, { categoryId, challengeType, sent: false });
  const gameId = accepted?.find((one) => one.id === id)?.gameId;
  if (!gameId) return undefined;
  return dataOf(await ask<{ game: GameBreakdown }>({ url: `ultimate-team/pvp/games/${gameId}` }))?.game;
}

/** Whether it can still be accepted, as far as anybody tells. */
async function isOpen({ id, user2 }: Challenge, ask: Ask, categoryId: number): Promise<boolean> {
  const open = user2
    ? await readOpen(ask, { categoryId, challengeType: 'private', sent: false })
    : await readOpenBattles(ask, categoryId);
  return open === undefined || open.some((one) => one.id === id);
}
