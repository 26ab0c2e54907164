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
    // Several parts of a screen need the circuits. They share one request.
    CACHE_TIMES.start,
  );

/**
 * Begins like the key of the list of circuits, so that invalidating the list after a match also invalidates each
 * circuit.
 */
export const pveCircuitKey = (circuitId: number | undefined) => [...pveCircuitsKey(), 'circuit', circuitId];

export const usePveCircuit = (circuitId: number | undefined) =>
  useRequestWithJWT(pveCircuitKey(circuitId), (jwt) => fetchPveCircuit(jwt, Number(circuitId)), {
    enabled: circuitId !== undefined,
  });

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

/** A roster's matches against opponents that the service plays, newest first. */
export const usePveGames = (params: GamesParams) =>
  useInfiniteRequestWithJWT(pveGamesKey(params.categoryId, params.rosterId, params.userId), (jwt, page) =>
    fetchPveGames(jwt, params, page),
  );

export const pvpGamesKey = (...rest: [categoryId?: number, rosterId?: number, userId?: number]) => [
  'utPvpGames',
  ...rest,
];

/** A roster's matches from private challenges. */
export const usePvpGames = (params: GamesParams) =>
  useInfiniteRequestWithJWT(pvpGamesKey(params.categoryId, params.rosterId, params.userId), (jwt, page) =>
    fetchPvpGames(jwt, params, page),
  );

export const pveRostersKey = (...rest: [categoryId?: number, idsOrTier?: readonly number[] | string]) => [
  'utPveRosters',
  ...rest,
];

/** Shows the previous opponents until others have loaded. */
export const usePveRosters = (params: PveRostersParams) =>
  useRequestWithJWT(pveRostersKey(params.categoryId, params.ids), (jwt) => fetchPveRosters(jwt, params), {
    enabled: params.ids.length !== 0,
    placeholderData: (known) => known,
  });

/** Opponents that can only be played between their `start` and `end`. */
export const useTeamsOfTheWeek = (categoryId: number) =>
  useRequestWithJWT(pveRostersKey(categoryId, 'team_of_the_week'), (jwt) =>
    fetchTeamsOfTheWeek(jwt, categoryId),
  );

export const useLeaderboardRewards = (categoryId: number, circuitId?: number) => {
  const board = circuitId === undefined ? { categoryId } : { circuitId };
  return useRequestWithJWT(['utLeaderboardRewards', board], (jwt) => fetchLeaderboardRewards(jwt, board));
};
