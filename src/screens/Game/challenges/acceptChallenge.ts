import { beginMatch } from '@/core/liveEvents/celebrations';
import { queryClient } from '@/data/queryClient';
import { pvpGamesKey } from '@/data/queryHooks';
import type { Challenge, GameBreakdown } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { pvpLeaderboards } from '../PVPLeaderboard/slice';
import { selectMapBansSlice } from '../SelectMapBans/slice';
import { failed, noConnection } from '../SelectMapBans/startPVEBattle';

interface Acceptance {
  /** One that was made to the user, or an open battle. */
  challenge: Challenge;
  rosterId: number;
  /** Two. */
  bannedMapIds: readonly number[];
  onSuccess: (game: GameBreakdown) => void;
}

const { SET_CREATING } = selectMapBansSlice.actions;

/**
 * Lets the service play the match of a challenge. It is played only once: when nobody knows what became of an
 * earlier attempt, the next one is refused and the match found.
 */
export const acceptChallenge =
  ({ challenge, rosterId, bannedMapIds, onSuccess }: Acceptance): Thunk =>
  (dispatch, getState) => {
    if (getState().screens.game.SelectMapBans.creating) return;
    // The service tells at once what the match has brought.
    dispatch(beginMatch());
    dispatch(SET_CREATING(true));
    const show = present(onSuccess);
    dispatch(
      apiRequest<{ game: GameBreakdown }>({
        method: 'POST',
        url: `ultimate-team/pvp/challenges/${challenge.id}/accept`,
        body: JSON.stringify({ rosterId, bannedMapIds }),
        onSuccess: ({ game }) => show(game),
        onError: ({ response, message }) => findMatch(challenge, show, failed(response || message)),
        onNoAnswer: () => findMatch(challenge, show, failed(noConnection())),
      }),
    );
  };

const present =
  (onSuccess: Acceptance['onSuccess']) =>
  (game: GameBreakdown): Thunk =>
  (dispatch) => {
    void queryClient.invalidateQueries({ queryKey: pvpGamesKey() });
    onSuccess(game);
    dispatch(pvpLeaderboards.fetchUserLeaderboard('week'));
    dispatch(SET_CREATING(false));
  };

/** Looks whether the user has played it already. */
const findMatch =
  ({ id, user2 }: Challenge, onFound: (game: GameBreakdown) => AppAction, otherwise: AppAction): Thunk =>
  (dispatch, getState) => {
    const query = {
      categoryId: getState().app.category,
      challengeType: user2 ? 'private' : 'public',
      status: 'accepted',
      sent: false,
    };
    const read = <Data>(url: string, onSuccess: (data: Data) => AppAction, asked?: object) =>
      apiRequest<Data>({
        url,
        query: { ...asked },
        onSuccess,
        onError: () => otherwise,
        onNoAnswer: () => otherwise,
      });
    dispatch(
      read<{ challenges: Challenge[] }>(
        'ultimate-team/pvp/challenges',
        ({ challenges }) => {
          const gameId = recordsOf(challenges).find((one) => one.id === id)?.gameId;
          if (gameId === undefined) return otherwise;
          return read<{ game: GameBreakdown }>(`ultimate-team/pvp/games/${gameId}`, ({ game }) =>
            onFound(game),
          );
        },
        query,
      ),
    );
  };
