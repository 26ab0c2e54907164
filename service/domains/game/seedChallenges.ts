/*
 * Fills the challenge book with a past for the demo user and the rival: played battles first, then
 * unanswered challenges, then open battles. Each group is added inside clock.ago, which sets how
 * far back it lies.
 */
import { DEMO, RIVAL } from '../../world/seedUsers';
import { HOUR } from '../../world/time';
import type { World } from '../../world/World';
import { startingRosters } from '../rosters/book';
import type { ChallengeBook } from './challenges';
import { ensureOpenBattles } from './openBattles';

/** Enough for more than one page. */
const PLAYED_CHALLENGES = 28;
const UNSEEN_RESULTS = 2;

/** Seeds open battles to join, and challenges that the demo user has sent, received and played. */
export function seedChallenges(world: World, book: ChallengeBook) {
  const { users, clock } = world;
  const rosters = startingRosters(world);
  const sidesOf = (email: string) =>
    rosters.flatMap((roster) => {
      const user = users.get(roster.userId);
      return user.email === email ? [{ user, roster, bannedMapIds: [1, 2] }] : [];
    });
  // Both users need two starting rosters. If one is missing, nothing is seeded, not even the open
  // battles.
  const [demo, demoSecond] = sidesOf(DEMO.email);
  const [rival, rivalSecond] = sidesOf(RIVAL.email);
  if (!demo || !demoSecond || !rival || !rivalSecond) return;

  // Counts down, so the oldest battle (28 * 20 = 560 hours ago) is added first. The rival is the
  // maker when `count` divides by 3, which is 9 of the 28; counts 2 and 1 stay unseen.
  for (let count = PLAYED_CHALLENGES; count > 0; count--) {
    const [maker, other] = count % 3 === 0 ? [rival, demo] : [demo, rival];
    const answered = { ...other, bannedMapIds: [3, 4] };
    clock.ago(count * 20 * HOUR, () => {
      const battle = book.add(maker, answered, count % 4 === 0 ? 'Best of nine?' : '');
      book.play(battle, answered);
      battle.isSeen = count > UNSEEN_RESULTS;
    });
  }
  clock.ago(5 * HOUR, () => {
    book.add(rival, { ...demo, bannedMapIds: [] }, 'My night shift is wide awake.');
    book.add(rivalSecond, { ...demoSecond, bannedMapIds: [] }, '');
    book.add(demoSecond, { ...rival, bannedMapIds: [] }, 'Second team, first class.');
  });
  clock.ago(3 * HOUR, () => {
    book.add(demo, undefined, 'Anyone?');
    book.add(rival, undefined, 'Come on in!');
    ensureOpenBattles(world, book);
  });
}
