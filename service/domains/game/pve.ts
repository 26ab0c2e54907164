/*
 * Handles matches against the computer, from checking the request to updating everything that
 * depends on the result. A new match passes the roster, circuit stage, ban and opponent checks
 * before it is played, and only then do circuit progress, boards and quests advance. The roster,
 * ban and quest helpers are exported because matches between users follow the same rules.
 */
import type { Input } from '../../core/Input';
import { pageOf } from '../../core/paging';
import { notFound, refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import type { Account } from '../../world/users';
import type { World } from '../../world/World';
import { opponents } from '../circuits/book';
import { recordResult, stageToPlay } from '../circuits/progress';
import { advanceQuests } from '../quests/book';
import { isPlayable, type Roster, rosterBook, strengthOf } from '../rosters/book';
import { MAPS } from '../rosters/maps';
import { countMatch } from './boards';
import { findMatch, matchesOf, playMatch } from './matches';
import { playPastMatches } from './pastMatches';

/**
 * Somebody else's roster gets the same answer as one that doesn't exist. Strength is worked out
 * anew on each call, so a roster that has become unplayable since it was chosen is refused.
 */
export function playableRoster(world: World, userId: number, rosterId: number): Roster {
  const roster = rosterBook(world).get(rosterId);
  if (roster?.userId !== userId) return notFound('This roster doesn’t exist.');
  if (!isPlayable(strengthOf(world, roster.slots)))
    refuse('This roster needs five cards under the salary cap.');
  return roster;
}

export function bansOf(body: Input): number[] {
  // Duplicates and unknown maps are dropped before counting: if 3 and 4 are maps, [3, 3] is
  // refused but [3, 3, 4] passes as two bans.
  const bans = [...new Set(body.ids('bannedMapIds'))].filter((id) => MAPS.some((map) => map.id === id));
  return bans.length === 2 ? bans : refuse('Please ban two maps.');
}

/**
 * A winner advances both quests, a loser only the first. A computer's win arrives as 0.
 */
export function countForQuests(world: World, userIds: readonly number[], winnerUserId: number) {
  for (const userId of userIds) {
    advanceQuests(world, userId, 'playMatch');
    if (userId === winnerUserId) advanceQuests(world, userId, 'winMatch');
  }
}

const playOpponent = (
  world: World,
  user: Account,
  roster: Roster,
  enemyRosterId: number,
  bans: readonly number[],
  circuitId?: number,
) => {
  const enemy =
    opponents(world).find(({ id }) => id === enemyRosterId) ?? notFound('This opponent doesn’t exist.');
  return playMatch(world, 'pve', [{ user, roster }, { roster: enemy }], bans, circuitId);
};

/** Matches against computer-controlled opponents. */
export const pve: Domain = ({ api, world }) => {
  api.get('ultimate-team/pve/games', ({ query }) => {
    playPastMatches(world);
    const games = matchesOf(world, 'pve', query.id('rosterId'), query.number('userId'));
    return { games: pageOf(games, query).entries };
  });
  api.get('ultimate-team/pve/games/:gameId', ({ path }) => ({
    game: findMatch(world, 'pve', path.id('gameId')),
  }));

  api.post('ultimate-team/pve/games', ({ body, user }) => {
    // The past matches go first, so that they take their dice rolls before the new match does.
    playPastMatches(world);
    const roster = playableRoster(world, user.id, body.id('rosterId'));
    const enemyRosterId = body.id('enemyRosterId');
    const circuit = body.record('circuit');
    const stage = circuit.has('id')
      ? stageToPlay(world, user.id, circuit.id('id'), circuit.id('stageId'), enemyRosterId, roster)
      : undefined;
    // The bans are checked while the arguments are evaluated, and the opponent before `playMatch`
    // runs, so a refused request stores no match.
    const game = playOpponent(world, user, roster, enemyRosterId, bansOf(body), stage?.circuitId);
    // `playOpponent` puts the user first, so `user1` holds their result.
    if (stage) recordResult(world, user, stage, enemyRosterId, game.user1.winner);
    countMatch(world, 'pve', game);
    countForQuests(world, [user.id], game.winnerUserId);
    return { game };
  });
};
