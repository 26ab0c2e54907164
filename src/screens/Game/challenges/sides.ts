import type { Challenge } from '@/data/records';

/** Who takes part in a challenge, with what they have chosen. */
export interface ChallengeSide {
  /** Absent on an open battle until somebody joins; so is the roster. */
  user?: Challenge['user2'];
  roster?: Challenge['user2Roster'];
  bannedMapIds: readonly number[];
}

const makerOf = ({ user1, user1Roster, user1BannedMapIds }: Challenge): ChallengeSide => ({
  user: user1,
  roster: user1Roster,
  bannedMapIds: user1BannedMapIds ?? [],
});

export const challengedOf = ({ user2, user2Roster, user2BannedMapIds }: Challenge): ChallengeSide => ({
  user: user2,
  roster: user2Roster,
  bannedMapIds: user2BannedMapIds ?? [],
});

/** From top to bottom: the maker first, but once it has been played the opponent. */
export function sidesOf(challenge: Challenge, userId: number | undefined): [ChallengeSide, ChallengeSide] {
  const [maker, challenged] = [makerOf(challenge), challengedOf(challenge)];
  const isOwnFirst = Boolean(challenge.gameId) && challenge.user1.id === userId;
  return isOwnFirst ? [challenged, maker] : [maker, challenged];
}
