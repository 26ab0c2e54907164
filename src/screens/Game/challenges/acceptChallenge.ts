import { beginMatch } from '@/core/liveEvents/celebrations';
import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { sendOrder } from '@/core/orders/sendOrder';
import { askThrough, dataOf } from '@/core/slices/ask';
import { queryClient } from '@/data/queryClient';
import { pvpGamesKey, userItemsChanged } from '@/data/queryHooks';
import type { Challenge, GameBreakdown } from '@/data/records';
import { isOpen } from '@/navigation/navigator';
import type { Thunk } from '@/network/types';
import { incomingChallenges } from '../PVPChallenges/slice';
import { pvpLeaderboards } from '../PVPLeaderboard/slice';
import { openBattles } from '../PVPOpenBattles/slice';
import { matchOrder, showMatch } from '../SelectMapBans/matchOrder';
import { selectMapBansSlice } from '../SelectMapBans/slice';
import { readAccepted, readOpen, readOpenBattles } from './readChallenges';

interface Acceptance {
  /** Component id of the screen for banning maps. */
  componentId: string;
  /** A challenge to the user, or an open battle. */
  challenge: Challenge;
  rosterId: number;
  /** Exactly two. */
  bannedMapIds: readonly number[];
  onSuccess: (game: GameBreakdown) => void;
  /** The challenge can't be accepted anymore, for example because it has expired or another user was faster. */
  onGone: () => void;
}

/** Accepts a challenge, and has the service play its match. */
export const acceptChallenge =
  ({ componentId, challenge, rosterId, bannedMapIds, onSuccess, onGone }: Acceptance): Thunk =>
  (dispatch, getState) => {
    const { app, screens } = getState();
    if (screens.game.SelectMapBans.creating) return;
    const { id, user2 } = challenge;
    const challengeType = user2 ? 'private' : 'public';
    const kind = { categoryId: app.category, challengeType, sent: false } as const;
    const order = matchOrder(dispatch);

    /** Leaves the screen for banning maps if the challenge is certain to be gone. */
    const leaveIfGone = async () => {
      const ask = askThrough(selectMapBansSlice, dispatch);
      const open = await (user2 ? readOpen(ask, kind) : readOpenBattles(ask, app.category));
      if (open?.every((one) => one.id !== id) && isOpen(componentId)) onGone();
    };

    // The new rank and completed quests arrive before the user has seen the match: hold them back.
    dispatch(beginMatch());
    dispatch(
      sendOrder<{ game: GameBreakdown }>({
        ...order,
        kind: 'accept challenge',
        name: `match of challenge ${id}`,
        request: {
          method: 'POST',
          url: `ultimate-team/pvp/challenges/${id}/accept`,
          body: JSON.stringify({ rosterId, bannedMapIds }),
        },
        // The service also refuses if the user has already accepted the challenge on another phone.
        reconcilesWhenRefused: true,
        reconcile: async (ask) => {
          const accepted = await readAccepted(ask, kind);
          if (!accepted) return UNKNOWN;
          const gameId = accepted.find((one) => one.id === id)?.gameId;
          if (!gameId) return NOT_DONE;
          const url = `ultimate-team/pvp/games/${gameId}`;
          const match = dataOf(await ask<{ game: GameBreakdown }>({ url }));
          return match ? done(match) : UNKNOWN;
        },
        onDone: ({ game }) => {
          dispatch(pvpLeaderboards.fetchUserLeaderboard('week'));
          return showMatch(componentId, () => onSuccess(game), { isInHistory: user2 !== undefined });
        },
        onFailed: (_, isRefused) => {
          order.onFailed();
          if (isRefused) void leaveIfGone();
        },
        refresh: () => {
          // Also refetches the rosters: the user may have changed the one for this match on another phone.
          userItemsChanged();
          void queryClient.invalidateQueries({ queryKey: pvpGamesKey() });
          // Refetch the list even if it isn't open: other screens show the number of received challenges.
          dispatch((user2 ? incomingChallenges : openBattles).renew());
        },
      }),
    );
  };
