import { CACHE_TIMES } from '../cacheTimes';
import { useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS } from '../userItems';
import {
  fetchAllUserOwnedCards,
  fetchMaps,
  fetchPlayersSummary,
  fetchUserRosters,
  fetchUTPlayers,
  type OwnedCardsParams,
  type PlayersSummaryParams,
} from './fetchers';

export const allUserOwnedCardsKey = (...rest: [params?: OwnedCardsParams]) => ['allUserOwnedCards', ...rest];

export const useAllUserOwnedCards = (params: OwnedCardsParams) =>
  useRequestWithJWT(allUserOwnedCardsKey(params), (jwt) => fetchAllUserOwnedCards(jwt, params), {
    ...CACHE_TIMES.catalogue,
    meta: SHOWS_ITEMS,
    // Comparing thousands of cards with the last answer, field by field, would hold up the screen.
    structuralSharing: false,
  });

export const playersSummaryKey = (...rest: [params?: PlayersSummaryParams]) => ['playersSummary', ...rest];

export const usePlayersSummary = (params: PlayersSummaryParams) =>
  useRequestWithJWT(playersSummaryKey(params), (jwt) => fetchPlayersSummary(jwt, params), {
    meta: SHOWS_ITEMS,
  });

export const mapsKey = (...rest: [categoryId?: number, mapId?: number]) => ['utMaps', ...rest];

export const useMaps = (categoryId: number) =>
  useRequestWithJWT(mapsKey(categoryId), (jwt) => fetchMaps(jwt, categoryId));

export const useMap = ({ categoryId, mapId }: { categoryId: number; mapId: number | undefined }) =>
  useRequestWithJWT(mapsKey(categoryId, mapId), (jwt) => fetchMaps(jwt, categoryId), {
    select: (maps) => maps.find(({ id }) => id === mapId),
  });

export const utPlayersKey = (...rest: [categoryId?: number]) => ['utPlayers', ...rest];

export const useUTPlayers = (categoryId: number) =>
  useRequestWithJWT(utPlayersKey(categoryId), (jwt) => fetchUTPlayers(jwt, categoryId));

export const userRostersKey = (...rest: [categoryId?: number, userId?: number, rosterId?: number]) => [
  'utUserRosters',
  ...rest,
];

interface RostersParams {
  categoryId: number;
  /** An opponent's too. */
  userId: number;
}

export const useUserRosters = ({ categoryId, userId }: RostersParams) =>
  useRequestWithJWT(userRostersKey(categoryId, userId), (jwt) => fetchUserRosters(jwt, categoryId, userId), {
    meta: SHOWS_ITEMS,
  });

export const useUserRoster = ({
  categoryId,
  userId,
  rosterId,
}: RostersParams & { rosterId: number | undefined }) =>
  useRequestWithJWT(
    userRostersKey(categoryId, userId, rosterId),
    (jwt) => fetchUserRosters(jwt, categoryId, userId),
    { meta: SHOWS_ITEMS, select: (rosters) => rosters.find(({ id }) => id === rosterId) },
  );
