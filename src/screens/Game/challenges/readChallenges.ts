import { type Ask, askAllPages, dataOf } from '@/core/slices/ask';
import type { Challenge } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

export interface Kind {
  categoryId: number;
  /** Whether the challenges are for one user, or for everyone. */
  challengeType: 'private' | 'public';
  /** Whether the signed-in user has sent the challenges. Otherwise, they have received them. */
  sent: boolean;
}

type ChallengesResponse = { challenges: Challenge[] };

const url = 'ultimate-team/pvp/challenges';

export const OPEN_BATTLES = {
  url: 'ultimate-team/pvp/public-challenges',
  query: { minRosterRating: 0, maxRosterRating: 9_999_999 },
};

/** Challenges that no one has accepted yet; undefined if they can't be loaded. */
export async function readOpen(ask: Ask, kind: Kind): Promise<Challenge[] | undefined> {
  const query = { ...kind, status: 'open' };
  if (kind.challengeType === 'private') {
    const question = { url, query: { ...query, includeExpired: false } };
    return askAllPages(ask, question, ({ challenges }: ChallengesResponse) => challenges);
  }
  // Open battles aren't paged.
  const response = dataOf(await ask<ChallengesResponse>({ url, query }));
  return response && recordsOf(response.challenges);
}

/** Accepted challenges; undefined if they can't be loaded. They are in no particular order, so this reads all pages. */
export function readAccepted(ask: Ask, kind: Kind): Promise<Challenge[] | undefined> {
  // Leave out sent challenges whose result the user has seen. Keep all received ones: `seen` is about their sender.
  const unseen = kind.sent ? { seen: false } : {};
  const query = { ...kind, ...unseen, status: 'accepted', includeExpired: false };
  return askAllPages(ask, { url, query }, ({ challenges }: ChallengesResponse) => challenges);
}

/** Open battles of all other users; undefined if they can't be loaded. */
export async function readOpenBattles(ask: Ask, categoryId: number): Promise<Challenge[] | undefined> {
  const query = { ...OPEN_BATTLES.query, categoryId };
  const response = dataOf(await ask<ChallengesResponse>({ ...OPEN_BATTLES, query }));
  return response && recordsOf(response.challenges);
}
