/*
 * Keeps challenges and open battles from their creation to the moment the maker has seen the
 * result. They live in one map per world and are pending until they have a `gameId` or their week
 * runs out. `accept` makes its checks before `play` writes the result into the battle, and then
 * counts the match for the leaderboards and quests. A new book is filled with seeded challenges
 * before it's handed out.
 */
import type { Challenge } from '@service/records';
import { notFound, refuse } from '../../core/Refusal';
import { domainState } from '../../world/parts';
import { WEEK } from '../../world/time';
import type { Account } from '../../world/users';
import type { World } from '../../world/World';
import { isPlayable, type Roster, rosterBook, strengthOf } from '../rosters/book';
import { countMatch } from './boards';
import { playMatch } from './matches';
import { countForQuests } from './pve';
import { seedChallenges } from './seedChallenges';

/**
 * Refers to the roster instead of keeping a list of its cards, so later changes to the roster
 * affect a waiting challenge.
 */
interface Side {
  user: Account;
  roster: Roster;
  bannedMapIds: number[];
}

/** A challenge to one user, or an open battle, where `other` is the user who joins it. */
export interface Battle {
  id: number;
  isOpenBattle: boolean;
  maker: Side;
  other?: Side;
  message: string;
  created: string;
  /**
   * In milliseconds, to compare with `clock.now()`.
   */
  expires: number;
  /** Set once the match has been played. */
  gameId?: number;
  winnerUserId?: number;
  /** Whether the user who made the challenge has seen the match's result. */
  isSeen: boolean;
}

function createBook(world: World) {
  const { clock, users, alerts, nextId } = world;
  const battles = new Map<number, Battle>();

  // `notFound` and `refuse` must end the call by throwing: the code after them takes the battle as
  // found and the action as allowed.
  const get = (id: number) => battles.get(id) ?? notFound('This challenge no longer exists.');
  const ofMaker = (id: number, userId: number) => {
    const battle = get(id);
    return battle.maker.user.id === userId ? battle : refuse('This challenge isn’t yours.');
  };

  /** Adds a challenge without sending an alert. */
  function add(maker: Side, other: Side | undefined, message: string): Battle {
    // `isOpenBattle` is stored because `play` fills in `other` later, after which the two kinds
    // could no longer be told apart by it.
    const battle: Battle = {
      id: nextId('challenge'),
      isOpenBattle: other === undefined,
      maker,
      other,
      message,
      created: clock.date(),
      expires: clock.now() + WEEK,
      isSeen: false,
    };
    battles.set(battle.id, battle);
    return battle;
  }

  /** Whether this side's roster can still play: it may have been changed or deleted since the challenge was made. */
  const canPlay = ({ roster }: Side) =>
    rosterBook(world).has(roster.id) && isPlayable(strengthOf(world, roster.slots));

  // Plays without the checks and the counting that `accept` adds. It changes the battle in place,
  // and the new `gameId` is what ends its pending state. Neither side's banned maps are to be
  // used.
  function play(battle: Battle, other: Side) {
    const bans = [...battle.maker.bannedMapIds, ...other.bannedMapIds];
    const game = playMatch(world, 'pvp', [battle.maker, other], bans);
    Object.assign(battle, { other, gameId: game.id, winnerUserId: game.winnerUserId });
    return game;
  }

  return {
    // A map keeps the order of insertion, so reversing it puts the newest first.
    all: () => [...battles.values()].reverse(),
    get,
    add,
    play,
    // At the exact moment of `expires` a battle is no longer pending, which matches the check in
    // `accept`.
    isPending: ({ gameId, expires }: Battle) => gameId === undefined && expires > clock.now(),

    challenge(maker: Side, other: Side, message: string): Battle {
      alerts.add(other.user.id, 'ut-challenge', { byUser: { username: maker.user.username } });
      return add(maker, other, message);
    },

    accept(battle: Battle, other: Side) {
      const { maker } = battle;
      if (battle.gameId !== undefined) refuse('This challenge has already been played.');
      if (battle.expires <= clock.now()) refuse('This challenge has expired.');
      // The sides have to ban different maps: [1, 2] against [2, 3] is refused, while [1, 2]
      // against [3, 4] rules out four maps.
      if (other.bannedMapIds.some((id) => maker.bannedMapIds.includes(id))) {
        refuse('One of these maps is already banned.');
      }
      // Rosters are checked now, not when the challenge was made. The maker comes first, so if
      // neither can play, the message names the maker.
      for (const side of [maker, other]) {
        if (!canPlay(side)) refuse(`${side.user.username}’s roster can no longer play.`);
      }
      const game = play(battle, other);
      countMatch(world, 'pvp', game);
      countForQuests(world, [maker.user.id, other.user.id], game.winnerUserId);
      return game;
    },

    decline(id: number, userId: number) {
      const battle = get(id);
      // While nobody has joined an open battle, `other` is undefined and matches no user, so it
      // can't be declined.
      if (battle.other?.user.id !== userId || battle.gameId !== undefined) {
        refuse('This challenge can’t be declined.');
      }
      battles.delete(id);
    },
    remove(id: number, userId: number) {
      // `ofMaker` turns away other users first. Played challenges can't be removed, so they stay
      // in the history.
      if (ofMaker(id, userId).gameId !== undefined) refuse('This challenge has already been played.');
      battles.delete(id);
    },
    markSeen(id: number, userId: number) {
      ofMaker(id, userId).isSeen = true;
    },

    shown({ id, maker, other, message, created, gameId, winnerUserId }: Battle): Challenge {
      const summary = (side: Side) => {
        // Worked out from the present slots, so a roster changed since the match also changes what
        // an old challenge shows.
        const { rating, level } = strengthOf(world, side.roster.slots);
        return { id: side.roster.id, name: side.roster.name, rating, level };
      };
      return {
        id,
        message,
        created,
        gameId,
        winnerUserId,
        user1: users.shown(maker.user),
        user2: other && users.shown(other.user),
        user1Roster: summary(maker),
        user2Roster: other && summary(other),
        user1BannedMapIds: maker.bannedMapIds,
        user2BannedMapIds: other?.bannedMapIds ?? [],
      };
    },
  };
}

export type ChallengeBook = ReturnType<typeof createBook>;

export const challengeBook = domainState((world) => {
  const book = createBook(world);
  seedChallenges(world, book);
  return book;
});
