import { queryOptions } from '@tanstack/react-query';
import { RefreshRefused } from '@/network/ApiError';
import { MINUTE } from '@/platform/time';
import { queryClient } from './queryClient';

/** What queries need from the session. Injected by `core/store`. */
export const querySession = {
  renew: (): Promise<string | undefined> => Promise.reject(new Error('There is no store yet')),
  end: () => {},
};

export function logout(): void {
  querySession.end();
}

/** Returns null if the session has ended. */
export async function refreshJWT(): Promise<string | null> {
  try {
    return (await querySession.renew()) ?? null;
  } catch (error) {
    if (!(error instanceof RefreshRefused)) throw error;
    logout();
    return null;
  }
}

export const jwtQuery = queryOptions({
  queryKey: ['jwt'],
  queryFn: refreshJWT,
  staleTime: 60 * MINUTE,
  gcTime: 50 * MINUTE,
  // Each query requests the token again if this fails. Without a response, retrying here too would take minutes.
  retry: false,
});

/** The last token that `replaceExpiredJWT` returned, and when. */
let replacement: { jwt: string; at: number } | undefined;

/**
 * Call when the service refuses a token as expired. Returns a new one, or undefined if there is none.
 *
 * Doesn't replace a token that it returned less than a minute ago: if the service refused every token, the renewals
 * would never end.
 */
export async function replaceExpiredJWT(jwt: string): Promise<string | undefined> {
  // The difference may be negative: the phone's clock may have been set back.
  if (replacement?.jwt === jwt && Math.abs(Date.now() - replacement.at) < MINUTE) return undefined;
  const { queryKey } = jwtQuery;
  // The response may be late: the token may have been renewed since.
  if (queryClient.getQueryData(queryKey) === jwt) {
    void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
  }
  const renewed = await queryClient.fetchQuery(jwtQuery).catch(() => null);
  if (!renewed || renewed === jwt) return undefined;
  replacement = { jwt: renewed, at: Date.now() };
  return renewed;
}

/** Returns a function that says whether the session has ended since. Each sign-out and sign-in clears the cache. */
export function trackSession(): () => boolean {
  const find = () => queryClient.getQueryCache().find({ queryKey: jwtQuery.queryKey });
  const entry = find();
  return () => find() !== entry;
}
