/*
 * Loads a user's cards and what the roster screens need, and returns plain lists. The cards come
 * in pages, which `fetchAllPages` joins; the other lists arrive in one response and pass through
 * `recordsOf`, which drops malformed entries and turns a missing list into an empty one. The
 * functions keep no state: the caller supplies the token, and errors pass through to it.
 */
import { FROM_ZERO_OR_ONE, fetchAllPages, fetchData, fetchPage } from '../fetchData';
import { formatSeasonsParam } from '../format/seasons';
import type { Card, GameMap, PlayerSummary, UltimateTeamRoster, UTPlayer } from '../records';
import { recordsOf } from '../recordsOf';

export interface OwnedCardsParams {
  userId: number;
  categoryId: number;
  season: string;
  playerIds?: readonly number[];
}

/** Copies of a card are sorted by mint batch and number, the best last. */
export const fetchAllUserOwnedCards = (
  jwt: string,
  { userId, categoryId, season, playerIds }: OwnedCardsParams,
) =>
  fetchAllPages((page) => {
    // Player ids 3 and 7 are sent as '3,7'. Without `playerIds` the value stays undefined, whereas
    // an empty array becomes an empty string.
    const query = {
      categoryId,
      season: formatSeasonsParam(season),
      playerIds: playerIds?.join(','),
      page,
    };
    const path = `cards/owned/users/${userId}/`;
    return fetchPage(jwt, path, query, ({ cards, total }: { cards: Card[]; total: number }) => ({
      items: cards,
      total,
    }));
  }, FROM_ZERO_OR_ONE);

export interface PlayersSummaryParams {
  userId: number;
  categoryId: number;
  season: string;
}

export const fetchPlayersSummary = async (
  jwt: string,
  { userId, categoryId, season }: PlayersSummaryParams,
) => {
  const path = `collections/users/${userId}/players-summary/`;
  const query = { categoryId, season: formatSeasonsParam(season) };
  return recordsOf((await fetchData<{ players: PlayerSummary[] }>(jwt, path, { query })).players);
};

export const fetchMaps = async (jwt: string, categoryId: number) =>
  recordsOf(
    (await fetchData<{ maps: GameMap[] }>(jwt, 'ultimate-team/maps/', { query: { categoryId } })).maps,
  );

export async function fetchUTPlayers(jwt: string, categoryId: number): Promise<UTPlayer[]> {
  const response = await fetchData<{ players?: UTPlayer[]; rosters?: UTPlayer[] }>(
    jwt,
    'ultimate-team/players/',
    {
      query: { categoryId },
    },
  );
  // `players` wins whenever it is present, even if empty; `rosters` counts only if `players` is
  // null or missing. With neither, the result is an empty list.
  return recordsOf(response.players ?? response.rosters);
}

export const fetchUserRosters = async (jwt: string, categoryId: number, userId: number) =>
  recordsOf(
    (
      await fetchData<{ rosters: UltimateTeamRoster[] }>(jwt, 'ultimate-team/rosters/', {
        query: { categoryId, userId },
      })
    ).rosters,
  );
