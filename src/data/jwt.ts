import { queryOptions } from '@tanstack/react-query';
import { RefreshRefused } from '@/network/ApiError';
import { MINUTE } from '@/platform/time';
import { queryClient } from './queryClient';

/** What queries need from the session. Injected by `core/store`. */
export const session = {
  renew: (): Promise<string | undefined> => Promise.reject(new Error('There is no store yet')),
  end: () => {},
};

/** Signs out because the service refused to renew the token. */
export function logout(): void {
  session.end();
}

/** Renews the session token. Returns null if the session has ended. */
export async function refreshJWT(): Promise<string | null> {
  try {
    return (await session.renew()) ?? null;
  } catch (error) {
    if (!(error instanceof RefreshRefused)) throw error;
    logout();
    return null;
  }
}

/** The session token, which all requests need. */
export const jwtQuery = queryOptions({
  queryKey: ['jwt'],
  queryFn: refreshJWT,
  staleTime: 60 * MINUTE,
  gcTime: 50 * MINUTE,
});

/** The token that the service last refused as expired. */
let expired: string | null | undefined;

/** Call when the service refuses a token as expired: the next request renews it. */
export function expireJWT(jwt: string | null | undefined): void {
  expired = jwt;
  const { queryKey } = jwtQuery;
  // The response to an earlier request may be late: the token may have been renewed since.
  if (queryClient.getQueryData(queryKey) !== jwt) return;
  void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
}

export const hasExpired = (jwt: string) => jwt === expired;
