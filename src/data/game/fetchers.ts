import { fetchData } from '../fetchData';
import type { Circuit, LeaderboardReward, ListedGame, PveRoster, TeamOfTheWeekRoster } from '../records';
import { recordsOf } from '../recordsOf';

const withStages = (circuit: Circuit): Circuit => ({
  ...circuit,
  stages: recordsOf(circuit.stages, 'rewards', 'rosters'),
  allStages: recordsOf(circuit.allStages),
});

export async function fetchPveCircuits(jwt: string, categoryId: number) {
  const query = { categoryId };
  const response = await fetchData<{ circuits: Circuit[] }>(jwt, 'ultimate-team/circuits/', { query });
  return recordsOf(response.circuits).map(withStages);
}

export const fetchPveCircuit = async (jwt: string, circuitId: number) =>
  withStages((await fetchData<{ circuit: Circuit }>(jwt, `ultimate-team/circuits/${circuitId}`)).circuit);

export interface GamesParams {
  categoryId: number;
  rosterId: number;
  userId?: number;
}

const fetchGames = async (jwt: string, path: string, query: object) =>
  recordsOf((await fetchData<{ games: ListedGame[] }>(jwt, path, { query: { ...query } })).games);

export const fetchPveGames = (jwt: string, params: GamesParams, page = 1) =>
  fetchGames(jwt, 'ultimate-team/pve/games/', { ...params, page });

export const fetchPvpGames = (jwt: string, params: GamesParams, page = 1) =>
  fetchGames(jwt, 'ultimate-team/pvp/games/', { ...params, challengeType: 'private', page });

const fetchRosters = async <Roster>(jwt: string, query: Record<string, unknown>) =>
  recordsOf((await fetchData<{ rosters: Roster[] }>(jwt, 'ultimate-team/pve/rosters/', { query })).rosters);

export interface PveRostersParams {
  categoryId: number;
  ids: readonly number[];
}

export const fetchPveRosters = (jwt: string, { categoryId, ids }: PveRostersParams) =>
  fetchRosters<PveRoster>(jwt, { categoryId, ids: ids.join(',') });

export const fetchTeamsOfTheWeek = (jwt: string, categoryId: number) =>
  fetchRosters<TeamOfTheWeekRoster>(jwt, { categoryId, tier: 'team_of_the_week' });

export const fetchLeaderboardRewards = async (
  jwt: string,
  board: { circuitId: number } | { categoryId: number },
) => {
  const path = 'circuitId' in board ? `pve-circuit/${board.circuitId}` : `${board.categoryId}/pve`;
  return recordsOf(await fetchData<LeaderboardReward[]>(jwt, `ultimate-team/leaderboards/${path}/rewards`));
};
