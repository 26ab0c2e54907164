import { fetchData } from '../fetchData';
import type { Circuit, GameBreakdown, LeaderboardReward, PveRoster } from '../records';
import { recordsOf } from '../recordsOf';

export const fetchPveCircuits = async (jwt: string, categoryId: number) =>
  recordsOf(
    (await fetchData<{ circuits: Circuit[] }>(jwt, 'ultimate-team/circuits/', { query: { categoryId } }))
      .circuits,
  );

export const fetchPveCircuit = async (jwt: string, circuitId: number) =>
  (await fetchData<{ circuit: Circuit }>(jwt, `ultimate-team/circuits/${circuitId}`)).circuit;

export interface GamesParams {
  categoryId: number;
  rosterId: number;
  userId?: number;
}

const fetchGames = async (jwt: string, path: string, query: object) =>
  recordsOf((await fetchData<{ games: GameBreakdown[] }>(jwt, path, { query: { ...query } })).games);

export const fetchPveGames = (jwt: string, params: GamesParams, page?: number) =>
  fetchGames(jwt, 'ultimate-team/pve/games/', { ...params, page });

export const fetchPvpGames = (jwt: string, params: GamesParams, page?: number) =>
  fetchGames(jwt, 'ultimate-team/pvp/games/', { ...params, challengeType: 'private', page });

export interface PveRostersParams {
  categoryId: number;
  tier?: 'team_of_the_week';
  ids?: readonly number[];
}

export const fetchPveRosters = async (jwt: string, { categoryId, tier, ids }: PveRostersParams) => {
  const query = { categoryId, tier, ids: ids?.join(',') };
  return recordsOf(
    (await fetchData<{ rosters: PveRoster[] }>(jwt, 'ultimate-team/pve/rosters/', { query })).rosters,
  );
};

/** Of a circuit's board or of the category's. */
export const fetchLeaderboardRewards = async (
  jwt: string,
  board: { circuitId: number } | { categoryId: number },
) => {
  const path = 'circuitId' in board ? `pve-circuit/${board.circuitId}` : `${board.categoryId}/pve`;
  return recordsOf(await fetchData<LeaderboardReward[]>(jwt, `ultimate-team/leaderboards/${path}/rewards`));
};
