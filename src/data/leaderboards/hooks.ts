/*
 * Connects the leaderboard loaders to React Query. Each hook pairs a key from `leaderboardKey`
 * with a loader that receives the token from `useRequestWithJWT`. Whatever changes the response
 * must also be in the key, or different leaderboards would share a cache entry.
 */
import { CACHE_TIMES } from '../cacheTimes';
import type { LeaderboardListEntry } from '../records';
import { type SharedQuery, useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS } from '../userItems';
import {
  fetchLeaderbord,
  fetchLeaderbordCollection,
  fetchUserLeaderbord,
  fetchUserLeaderbordCollection,
  fetchUserPveLeaderboard,
} from './fetchers';

/**
 * Without arguments this is `['leaderboard']`, a prefix that matches the keys of all these
 * queries.
 */
export const leaderboardKey = (...rest: (string | number | boolean | undefined)[]) => [
  'leaderboard',
  ...rest,
];

export const useLeaderboard = (categoryId = 1, physical = false) =>
  useRequestWithJWT(
    leaderboardKey(categoryId, physical),
    (jwt) => fetchLeaderbord(jwt, categoryId, { physical }),
    { meta: SHOWS_ITEMS },
  );

/**
 * Returns the arguments for `useRequestWithJWT` as a tuple, so the query can be described outside
 * a hook. The key and the request both fall back to category 1: for user 7 without a category, the
 * key is `['leaderboard', 1, 7, false, undefined]`.
 */
export const userLeaderboardQuery = (
  categoryId: number | undefined,
  userId: number,
  physical = false,
  season?: string | number,
): SharedQuery<LeaderboardListEntry[]> => [
  leaderboardKey(categoryId ?? 1, userId, physical, season),
  (jwt) => fetchUserLeaderbord(jwt, categoryId ?? 1, userId, { physical, season }),
  { ...CACHE_TIMES.start, meta: SHOWS_ITEMS },
];

/** A user's row and those around it. Empty if the user isn't ranked. */
export const useUserLeaderboard = (...params: Parameters<typeof userLeaderboardQuery>) =>
  useRequestWithJWT(...userLeaderboardQuery(...params));

/**
 * The word 'collection' in the key keeps collection 5 apart from category 5.
 */
export const useCollectionLeaderboard = (collectionId: number) =>
  useRequestWithJWT(
    leaderboardKey('collection', collectionId),
    (jwt) => fetchLeaderbordCollection(jwt, collectionId),
    { meta: SHOWS_ITEMS },
  );

/**
 * The key has the collection first, but the loader takes the user first.
 */
export const useUserCollectionLeaderboard = (collectionId: number, userId: number) =>
  useRequestWithJWT(
    leaderboardKey('collection', collectionId, userId),
    (jwt) => fetchUserLeaderbordCollection(jwt, userId, collectionId),
    { meta: SHOWS_ITEMS },
  );

export const useUserPveLeaderboard = (categoryId: number, userId: number) =>
  useRequestWithJWT(leaderboardKey('pve', categoryId, userId), (jwt) =>
    fetchUserPveLeaderboard(jwt, categoryId, userId),
  );
