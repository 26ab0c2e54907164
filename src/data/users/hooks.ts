import { keepPreviousData } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { MINUTE } from '@/platform/time';
import { useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS } from '../userItems';
import {
  type BadgesQuery,
  type FollowersQuery,
  fetchFollowers,
  fetchUser,
  fetchUserBadges,
  fetchUsernameUser,
} from './fetchers';

/** How long the text must rest before the service is asked. */
const REST = 200;

function useRested(text: string): string {
  const [rested, setRested] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setRested(text), REST);
    return () => clearTimeout(timer);
  }, [text]);
  return rested;
}

/** Users whose name contains the text; nobody for no text. */
export function useUsernameLookup(text: string) {
  const username = useRested(text);
  return useRequestWithJWT(['useUsernameLookup', username], (jwt) => fetchUsernameUser(jwt, username), {
    enabled: username !== '',
    // The list stays while the next letters are looked up.
    placeholderData: username === '' ? undefined : keepPreviousData,
    gcTime: 4 * MINUTE,
    staleTime: 5 * MINUTE,
  });
}

export const userKey = (...rest: [userId?: number, categoryId?: number]) => ['useUser', ...rest];

/** A user as everybody sees them, with their rank in a category, and whether the signed-in user follows them. */
export const useUser = (userId: number, categoryId: number) =>
  useRequestWithJWT(userKey(userId, categoryId), (jwt) => fetchUser(jwt, userId, categoryId));

export const useFollowers = (query: FollowersQuery) =>
  useRequestWithJWT(['useFollowers', query], (jwt) => fetchFollowers(jwt, query));

/** All badges of a season: those that the user has not earned have no id, others an entry for each time. */
export const useUserBadges = (query: BadgesQuery) =>
  useRequestWithJWT(['userBadges', query], (jwt) => fetchUserBadges(jwt, query), { meta: SHOWS_ITEMS });
