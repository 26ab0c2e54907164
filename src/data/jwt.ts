import { queryOptions } from '@tanstack/react-query';
import { API_BASE_URL } from '@/platform/config';
import { secondsToUtcDate } from '@/platform/dates';
import { platformName } from '@/platform/device';
import { transport } from '@/platform/http';
import { storage } from '@/platform/storage';
import { MINUTE } from '@/platform/time';
import { checkSuccess } from './fetchData';

/** What the cached road needs of the session above it; handed down once by the entry. */
export const sessionEnd = { endSession: () => {} };

interface RefreshAnswer {
  jwt: string;
  expires: number | string;
}

/** The cached road's sign-out, taken when the service refuses to renew its token. */
export function logout(): void {
  sessionEnd.endSession();
}

/** The token of every cached request, from the stored refresh token. Refused, the session is over. */
export async function refreshJWT(): Promise<string | null> {
  const refreshToken = await storage.getItem('new:jwt:refresh');
  const response = await transport.fetch(`${API_BASE_URL}auth/refresh-jwt`, {
    method: 'POST',
    body: JSON.stringify({ refreshToken, device: platformName }),
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
  });
  // A failure from here on is an answer, unless it is no JSON: then, as without any, the session stays.
  const envelope = await checkSuccess<RefreshAnswer>(response).catch((failure) => {
    if (failure instanceof Error) throw failure;
    return null;
  });
  if (!envelope || (await storage.getItem('new:jwt:refresh')) !== refreshToken) {
    if (!envelope) logout();
    return null;
  }
  const { jwt, expires } = envelope.data;
  const date = secondsToUtcDate(expires);
  if (date) await storage.setItem('new:jwt:expires', date);
  await storage.setItem('new:jwt:token', jwt);
  return jwt;
}

export const jwtQuery = queryOptions({
  queryKey: ['jwt'],
  queryFn: refreshJWT,
  staleTime: 60 * MINUTE,
  gcTime: 50 * MINUTE,
});
