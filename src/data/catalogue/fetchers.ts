import { fetchAllPages, fetchData } from '../fetchData';
import type { Player, Streamer, Team, UltimateTeamRole } from '../records';
import { recordsOf } from '../recordsOf';

interface PlayersPage {
  players: Player[];
  count: number;
}

export const fetchAllPlayers = (jwt: string, categoryId: number, role?: number, gameId?: number) =>
  fetchAllPages(
    async (page) => {
      const query = { categoryId, page, role, gameId };
      const { players, count } = await fetchData<PlayersPage>(jwt, 'players/', { query });
      return { items: recordsOf(players), count };
    },
    { pagesAtFirst: 2 },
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
    async (page) => {
      const query = { categoryId, page };
      const { streamers, count } = await fetchData<StreamersPage>(jwt, 'streamers/', { query });
      return { items: recordsOf(streamers), count };
    },
    { pagesAtFirst: 2 },
  );

export const fetchStreamers = async (jwt: string, page: number | undefined, categoryId: number) =>
  recordsOf(
    (await fetchData<StreamersPage>(jwt, 'streamers/', { query: { categoryId, page: page ?? 1 } })).streamers,
  );

export const fetchAllTeams = (jwt: string, categoryId: number, gameId?: number) =>
  fetchAllPages(
    async (page) => {
      const query = { categoryId, page, gameId };
      const { teams, count } = await fetchData<{ teams: Team[]; count: number }>(jwt, 'teams/', { query });
      return { items: recordsOf(teams), count };
    },
    { pagesAtFirst: 2 },
  );
