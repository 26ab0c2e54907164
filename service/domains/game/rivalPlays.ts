/*
 * Lets the user `rival` act as an opponent, through development actions and, in a lively world, by
 * a timer. Both go through createRival, which reads and changes battles in the challenge book and
 * keeps no list of its own. Each run of the timer accepts the challenges that are due, marks
 * results as seen, may send a challenge, and then books the next run.
 */
import { Refusal, refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { DEMO, RIVAL } from '../../world/seedUsers';
import { MINUTE, SECOND } from '../../world/time';
import type { Account } from '../../world/users';
import type { World } from '../../world/World';
import { isPlayable, rosterBook, strengthOf } from '../rosters/book';
import { MAPS } from '../rosters/maps';
import { type Battle, challengeBook } from './challenges';

const LOOKS_EVERY = 5 * SECOND;
/** Nobody answers at once. */
const THINKS = 10 * SECOND;
const CHALLENGES_EVERY = 6 * MINUTE;

function createRival(world: World) {
  const { users } = world;
  const book = challengeBook(world);
  const rival = users.named(RIVAL.username);

  /** Somebody with their first roster that can play and two maps that are still free. */
  const sideOf = (user: Account, banned: readonly number[] = []) => {
    // Takes the first playable roster in the order of the roster book, and throws a Refusal if the
    // user has none.
    const roster =
      [...rosterBook(world).values()].find(
        ({ userId, slots }) => userId === user.id && isPlayable(strengthOf(world, slots)),
      ) ?? refuse('This user has no roster.');
    // With `banned` [1, 2], the result is the first two ids in MAPS other than 1 and 2, so a side
    // doesn't repeat the bans of its opponent.
    const free = MAPS.map(({ id }) => id).filter((id) => !banned.includes(id));
    return { user, roster, bannedMapIds: free.slice(0, 2) };
  };

  return {
    /** Newest first: what others have made that the rival may answer. */
    toAnswer: (): Battle[] =>
      book
        .all()
        .filter(
          ({ maker, other, gameId }) =>
            maker.user !== rival && gameId === undefined && (!other || other.user === rival),
        ),
    // The order of the spreads matters: the roster that was challenged replaces the one sideOf
    // picked. For an open battle rosterOf gives undefined, which spreads to nothing, so the picked
    // roster stays.
    accept: (battle: Battle) =>
      book.accept(battle, { ...sideOf(rival, battle.maker.bannedMapIds), ...rosterOf(battle) }),
    decline: ({ id }: Battle) => book.decline(id, rival.id),
    challenge: (user: Account) =>
      void book.challenge(sideOf(rival), { ...sideOf(user), bannedMapIds: [] }, 'Ready when you are.'),
    /** Newest first. */
    made: (): Battle[] => book.all().filter(({ maker }) => maker.user === rival),
    watchResults() {
      for (const { id, gameId, maker } of book.all()) {
        if (maker.user === rival && gameId !== undefined) book.markSeen(id, rival.id);
      }
    },
  };
}

/** The one that was challenged. */
const rosterOf = ({ other }: Battle) => other && { roster: other.roster };

/** Plays without being told to, so that whoever tries the app isn't alone. */
function letRivalPlay(world: World) {
  const { clock, users } = world;
  const rival = createRival(world);
  const start = clock.now();
  let nextChallenge = start + CHALLENGES_EVERY;

  /** What the world began with stays as it is, to be looked at. */
  const isNew = ({ created }: Battle) => new Date(created).getTime() >= start;
  // With looks at seconds 5, 10 and 15, a challenge made at second 1 is accepted at 15: at 10 it
  // isn't yet more than ten seconds old.
  const isDue = (battle: Battle) =>
    isNew(battle) && new Date(battle.created).getTime() < clock.now() - THINKS;

  /** A roster may have gone meanwhile. */
  function tryTo(play: () => void) {
    try {
      play();
    } catch (error) {
      // Anything but a Refusal is rethrown, and from `look` that would also skip booking the next
      // run.
      if (!(error instanceof Refusal)) throw error;
    }
  }

  function challengeSomebody() {
    if (clock.now() < nextChallenge) return;
    // Moved on before the conditions below are checked, so a turn skipped because a challenge is
    // still waiting costs another six minutes.
    nextChallenge = clock.now() + CHALLENGES_EVERY;
    // Challenges that are seeded, played or expired don't hold back a new one.
    const isWaiting = rival
      .made()
      .some((battle) => isNew(battle) && battle.gameId === undefined && battle.expires > clock.now());
    const demo = users.byEmail(DEMO.email);
    if (demo && !isWaiting) tryTo(() => rival.challenge(demo));
  }

  function look() {
    for (const battle of rival.toAnswer().filter(isDue)) tryTo(() => rival.accept(battle));
    rival.watchResults();
    challengeSomebody();
    clock.later('The second player looks for a match', LOOKS_EVERY, look);
  }
  clock.later('The second player looks for a match', LOOKS_EVERY, look);
}

/** The second player as an opponent, on demand and by itself. */
export const rivalPlays: Domain = ({ world, dev }) => {
  const rival = () => createRival(world);

  dev.action('rival-challenges', 'Second player: send a challenge', { user: 'collector' }, (input) =>
    rival().challenge(world.users.named(input.text('user'))),
  );
  dev.action(
    'rival-answers-challenge',
    'Second player: answer the newest challenge, or join the newest open battle',
    { user: 'collector', answer: ['accept', 'decline'] },
    (input) => {
      const maker = world.users.named(input.text('user'));
      // The list is newest first, so this finds the user's latest battle that the rival may
      // answer.
      const battle = rival()
        .toAnswer()
        .find((one) => one.maker.user === maker);
      if (!battle) return refuse('This user has no open challenge.');
      if (input.text('answer') === 'decline') rival().decline(battle);
      else rival().accept(battle);
    },
  );
  dev.action('rival-watches', 'Second player: look at the results of its challenges', {}, () =>
    rival().watchResults(),
  );

  if (world.isLively) letRivalPlay(world);
};
