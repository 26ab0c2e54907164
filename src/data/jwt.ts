import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '@/network/ApiClient';
import { RefreshRefused } from '@/network/ApiError';
import { storage } from '@/platform/storage';
import { MINUTE } from '@/platform/time';
import { queryClient } from './queryClient';

/** What the cached road needs of the session above it; handed down once by the entry. */
export const sessionEnd = { endSession: () => {} };

/** The cached road's sign-out, taken when the service refuses to renew its token. */
export function logout(): void {
  sessionEnd.endSession();
}

/** The token of every cached request, from the stored refresh token. Refused, the session is over. */
export async function refreshJWT(known?: string): Promise<string | null> {
  const refreshToken = known ?? (await storage.getItem('new:jwt:refresh'));
  /** Somebody else may have signed in meanwhile: what comes for the old session neither serves nor ends the new one. */
  const isOutlived = async () => (await storage.getItem('new:jwt:refresh')) !== refreshToken;
  try {
    const { jwt, tokenExpires } = await apiClient.refreshJWT({ refreshToken });
    if (await isOutlived()) return null;
    if (tokenExpires) void storage.setItem('new:jwt:expires', tokenExpires);
    void storage.setItem('new:jwt:token', jwt);
    return jwt;
  } catch (error) {
    if (!(error instanceof RefreshRefused)) throw error;
    if (!(await isOutlived())) logout();
    return null;
  }
}

export const jwtQuery = queryOptions({
  queryKey: ['jwt'],
  queryFn: () => refreshJWT(),
  staleTime: 60 * MINUTE,
  gcTime: 50 * MINUTE,
});

/** To be called before anything else is asked for: half of what the first screens show waits for the new token. */
export const renewFirst = (refreshToken: string) =>
  void queryClient.prefetchQuery({ ...jwtQuery, queryFn: () => refreshJWT(refreshToken) });

/** The service no longer takes this token, so the next request gets a new one. */
export function expireJWT(jwt: string | null | undefined): void {
  const { queryKey } = jwtQuery;
  // An answer to an earlier request may be late: by then there is a new one already.
  if (queryClient.getQueryData(queryKey) !== jwt) return;
  void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
}
