/*
 * Connects the roster fetchers to the query cache. Each hook builds its key from the same
 * parameters that it passes to its fetcher, so different parameters never share an entry;
 * `useRequestWithJWT` adds the token. Hooks for a single map or roster select it from the cached
 * list instead of requesting it, and `setUserRosters` edits that list in place of a refetch.
 */
import { SECOND } from '@/platform/time';
import { CACHE_TIMES } from '../cacheTimes';
import { queryClient } from '../queryClient';
import type { UltimateTeamRoster } from '../records';
import { type RequestOptions, useRequestWithJWT } from '../requests';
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

/**
 * Without arguments, this is just `['allUserOwnedCards']`, a prefix that matches the entries for
 * all parameters. The rest parameter keeps a trailing `undefined` out of the key, which would
 * match none of them.
 */
export const allUserOwnedCardsKey = (...rest: [params?: OwnedCardsParams]) => ['allUserOwnedCards', ...rest];

export const useAllUserOwnedCards = (params: OwnedCardsParams) =>
  useRequestWithJWT(allUserOwnedCardsKey(params), (jwt) => fetchAllUserOwnedCards(jwt, params), {
    ...CACHE_TIMES.catalogue,
    meta: SHOWS_ITEMS,
    // Comparing thousands of cards with those of the last response would block the screen.
    structuralSharing: false,
  });

export const playersSummaryKey = (...rest: [params?: PlayersSummaryParams]) => ['playersSummary', ...rest];

export const usePlayersSummary = (params: PlayersSummaryParams) =>
  useRequestWithJWT(playersSummaryKey(params), (jwt) => fetchPlayersSummary(jwt, params), {
    meta: SHOWS_ITEMS,
  });

export const mapsKey = (...rest: [categoryId?: number]) => ['utMaps', ...rest];

export const useMaps = (categoryId: number) =>
  useRequestWithJWT(mapsKey(categoryId), (jwt) => fetchMaps(jwt, categoryId));

export const useMap = ({ categoryId, mapId }: { categoryId: number; mapId: number | undefined }) =>
  useRequestWithJWT(mapsKey(categoryId), (jwt) => fetchMaps(jwt, categoryId), {
    // Undefined if no map has this id, or if `mapId` is still undefined.
    select: (maps) => maps.find(({ id }) => id === mapId),
  });

export const utPlayersKey = (...rest: [categoryId?: number]) => ['utPlayers', ...rest];

export const useUTPlayers = (categoryId: number) =>
  useRequestWithJWT(utPlayersKey(categoryId), (jwt) => fetchUTPlayers(jwt, categoryId));

export const userRostersKey = (...rest: [categoryId?: number, userId?: number]) => ['utUserRosters', ...rest];

interface RostersParams {
  categoryId: number;
  userId: number;
}

/**
 * `meta` comes after the options, so a caller can't replace it by accident.
 */
const useRostersOf = <Selected>(
  { categoryId, userId }: RostersParams,
  options: RequestOptions<UltimateTeamRoster[], Selected>,
) =>
  useRequestWithJWT(userRostersKey(categoryId, userId), (jwt) => fetchUserRosters(jwt, categoryId, userId), {
    ...options,
    meta: SHOWS_ITEMS,
  });

export const useUserRosters = (params: RostersParams) => useRostersOf<UltimateTeamRoster[]>(params, {});

/** How often to refetch a roster while one of its cards levels up. The service's message about the end may get lost. */
const LEVEL_UP_POLL_INTERVAL = 15 * SECOND;

/**
 * While loading, `data` is undefined; null means that the list has loaded without this roster.
 */
export const useUserRoster = ({ rosterId, ...params }: RostersParams & { rosterId: number | undefined }) => {
  const find = (rosters: readonly UltimateTeamRoster[] = []) =>
    rosters.find(({ id }) => id === rosterId) ?? null;
  return useRostersOf(params, {
    select: find,
    // `state.data` is the whole list, before `select`, so the roster is looked up again. Polling
    // stops once none of its cards has this status, or when the roster is gone.
    refetchInterval: ({ state }) =>
      find(state.data)?.cards.some(({ card }) => card.status === 'ult_team_lvl') && LEVEL_UP_POLL_INTERVAL,
  });
};

/**
 * Changes the cached rosters for every token, as the key leaves the token out. Entries without
 * data stay untouched. `change` must return a new array and leave the old one as it is, or the
 * hooks may not notice the change.
 */
export function setUserRosters(
  { categoryId, userId }: RostersParams,
  change: (rosters: UltimateTeamRoster[]) => UltimateTeamRoster[],
): void {
  queryClient.setQueriesData<UltimateTeamRoster[]>(
    { queryKey: userRostersKey(categoryId, userId) },
    (rosters) => rosters && change(rosters),
  );
}
