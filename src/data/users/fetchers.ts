import { fetchData } from '../fetchData';
import type { Badge, User, UserWithFollowers } from '../records';
import { recordsOf } from '../recordsOf';

export const fetchUser = (jwt: string, userId: number) =>
  fetchData<UserWithFollowers>(jwt, `users/user/${userId}`);

export const fetchUsernameUser = async (jwt: string, username: string) =>
  recordsOf(await fetchData<User[]>(jwt, 'users/search', { query: { username } }));

export interface FollowersQuery {
  userId: number;
  /** Whom that user follows, or who follows them. */
  type: 'following' | 'followers';
  categoryId: number;
}

export const fetchFollowers = async (jwt: string, { userId, type, categoryId }: FollowersQuery) =>
  recordsOf(
    (await fetchData<{ users: User[] }>(jwt, `followers/${userId}`, { query: { list: type, categoryId } }))
      .users,
  );

export interface BadgesQuery {
  userId: number;
  categoryId: number;
  season: string;
}

export const fetchUserBadges = async (jwt: string, { userId, ...query }: BadgesQuery) =>
  recordsOf((await fetchData<{ badges: Badge[] }>(jwt, `users/user/${userId}/badges`, { query })).badges);
