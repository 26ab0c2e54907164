import type { Challenge } from '@/data/records';
import { popTo } from '@/navigation/navigator';
import type { Thunk } from '@/network/types';
import { openBattleMatchup, pushSelectMapBans } from '@/routes/matches';
import { acceptChallenge } from './acceptChallenge';

interface Answer {
  challenge: Challenge;
  /** The user's, which plays. */
  rosterId: number;
  /** The screen above which the bans open. */
  above: string;
  /** The list of challenges, to which the match leads back. */
  listId: string;
}

/** Leads through the bans to the match of a challenge. */
export const playChallenge =
  ({ challenge, rosterId, above, listId }: Answer): Thunk =>
  (dispatch) =>
    pushSelectMapBans(above, {
      rosterId,
      pvpBannedMapIds: challenge.user1BannedMapIds,
      onConfirm: ({ componentId, userBannedMapIds }) =>
        dispatch(
          acceptChallenge({
            componentId,
            challenge,
            rosterId,
            bannedMapIds: userBannedMapIds,
            onSuccess: (breakdown) => openBattleMatchup(componentId, { breakdown, popToComponentId: listId }),
            onGone: () => popTo(listId),
          }),
        ),
    });
