import type { Challenge } from '@/data/records';

export interface ChallengeSide {
  /** Absent, like the roster, until another user joins an open battle. */
  user?: Challenge['user2'];
  roster?: Challenge['user2Roster'];
  bannedMapIds: readonly number[];
}

const senderOf = ({ user1, user1Roster, user1BannedMapIds }: Challenge): ChallengeSide => ({
  user: user1,
  roster: user1Roster,
  bannedMapIds: user1BannedMapIds ?? [],
});

export const challengedOf = ({ user2, user2Roster, user2BannedMapIds }: Challenge): ChallengeSide => ({
  user: user2,
  roster: user2Roster,
  bannedMapIds: user2BannedMapIds ?? [],
});

/** Both sides, from top to bottom. Before the match, the sender is on top; after the match, the user's opponent. */
export function sidesOf(challenge: Challenge, userId: number | undefined): [ChallengeSide, ChallengeSide] {
  const [sender, challenged] = [senderOf(challenge), challengedOf(challenge)];
  const isChallengedFirst = Boolean(challenge.gameId) && challenge.user1.id === userId;
  return isChallengedFirst ? [challenged, sender] : [sender, challenged];
}
