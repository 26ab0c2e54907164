/*
 * Caches users, followers and badges, and searches for usernames while the user types. Some keys
 * contain whole query objects. Keys are compared by content, so an equal object built anew on the
 * next render finds the same entry.
 */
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

/** How long the user must stop typing before the search starts, in milliseconds. */
const DEBOUNCE_DELAY = 200;

/**
 * Returns the text once it has stayed the same for the delay. Each change cancels the running
 * timer: with changes at 0 and 150 ms, only the second gets through, at 350 ms.
 */
function useDebounced(text: string): string {
  const [debounced, setDebounced] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setDebounced(text), DEBOUNCE_DELAY);
    return () => clearTimeout(timer);
  }, [text]);
  return debounced;
}

/** Users whose names contain the text. */
export function useUsernameLookup(text: string) {
  // Key and request both use the delayed text. While it is empty, nothing is requested or shown;
  // otherwise the previous matches stay until new ones arrive.
  const username = useDebounced(text);
  return useRequestWithJWT(['useUsernameLookup', username], (jwt) => fetchUsernameUser(jwt, username), {
    enabled: username !== '',
    placeholderData: username === '' ? undefined : keepPreviousData,
    gcTime: 4 * MINUTE,
    staleTime: 5 * MINUTE,
  });
}

/**
 * With `userId` alone, this matches the user in every category.
 */
export const userKey = (...rest: [userId?: number, categoryId?: number]) => ['useUser', ...rest];

export const useUser = (userId: number, categoryId: number) =>
  useRequestWithJWT(userKey(userId, categoryId), (jwt) => fetchUser(jwt, userId, categoryId));

export const useFollowers = (query: FollowersQuery) =>
  useRequestWithJWT(['useFollowers', query], (jwt) => fetchFollowers(jwt, query));

/** All badges of a season, including those that the user hasn't earned. */
export const useUserBadges = (query: BadgesQuery) =>
  useRequestWithJWT(['userBadges', query], (jwt) => fetchUserBadges(jwt, query), { meta: SHOWS_ITEMS });
