import { fetchData } from '../fetchData';
import type { Circuit, GameBreakdown, PveRoster } from '../records';
import { recordsOf } from '../recordsOf';

export const fetchPveCircuits = async (jwt: string, categoryId: number) =>
  recordsOf(
    (await fetchData<{ circuits: Circuit[] }>(jwt, 'ultimate-team/circuits/', { query: { categoryId } }))
      .circuits,
  );

export interface PveGamesParams {
  categoryId: number;
  rosterId: number;
  userId?: number;
}

export const fetchPveGames = async (
  jwt: string,
  { categoryId, rosterId, userId }: PveGamesParams,
  page?: number,
) => {
  const query = { categoryId, rosterId, userId, page };
  return recordsOf(
    (await fetchData<{ games: GameBreakdown[] }>(jwt, 'ultimate-team/pve/games/', { query })).games,
  );
};

export interface PveRostersParams {
  categoryId: number;
  tier?: 'team_of_the_week';
  ids?: readonly number[];
}

export const fetchPveRosters = async (jwt: string, { categoryId, tier, ids }: PveRostersParams) => {
  const query = { categoryId, tier, ids };
  return recordsOf(
    (await fetchData<{ rosters: PveRoster[] }>(jwt, 'ultimate-team/pve/rosters/', { query })).rosters,
  );
};
