/*
 * Turns requests about battles between users into calls on the challenge book, and reads finished
 * games from the stored matches. Rosters and bans are checked here before a battle is added or
 * accepted. Accepting one yields the game, which the game routes can then return by id or by
 * roster.
 */
import type { Input } from '../../core/Input';
import { pageOf } from '../../core/paging';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { type Battle, challengeBook } from './challenges';
import { findMatch, matchesOf } from './matches';
import { ensureOpenBattles } from './openBattles';
import { playPastMatches } from './pastMatches';
import { bansOf, playableRoster } from './pve';

/** Matches between users: challenges to one user, and open battles, which any user can join. */
export const pvp: Domain = ({ api, world }) => {
  const { users, clock } = world;
  const book = () => challengeBook(world);

  /** Whether the request is for category 1, the only category with the game. */
  const isOfGame = (query: Input) => (query.number('categoryId') ?? 1) === 1;

  // A filter that is left out lets everything through: `sent` and `seen` fall back to the battle's
  // own value, which equals itself. A `status` other than 'accepted' selects unplayed battles, and
  // a `challengeType` other than 'public' selects direct challenges.
  function isRequested(battle: Battle, query: Input, userId: number): boolean {
    const isMaker = battle.maker.user.id === userId;
    const isPlayed = battle.gameId !== undefined;
    const status = query.text('status');
    const type = query.text('challengeType');
    // A played battle doesn't count as expired, however old it is. An unplayed one expires at the
    // exact moment of `expires`.
    const isExpired = !isPlayed && battle.expires <= clock.now();
    return (
      (isMaker || battle.other?.user.id === userId) &&
      (type === '' || (type === 'public') === battle.isOpenBattle) &&
      (status === '' || (status === 'accepted') === isPlayed) &&
      (query.flag('sent') ?? isMaker) === isMaker &&
      (query.flag('seen') ?? battle.isSeen) === battle.isSeen &&
      (query.flag('includeExpired') === true || !isExpired)
    );
  }

  api.get('ultimate-team/pvp/challenges', ({ query, user }) => {
    if (!isOfGame(query)) return { challenges: [] };
    const requested = book()
      .all()
      .filter((battle) => isRequested(battle, query, user.id));
    // Paging comes before the conversion, so only the battles that are returned get converted.
    return { challenges: pageOf(requested, query, { withoutPage: 'whole' }).entries.map(book().shown) };
  });

  api.get('ultimate-team/pvp/public-challenges', ({ query, user }) => {
    if (!isOfGame(query)) return { challenges: [] };
    // Has to come before the filter below, so that newly opened battles are in this same answer.
    ensureOpenBattles(world, book());
    // Both bounds are inclusive. They are applied after the conversion, because the rating is read
    // from the converted roster.
    const least = query.number('minRosterRating') ?? 0;
    const most = query.number('maxRosterRating') ?? 100;
    const joinable = book()
      .all()
      .filter((battle) => battle.isOpenBattle && book().isPending(battle) && battle.maker.user !== user)
      .map(book().shown);
    return {
      challenges: joinable.filter(({ user1Roster: { rating } }) => rating >= least && rating <= most),
    };
  });

  api.post('ultimate-team/pvp/challenges', ({ body, user }) => {
    const enemy = users.get(body.id('userId'));
    if (enemy === user) refuse('You can’t challenge yourself.');
    const maker = {
      user,
      roster: playableRoster(world, user.id, body.id('rosterId')),
      bannedMapIds: bansOf(body),
    };
    // The challenged user's roster must be theirs and playable as well. Their bans stay empty
    // here, since they send them when they accept.
    const other = { user: enemy, roster: playableRoster(world, enemy.id, body.id('enemyRosterId')) };
    return book().shown(book().challenge(maker, { ...other, bannedMapIds: [] }, body.text('message')));
  });
  // Passes no opponent to the book, which leaves the place free for whoever joins.
  api.post('ultimate-team/pvp/public-challenges', ({ body, user }) => {
    const roster = playableRoster(world, user.id, body.id('rosterId'));
    return book().shown(
      book().add({ user, roster, bannedMapIds: bansOf(body) }, undefined, body.text('message')),
    );
  });

  api.post('ultimate-team/pvp/challenges/:challengeId/accept', ({ path, body, user }) => {
    const battle = book().get(path.id('challengeId'));
    if (battle.maker.user === user) refuse('You can’t accept your own challenge.');
    // A direct challenge names its opponent from the start, an open battle only once somebody has
    // joined. That is why the same condition needs two messages.
    if (battle.other && battle.other.user !== user) {
      refuse(battle.isOpenBattle ? 'Someone beat you to it.' : 'This challenge isn’t for you.');
    }
    // In a direct challenge the roster named by the challenger wins over one in the request; an
    // open battle takes the joining user's choice. Either way it is checked again, as it may have
    // changed since.
    const rosterId = battle.other?.roster.id ?? body.id('rosterId');
    const roster = playableRoster(world, user.id, rosterId);
    return { game: book().accept(battle, { user, roster, bannedMapIds: bansOf(body) }) };
  });
  api.post('ultimate-team/pvp/challenges/:challengeId/decline', ({ path, user }) =>
    book().decline(path.id('challengeId'), user.id),
  );
  api.post('ultimate-team/pvp/challenges/:challengeId/delete', ({ path, user }) =>
    book().remove(path.id('challengeId'), user.id),
  );
  api.post('ultimate-team/pvp/challenges/:challengeId/seen', ({ path, user }) =>
    book().markSeen(path.id('challengeId'), user.id),
  );

  api.get('ultimate-team/pvp/games', ({ query }) => {
    // Called for its effect: the book plays its seeded matches when it is first needed, and they
    // belong in this list.
    book();
    playPastMatches(world);
    return {
      games: pageOf(matchesOf(world, 'pvp', query.id('rosterId'), query.number('userId')), query).entries,
    };
  });
  api.get('ultimate-team/pvp/games/:gameId', ({ path }) => {
    // As in the list, a seeded match can only be found once the book has been opened.
    book();
    return { game: findMatch(world, 'pvp', path.id('gameId')) };
  });
};
