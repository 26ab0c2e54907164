import type { Challenge } from '@/data/records';
import { popTo } from '@/navigation/navigator';
import type { Thunk } from '@/network/types';
import { openBattleMatchup, pushSelectMapBans } from '@/routes/matches';
import { acceptChallenge } from './acceptChallenge';

interface Options {
  challenge: Challenge;
  rosterId: number;
  /** Component id of the screen on top of which the user bans maps. */
  above: string;
  /** Component id of the screen with the list of challenges. The user returns there after the match. */
  listId: string;
}

export const playChallenge =
  ({ challenge, rosterId, above, listId }: Options): Thunk =>
  (dispatch) =>
    pushSelectMapBans(above, {
      rosterId,
      pvpBannedMapIds: challenge.user1BannedMapIds ?? [],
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
