import { Refusal, refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { DEMO, RIVAL } from '../../world/seedUsers';
import { MINUTE, SECOND } from '../../world/time';
import type { Account } from '../../world/users';
import type { World } from '../../world/World';
import { isPlayable, rosterBook, strengthOf } from '../rosters/book';
import { MAPS } from '../rosters/maps';
import { type Battle, challengeBook } from './challenges';

const CHECK_INTERVAL = 5 * SECOND;
/** Wait this long before responding, as a person would. */
const RESPONSE_DELAY = 10 * SECOND;
const CHALLENGE_INTERVAL = 6 * MINUTE;

function createRival(world: World) {
  const { users } = world;
  const book = challengeBook(world);
  const rival = users.named(RIVAL.username);

  const sideOf = (user: Account, banned: readonly number[] = []) => {
    const roster =
      [...rosterBook(world).values()].find(
        ({ userId, slots }) => userId === user.id && isPlayable(strengthOf(world, slots)),
      ) ?? refuse('This user has no roster.');
    const free = MAPS.map(({ id }) => id).filter((id) => !banned.includes(id));
    return { user, roster, bannedMapIds: free.slice(0, 2) };
  };

  return {
    /** Newest first. */
    toAnswer: (): Battle[] =>
      book
        .all()
        .filter(
          (battle) =>
            book.isPending(battle) &&
            battle.maker.user !== rival &&
            (!battle.other || battle.other.user === rival),
        ),
    accept: (battle: Battle) =>
      book.accept(battle, { ...sideOf(rival, battle.maker.bannedMapIds), ...rosterOf(battle) }),
    decline: ({ id }: Battle) => book.decline(id, rival.id),
    challenge: (user: Account) =>
      void book.challenge(sideOf(rival), { ...sideOf(user), bannedMapIds: [] }, 'Ready when you are.'),
    pending: (): Battle[] =>
      book.all().filter((battle) => battle.maker.user === rival && book.isPending(battle)),
    watchResults() {
      for (const { id, gameId, maker } of book.all()) {
        if (maker.user === rival && gameId !== undefined) book.markSeen(id, rival.id);
      }
    },
  };
}

/** The roster that was challenged. An open battle has none: the user who joins chooses one. */
const rosterOf = ({ other }: Battle) => other && { roster: other.roster };

/** Makes the user `rival` accept and send challenges by itself, so that anyone who tries the app has an opponent. */
function startMatchBot(world: World) {
  const { clock, users } = world;
  const rival = createRival(world);
  const start = clock.now();
  let nextChallenge = start + CHALLENGE_INTERVAL;

  /**
   * Whether a challenge was made after the service started. The user `rival` leaves older (seeded) ones open, so that
   * there is something to see.
   */
  const isNew = ({ created }: Battle) => new Date(created).getTime() >= start;
  const isDue = (battle: Battle) =>
    isNew(battle) && new Date(battle.created).getTime() < clock.now() - RESPONSE_DELAY;
  /** The bot only plays against users that someone can sign in as, so that some open battles remain. */
  const canSignIn = ({ email }: Account) => email !== undefined;

  /** Ignores refusals: a roster may have been deleted since the challenge was made. */
  function tryTo(play: () => void) {
    try {
      play();
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }

  function challengeDemoUser() {
    if (clock.now() < nextChallenge) return;
    nextChallenge = clock.now() + CHALLENGE_INTERVAL;
    const demo = users.byEmail(DEMO.email);
    if (demo && !rival.pending().some(isNew)) tryTo(() => rival.challenge(demo));
  }

  function checkNow() {
    for (const battle of rival.toAnswer()) {
      if (isDue(battle) && canSignIn(battle.maker.user)) tryTo(() => rival.accept(battle));
    }
    rival.watchResults();
    challengeDemoUser();
    clock.later('The second user looks for a match', CHECK_INTERVAL, checkNow);
  }
  clock.later('The second user looks for a match', CHECK_INTERVAL, checkNow);
}

export const rivalPlays: Domain = ({ world, dev }) => {
  const rival = () => createRival(world);

  dev.action('rival-challenges', 'Second user: send a challenge', { user: 'collector' }, (input) =>
    rival().challenge(world.users.named(input.text('user'))),
  );
  dev.action(
    'rival-answers-challenge',
    'Second user: answer the newest challenge, or join the newest open battle',
    { user: 'collector', answer: ['accept', 'decline'] },
    (input) => {
      const maker = world.users.named(input.text('user'));
      const battle = rival()
        .toAnswer()
        .find((one) => one.maker.user === maker);
      if (!battle) return refuse('This user has no open challenge.');
      if (input.text('answer') === 'decline') rival().decline(battle);
      else rival().accept(battle);
    },
  );
  dev.action('rival-watches', 'Second user: view the results of its challenges', {}, () =>
    rival().watchResults(),
  );

  if (world.isRivalActive) startMatchBot(world);
};
