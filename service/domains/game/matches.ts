/*
 * Plays a match in one pass and stores the finished breakdown, which the lookups below read back.
 * The map is drawn first because a roster's map bonus counts towards its strength; the two
 * strengths then give the first side's win chance, and one roll or a chosen winner settles it. The
 * stored matches, the dice and the chosen winner are kept per world, so a result depends on which
 * matches were played before it.
 */
import type { GameBreakdown, GameSide } from '@service/records';
import { notFound } from '../../core/Refusal';
import { webAddress } from '../../world/addresses';
import { domainState } from '../../world/parts';
import type { Account } from '../../world/users';
import type { World } from '../../world/World';
import { type Slot, strengthOf } from '../rosters/book';
import { MAPS } from '../rosters/maps';

export type GameKind = 'pve' | 'pvp';

interface Contestant {
  /** Absent for computer-controlled opponents. */
  user?: Account;
  roster: { id: number; name: string; slots: readonly Slot[] };
}

interface Match {
  /**
   * Kept beside the breakdown so that the lookups can tell both kinds apart in the one shared map.
   */
  kind: GameKind;
  game: GameBreakdown;
}

const WIN_POINTS = 40;
const LOSS_POINTS = 12;
/** A side that is stronger by this much wins ten matches out of eleven. */
const CLEAR_ADVANTAGE = 14;

const matches = domainState(() => new Map<number, Match>());
/**
 * The map, the winner and the starting side all draw from this one source, so an added or dropped
 * draw changes what later matches get.
 */
const dice = domainState((world) => world.random('matches'));

/** Who can be chosen to win the next match. The first side is the challenger, or the user who plays the computer. */
export const WINNERS = ['random', 'first side', 'second side'] as const;

const nextWinners = domainState((): { is: (typeof WINNERS)[number] } => ({ is: WINNERS[0] }));

/** Chooses the winner of the next match only. */
export function chooseWinner(world: World, name: string | undefined) {
  // An unknown or missing name falls back to 'random', which is also how the choice is cleared.
  nextWinners(world).is = WINNERS.find((winner) => winner === name) ?? WINNERS[0];
}

/**
 * Rolls even when a winner was chosen, so a choice uses up as many draws as chance would. The
 * choice is read before it is cleared, which limits it to a single match.
 */
function isWonByFirst(world: World, chance: number): boolean {
  const isLucky = dice(world).fraction() < chance;
  const chosen = nextWinners(world).is;
  chooseWinner(world, undefined);
  return chosen === WINNERS[0] ? isLucky : chosen === 'first side';
}

function sideOf(world: World, { user, roster }: Contestant, mapId: number) {
  const { rating, level, cards, stats } = strengthOf(world, roster.slots);
  const mapBonus = stats.maps.find((map) => map.mapId === mapId)?.weight ?? 0;
  // These bonuses are fractions of the rating: a rating of 80 with a sum of 0.1 and a level bonus
  // of 3 gives a strength of 80 × 1.1 + 3 = 91.
  const chemistry = stats.position + stats.countryChemistry + stats.teamChemistry + mapBonus;
  const side = {
    id: user?.id,
    username: user?.username ?? roster.name,
    avatar: user?.avatar,
    roster: {
      id: roster.id,
      name: roster.name,
      rating,
      level,
      mapBonus,
      cards: cards.map(({ card }) => ({ card })),
      cardLevelBonus: stats.cardLevel,
      roleChemistry: stats.position,
      countryChemistry: stats.countryChemistry,
      teamChemistry: stats.teamChemistry,
    },
  };
  // The total level bonus can exceed 10 (1000%), so add it as rating points instead of multiplying.
  return { side, strength: rating * (1 + chemistry) + stats.cardLevel };
}

export function playMatch(
  world: World,
  kind: GameKind,
  [one, other]: readonly [Contestant, Contestant],
  bannedMapIds: readonly number[],
  circuitId?: number,
): GameBreakdown {
  const random = dice(world);
  // The bans of both players arrive as one list, which has to leave at least one map to pick.
  const { id: mapId } = random.pick(MAPS.filter((map) => !bannedMapIds.includes(map.id)));
  const sides = [sideOf(world, one, mapId), sideOf(world, other, mapId)] as const;
  // Equal strengths give 0.5. A first side that is 7 points stronger gets 1 / (1 + 10 ** -0.5),
  // about 0.76.
  const chance = 1 / (1 + 10 ** ((sides[1].strength - sides[0].strength) / CLEAR_ADVANTAGE));
  const isWon = isWonByFirst(world, chance);
  const isTerrorist = random.chance(0.5);

  // `winChance` is the side's own chance, so the second side is passed the complement. With 0.75
  // for the first side, its win brings 10 points and costs the other 3; an upset brings the second
  // side 30 and costs the first 9.
  const finish = (index: 0 | 1, winChance: number, winner: boolean): GameSide => ({
    ...sides[index].side,
    side: (index === 0) === isTerrorist ? 't' : 'ct',
    winChance: Math.round(winChance * 100),
    winner,
    // Beating a stronger opponent earns more points.
    points: winner ? Math.round(WIN_POINTS * (1 - winChance)) : -Math.round(LOSS_POINTS * winChance),
  });
  const id = world.nextId('match');
  // `winnerUserId` is 0 when the computer wins, as it has no user.
  const game: GameBreakdown = {
    id,
    created: world.clock.date(),
    mapId,
    circuitId,
    replay: webAddress(`/replay/${id}`),
    winnerUserId: (isWon ? one : other).user?.id ?? 0,
    user1: finish(0, chance, isWon),
    user2: finish(1, 1 - chance, !isWon),
  };
  matches(world).set(id, { kind, game });
  return game;
}

export const findAnyMatch = (world: World, id: number): GameBreakdown =>
  matches(world).get(id)?.game ?? notFound('This match doesn’t exist.');

/**
 * A match of the other kind is reported as missing, just like an unknown id.
 */
export const findMatch = (world: World, kind: GameKind, id: number): GameBreakdown => {
  const match = matches(world).get(id);
  return match?.kind === kind ? match.game : notFound('This match doesn’t exist.');
};

/** Newest first. */
export const matchesOf = (world: World, kind: GameKind, rosterId: number, userId?: number): GameBreakdown[] =>
  [...matches(world).values()]
    .filter((match) => {
      // Computer sides have no user id. Dropping them keeps an opponent's roster id from matching
      // a user's roster with the same number.
      const sides = [match.game.user1, match.game.user2].filter((side) => side.id !== undefined);
      return (
        match.kind === kind &&
        sides.some(({ id, roster }) => roster.id === rosterId && (userId === undefined || id === userId))
      );
    })
    .map(({ game }) => game)
    .sort((one, other) => other.created.localeCompare(one.created) || other.id - one.id);
