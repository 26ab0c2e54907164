import { beginMatch } from '@/core/liveEvents/celebrations';
import { askThrough, dataOf } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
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
  /** The ban screen's. */
  componentId: string;
  /** One that was made to the user, or an open battle. */
  challenge: Challenge;
  rosterId: number;
  /** Two. */
  bannedMapIds: readonly number[];
  onSuccess: (game: GameBreakdown) => void;
  /** Nobody can accept it any more: it was withdrawn, has expired, or somebody was faster. */
  onGone: () => void;
}

/** Lets the service play the match of a challenge. */
export const acceptChallenge =
  ({ componentId, challenge, rosterId, bannedMapIds, onSuccess, onGone }: Acceptance): Thunk =>
  (dispatch, getState) => {
    const { app, screens } = getState();
    if (screens.game.SelectMapBans.creating) return;
    const { id, user2 } = challenge;
    const challengeType = user2 ? 'private' : 'public';
    const kind = { categoryId: app.category, challengeType, sent: false } as const;
    const order = matchOrder(dispatch);

    /** Leaves the bans of a challenge that can't be accepted any more, as far as anybody tells. */
    const leaveIfGone = async () => {
      const ask = askThrough(selectMapBansSlice, dispatch);
      const open = await (user2 ? readOpen(ask, kind) : readOpenBattles(ask, app.category));
      if (open?.every((one) => one.id !== id) && isOpen(componentId)) onGone();
    };

    // The service tells at once what the match has brought.
    dispatch(beginMatch());
    dispatch(
      sendOrder<{ game: GameBreakdown }>({
        ...order,
        name: `match of challenge ${id}`,
        request: {
          method: 'POST',
          url: `ultimate-team/pvp/challenges/${id}/accept`,
          body: JSON.stringify({ rosterId, bannedMapIds }),
        },
        // It is played only once, perhaps from another phone of the user's.
        looksWhenRefused: true,
        findOut: async (ask) => {
          const accepted = await readAccepted(ask, kind);
          const gameId = accepted?.find((one) => one.id === id)?.gameId;
          return gameId ? dataOf(await ask({ url: `ultimate-team/pvp/games/${gameId}` })) : accepted && false;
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
          // The roster may have been changed on another phone.
          userItemsChanged();
          void queryClient.invalidateQueries({ queryKey: pvpGamesKey() });
          // The pages that lead to the challenges count them.
          dispatch((user2 ? incomingChallenges : openBattles).renew());
        },
      }),
    );
  };
