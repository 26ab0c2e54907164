/*
 * Requests leaderboard rows and passes every response through `recordsOf` with 'user'. The
 * category and collection loaders differ only in the path that they hand to `fetchEntries`, while
 * the weekly leaderboard against the computer has its own path and row type.
 */
import { fetchData } from '../fetchData';
import { formatSeasonsParam } from '../format/seasons';
import type { GameLeaderboardEntry, LeaderboardListEntry } from '../records';
import { recordsOf } from '../recordsOf';

interface LeaderboardQuery {
  /** Whether only physical collections count. */
  physical?: boolean;
  /** If absent, all seasons count. */
  season?: string | number;
}

/**
 * Collection loaders pass no query, so `physical` and `season` are then undefined.
 */
const fetchEntries = async (jwt: string, path: string, { physical, season }: LeaderboardQuery = {}) =>
  recordsOf(
    await fetchData<LeaderboardListEntry[]>(jwt, `leaderboards/${path}`, {
      query: { physical, season: formatSeasonsParam(season) },
    }),
    'user',
  );

export const fetchLeaderbord = (jwt: string, categoryId: number, query?: LeaderboardQuery) =>
  fetchEntries(jwt, `categories/${categoryId}`, query);

/**
 * Category 3 and user 7 give the path `leaderboards/categories/3/users/7`.
 */
export const fetchUserLeaderbord = (
  jwt: string,
  categoryId: number,
  userId: number,
  query?: LeaderboardQuery,
) => fetchEntries(jwt, `categories/${categoryId}/users/${userId}`, query);

export const fetchLeaderbordCollection = (jwt: string, collectionId: number) =>
  fetchEntries(jwt, `collections/${collectionId}`);

/**
 * Takes the user before the collection, unlike the path. Both are numbers, so the compiler won't
 * notice if a caller swaps them.
 */
export const fetchUserLeaderbordCollection = (jwt: string, userId: number, collectionId: number) =>
  fetchEntries(jwt, `collections/${collectionId}/users/${userId}`);

/**
 * Loads a user's row on this week's leaderboard for matches against the computer. The response may include other rows.
 */
export const fetchUserPveLeaderboard = async (jwt: string, categoryId: number, userId: number) =>
  recordsOf(
    await fetchData<GameLeaderboardEntry[]>(
      jwt,
      `ultimate-team/leaderboards/${categoryId}/pve/user/${userId}`,
      { query: { type: 'week' } },
    ),
    'user',
  );
