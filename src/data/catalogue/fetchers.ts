import { FROM_ZERO_OR_ONE, fetchAllPages, fetchData, fetchPage } from '../fetchData';
import type { Player, Streamer, Team, UltimateTeamRole } from '../records';
import { recordsOf } from '../recordsOf';

interface PlayersPage {
  players: Player[];
  count: number;
}

export const fetchAllPlayers = (jwt: string, categoryId: number, role?: number, gameId?: number) =>
  fetchAllPages(
    (page) =>
      fetchPage(jwt, 'players/', { categoryId, page, role, gameId }, ({ players, count }: PlayersPage) => ({
        items: players,
        count,
      })),
    FROM_ZERO_OR_ONE,
  );

export const fetchPlayers = async (
  jwt: string,
  page: number | undefined,
  categoryId: number,
  role?: number,
  gameId?: number,
) => {
  const query = { categoryId, page: page ?? 1, role, gameId };
  return recordsOf((await fetchData<PlayersPage>(jwt, 'players/', { query })).players);
};

export const fetchPlayerRoles = async (jwt: string, categoryId: number) =>
  recordsOf(await fetchData<UltimateTeamRole[]>(jwt, 'players/roles', { query: { categoryId } }));

interface StreamersPage {
  streamers: Streamer[];
  count: number;
}

export const fetchAllStreamers = (jwt: string, categoryId: number) =>
  fetchAllPages(
    (page) =>
      fetchPage(jwt, 'streamers/', { categoryId, page }, ({ streamers, count }: StreamersPage) => ({
        items: streamers,
        count,
      })),
    FROM_ZERO_OR_ONE,
  );

export const fetchStreamers = async (jwt: string, page: number | undefined, categoryId: number) =>
  recordsOf(
    (await fetchData<StreamersPage>(jwt, 'streamers/', { query: { categoryId, page: page ?? 1 } })).streamers,
  );

interface TeamsPage {
  teams: Team[];
  count: number;
}

export const fetchAllTeams = (jwt: string, categoryId: number, gameId?: number) =>
  fetchAllPages(
    (page) =>
      fetchPage(jwt, 'teams/', { categoryId, page, gameId }, ({ teams, count }: TeamsPage) => ({
        items: teams,
        count,
      })),
    FROM_ZERO_OR_ONE,
  );
