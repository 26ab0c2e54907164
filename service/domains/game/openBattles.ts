import { DAY } from '../../world/time';
import type { World } from '../../world/World';
import { startingRosters } from '../rosters/book';
import type { ChallengeBook } from './challenges';

/**
 * Adds open battles by users that no one can sign in as. Each user opens a new one when the last one has expired or
 * been joined, but at most one a day.
 */
export function ensureOpenBattles(world: World, book: ChallengeBook) {
  const { clock, users } = world;
  for (const roster of startingRosters(world)) {
    const user = users.get(roster.userId);
    if (user.email) continue;
    const last = book.all().find(({ isOpenBattle, maker }) => isOpenBattle && maker.user === user);
    const isPlayed = last?.gameId !== undefined;
    if (last && clock.now() < (isPlayed ? Date.parse(last.created) + DAY : last.expires)) continue;
    if (last && !isPlayed) book.remove(last.id, user.id);
    book.add({ user, roster, bannedMapIds: [5, 6] }, undefined, '');
  }
}
