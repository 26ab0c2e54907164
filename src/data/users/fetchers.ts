/*
 * Requests users, username searches, follower lists and badges. The hooks use the query types as
 * parts of their cache keys, so whatever changes a response must be a field there.
 */
import { fetchData } from '../fetchData';
import type { Badge, User, UserWithFollowers } from '../records';
import { recordsOf } from '../recordsOf';

export const fetchUser = (jwt: string, userId: number, categoryId: number) =>
  fetchData<UserWithFollowers>(jwt, `users/user/${userId}`, { query: { categoryId } });

export const fetchUsernameUser = async (jwt: string, username: string) =>
  recordsOf(await fetchData<User[]>(jwt, 'users/search', { query: { username } }));

export interface FollowersQuery {
  userId: number;
  type: 'following' | 'followers';
  categoryId: number;
}

/** Returns an empty list if the service responds without data. */
export async function fetchFollowers(jwt: string, { userId, type, categoryId }: FollowersQuery) {
  // The choice between following and followers is sent as `list`.
  const query = { list: type, categoryId };
  const response = await fetchData<{ users: User[] } | undefined>(jwt, `followers/${userId}`, { query });
  return recordsOf(response?.users);
}

export interface BadgesQuery {
  userId: number;
  categoryId: number;
  season: string;
}

/**
 * `userId` goes into the path, and the rest becomes the query: `categoryId` and `season`. A field
 * added to `BadgesQuery` would be sent as well.
 */
export const fetchUserBadges = async (jwt: string, { userId, ...query }: BadgesQuery) =>
  recordsOf(
    (await fetchData<{ badges: Badge[] }>(jwt, `users/user/${userId}/badges`, { query })).badges,
    'group',
    'tier',
  );
