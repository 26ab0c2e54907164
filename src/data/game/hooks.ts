import { useInfiniteRequestWithJWT, useRequestWithJWT } from '../requests';
import {
  fetchPveCircuits,
  fetchPveGames,
  fetchPveRosters,
  type PveGamesParams,
  type PveRostersParams,
} from './fetchers';

export const pveCircuitsKey = (...rest: [categoryId?: number]) => ['utPveCircuits', ...rest];

export const usePveCircuits = (categoryId: number) =>
  useRequestWithJWT(pveCircuitsKey(categoryId), (jwt) => fetchPveCircuits(jwt, categoryId));

export const pveGamesKey = (...rest: [categoryId?: number, rosterId?: number, userId?: number]) => [
  'utPveGames',
  ...rest,
];

/** The matches of a roster, newest first. */
export const usePveGames = (params: PveGamesParams) =>
  useInfiniteRequestWithJWT(pveGamesKey(params.categoryId, params.rosterId, params.userId), (jwt, page) =>
    fetchPveGames(jwt, params, page),
  );

export const pveRostersKey = (...rest: [categoryId?: number, tier?: string, ids?: readonly number[]]) => [
  'utPveRosters',
  ...rest,
];

export const usePveRosters = (params: PveRostersParams) =>
  useRequestWithJWT(pveRostersKey(params.categoryId, params.tier, params.ids), (jwt) =>
    fetchPveRosters(jwt, params),
  );
