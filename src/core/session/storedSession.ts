import type { SeasonValue } from '@/core/app/slice';
import type { OwnUser } from '@/data/records';
import { logError } from '@/platform/log';
import { storage } from '@/platform/storage';
import type { Session } from './slice';

interface Stored {
  session: Partial<Session>;
  language: string | null;
  category: number;
  season: SeasonValue | undefined;
}

function parseUser(text: string | null): OwnUser | undefined {
  if (!text) return undefined;
  try {
    return JSON.parse(text) ?? undefined;
  } catch (error) {
    logError('The stored user cannot be read', error);
    return undefined;
  }
}

/**
 * Shows whether the stored user and tokens belong together. If a sign-in was only partly saved, the rest may still
 * be the previous user's.
 */
export const sessionMark = (user: OwnUser | undefined, refreshToken = '') =>
  `${user?.id}:${refreshToken.slice(-8)}`;

export async function readStored(): Promise<Stored> {
  const jwt = (await storage.getItem('new:jwt:token')) ?? undefined;
  const tokenExpires = (await storage.getItem('new:jwt:expires')) ?? undefined;
  const refreshToken = (await storage.getItem('new:jwt:refresh')) ?? undefined;
  const user = parseUser(await storage.getItem('new:user'));
  const mark = await storage.getItem('new:user:session');
  // Users who signed in with an older version of the app have no mark yet. If the user or the token is missing, the phone
  // may have failed to read it: keep the rest for the next start.
  const isMixed = Boolean(mark && user && refreshToken) && mark !== sessionMark(user, refreshToken);
  if (isMixed) {
    // If the tokens stayed, the next query would use them.
    void storage.removeItem('new:jwt:token');
    void storage.removeItem('new:jwt:refresh');
  }
  const language = await storage.getItem('user:language');
  const category = Number(await storage.getItem('category')) || 1;
  const season = await storage.getItem('season');
  return {
    session: isMixed ? {} : { jwt, tokenExpires, refreshToken, user },
    language,
    category,
    season: season && season !== 'null' && season !== 'undefined' ? season : undefined,
  };
}

export function writeStored(entries: Record<string, string | undefined>): void {
  for (const [key, value] of Object.entries(entries)) {
    if (value !== undefined) void storage.setItem(key, value);
  }
}
