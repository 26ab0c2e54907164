import { CACHE_TIMES } from '../cacheTimes';
import { queryClient } from '../queryClient';
import type { Circuit } from '../records';
import { useInfiniteRequestWithJWT, useRequestWithJWT } from '../requests';
import {
  fetchLeaderboardRewards,
  fetchPveCircuit,
  fetchPveCircuits,
  fetchPveGames,
  fetchPveRosters,
  fetchPvpGames,
  fetchTeamsOfTheWeek,
  type GamesParams,
  type PveRostersParams,
} from './fetchers';

export const pveCircuitsKey = (...rest: [categoryId?: number]) => ['utPveCircuits', ...rest];

export const usePveCircuits = (categoryId: number) =>
  useRequestWithJWT(
    pveCircuitsKey(categoryId),
    (jwt) => fetchPveCircuits(jwt, categoryId),
    // Parts of one page ask for them one after the other.
    CACHE_TIMES.start,
  );

/** Begins like the key of the list, so that a match makes both out of date. */
export const pveCircuitKey = (circuitId: number | undefined) => [...pveCircuitsKey(), 'circuit', circuitId];

/** One circuit as it stands now. */
export const usePveCircuit = (circuitId: number | undefined) =>
  useRequestWithJWT(pveCircuitKey(circuitId), (jwt) => fetchPveCircuit(jwt, Number(circuitId)), {
    enabled: circuitId !== undefined,
  });

/** Shows at once what an answer has told of a circuit. */
export function setPveCircuit(
  circuitId: number,
  change: (circuit: Circuit | undefined) => Circuit | undefined,
) {
  queryClient.setQueriesData<Circuit>({ queryKey: pveCircuitKey(circuitId) }, change);
}

export const pveGamesKey = (...rest: [categoryId?: number, rosterId?: number, userId?: number]) => [
  'utPveGames',
  ...rest,
];

/** The matches of a roster against the service's own, newest first. */
export const usePveGames = (params: GamesParams) =>
  useInfiniteRequestWithJWT(pveGamesKey(params.categoryId, params.rosterId, params.userId), (jwt, page) =>
    fetchPveGames(jwt, params, page),
  );

export const pvpGamesKey = (...rest: [categoryId?: number, rosterId?: number, userId?: number]) => [
  'utPvpGames',
  ...rest,
];

/** Those that came from challenges between users. */
export const usePvpGames = (params: GamesParams) =>
  useInfiniteRequestWithJWT(pvpGamesKey(params.categoryId, params.rosterId, params.userId), (jwt, page) =>
    fetchPvpGames(jwt, params, page),
  );

export const pveRostersKey = (...rest: [categoryId?: number, idsOrTier?: readonly number[] | string]) => [
  'utPveRosters',
  ...rest,
];

/** While others are asked for, those that were there stay. An empty list of ids asks for nothing. */
export const usePveRosters = (params: PveRostersParams) =>
  useRequestWithJWT(pveRostersKey(params.categoryId, params.ids), (jwt) => fetchPveRosters(jwt, params), {
    enabled: params.ids.length !== 0,
    placeholderData: (known) => known,
  });

/** The service's best teams, each with the week in which it can be played. */
export const useTeamsOfTheWeek = (categoryId: number) =>
  useRequestWithJWT(pveRostersKey(categoryId, 'team_of_the_week'), (jwt) =>
    fetchTeamsOfTheWeek(jwt, categoryId),
  );

/** What the places of a board win: of a circuit's, or without one of the category's. */
export const useLeaderboardRewards = (categoryId: number, circuitId?: number) => {
  const board = circuitId === undefined ? { categoryId } : { circuitId };
  return useRequestWithJWT(['utLeaderboardRewards', board], (jwt) => fetchLeaderboardRewards(jwt, board));
};
