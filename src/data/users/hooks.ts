import { keepPreviousData } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { MINUTE } from '@/platform/time';
import { useRequestWithJWT } from '../requests';
import { fetchUsernameUser } from './fetchers';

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
