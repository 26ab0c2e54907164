import { CACHE_TIMES } from '../cacheTimes';
import type { Team } from '../records';
import { useInfiniteRequestWithJWT, useRequestWithJWT } from '../requests';
import {
  fetchAllPlayers,
  fetchAllStreamers,
  fetchAllTeams,
  fetchPlayerRoles,
  fetchPlayers,
  fetchStreamers,
} from './fetchers';

export const allPlayersKey = (...rest: [categoryId?: number]) => ['allplayers', ...rest];

export const useAllPlayers = (categoryId: number) =>
  useRequestWithJWT(
    allPlayersKey(categoryId),
    (jwt) => fetchAllPlayers(jwt, categoryId),
    CACHE_TIMES.catalogue,
  );

export const usePlayer = (categoryId: number, playerId: number) =>
  useRequestWithJWT(allPlayersKey(categoryId), (jwt) => fetchAllPlayers(jwt, categoryId), {
    ...CACHE_TIMES.catalogue,
    select: (players) => players.find(({ id }) => id === playerId),
  });

export const playersKey = (...rest: [categoryId?: number, role?: number]) => ['players', ...rest];

export const usePaginatedPlayers = (categoryId: number, role?: number) =>
  useInfiniteRequestWithJWT(playersKey(categoryId, role), (jwt, page) =>
    fetchPlayers(jwt, page, categoryId, role),
  );

export const playerRolesKey = (...rest: [categoryId?: number]) => ['playerRoles', ...rest];

export const usePlayerRoles = (categoryId: number) =>
  useRequestWithJWT(playerRolesKey(categoryId), (jwt) => fetchPlayerRoles(jwt, categoryId));

export const allStreamersKey = (...rest: [categoryId?: number]) => ['allstreamers', ...rest];

export const useAllStreamers = (categoryId: number) =>
  useRequestWithJWT(
    allStreamersKey(categoryId),
    (jwt) => fetchAllStreamers(jwt, categoryId),
    CACHE_TIMES.catalogue,
  );

export const useStreamer = (categoryId: number, streamerId: number) =>
  useRequestWithJWT(allStreamersKey(categoryId), (jwt) => fetchAllStreamers(jwt, categoryId), {
    ...CACHE_TIMES.catalogue,
    select: (streamers) => streamers.find(({ id }) => id === streamerId),
  });

export const streamersKey = (...rest: [categoryId?: number, extra?: unknown]) => ['streamers', ...rest];

/** Lists with a different `extra` load their pages independently. */
export const usePaginatedStreamers = (categoryId: number, extra?: unknown) =>
  useInfiniteRequestWithJWT(streamersKey(categoryId, extra), (jwt, page) =>
    fetchStreamers(jwt, page, categoryId),
  );

interface TeamsParams {
  categoryId: number;
  gameId?: number;
}

export const allTeamsKey = (...rest: [categoryId?: number, gameId?: number]) => ['allTeams', ...rest];

export const useAllTeams = ({ categoryId, gameId }: TeamsParams) =>
  useRequestWithJWT(
    allTeamsKey(categoryId, gameId),
    (jwt) => fetchAllTeams(jwt, categoryId, gameId),
    CACHE_TIMES.catalogue,
  );

const byId = (teams: readonly Team[]): Record<number, Team | undefined> =>
  Object.fromEntries(teams.map((team) => [team.id, team]));

export const useAllTeamsById = ({ categoryId, gameId }: TeamsParams) =>
  useRequestWithJWT(
    [...allTeamsKey(categoryId, gameId), 'byId'],
    (jwt) => fetchAllTeams(jwt, categoryId, gameId),
    { ...CACHE_TIMES.catalogue, select: byId },
  );

export const useTeam = ({ categoryId, gameId, teamId }: TeamsParams & { teamId: number | undefined }) =>
  useRequestWithJWT(allTeamsKey(categoryId, gameId), (jwt) => fetchAllTeams(jwt, categoryId, gameId), {
    ...CACHE_TIMES.catalogue,
    select: (teams) => teams.find(({ id }) => id === teamId),
  });
