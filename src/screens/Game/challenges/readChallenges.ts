import { type Ask, askForAll, dataOf } from '@/core/slices/ask';
import type { Challenge } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

export interface Kind {
  categoryId: number;
  /** To one user, or to everybody. */
  challengeType: 'private' | 'public';
  /** By the user, or to them. */
  sent: boolean;
}

type Answer = { challenges: Challenge[] };

const url = 'ultimate-team/pvp/challenges';

export const OPEN_BATTLES = {
  url: 'ultimate-team/pvp/public-challenges',
  query: { minRosterRating: 0, maxRosterRating: 9_999_999 },
};

/** Those that nobody has accepted yet; nothing when they can't be read. */
export async function readOpen(ask: Ask, kind: Kind): Promise<Challenge[] | undefined> {
  const query = { ...kind, status: 'open' };
  if (kind.challengeType === 'private') {
    const question = { url, query: { ...query, includeExpired: false } };
    return askForAll(ask, question, ({ challenges }: Answer) => challenges);
  }
  // Open battles come whole.
  const answer = dataOf(await ask<Answer>({ url, query }));
  return answer && recordsOf(answer.challenges);
}

/** Those that have been accepted; nothing when they can't be read. They come in any order, so all are read. */
export function readAccepted(ask: Ask, kind: Kind): Promise<Challenge[] | undefined> {
  // Only its sender ever marks one as seen.
  const unseen = kind.sent ? { seen: false } : {};
  const query = { ...kind, ...unseen, status: 'accepted', includeExpired: false };
  return askForAll(ask, { url, query }, ({ challenges }: Answer) => challenges);
}

/** What everybody else offers; nothing when that can't be read. */
export async function readOpenBattles(ask: Ask, categoryId: number): Promise<Challenge[] | undefined> {
  const query = { ...OPEN_BATTLES.query, categoryId };
  const answer = dataOf(await ask<Answer>({ ...OPEN_BATTLES, query }));
  return answer && recordsOf(answer.challenges);
}
