import type {
  BlastStats,
  GameFrame,
  InsertFrame,
  NamedStat,
  PlayerFrame,
  PlayerStats,
  StreamerFrame,
  TeamFrame,
} from '@service/records';
import type { Random } from '../random';
import type { ImageFactory } from './images';
import type { CataloguePlayer, CatalogueStreamer, CatalogueTeam, People } from './people';
import { PLAYER_ROLES } from './people';
import { FOUNDER_SEASON } from './seasons';

const INSERT_NAMES: Record<string, string[]> = {
  Crafting: ['Forge Hammer', 'Anvil', 'Master Blueprint'],
  Rewards: ['Victory Coin', 'Laurel', 'Season Crest'],
  Redeemable: ['Team Jersey', 'Signed Mousepad', 'Collector Pin'],
  Spinner: ['Lucky Clover', 'Jackpot Wheel', 'Golden Ticket'],
  'Special Editions': ['Night Rifle', 'Amber Pistol', 'Glass Knife'],
};

const GAMES: Record<number, string> = { 1: 'CS:GO', 4: 'PUBG Mobile' };

export const yearOf = (season: string) => (season === FOUNDER_SEASON ? '2017' : season);

function memoizeBySeason<Subject extends { id: number }, Value>(
  make: (subject: Subject, season: string) => Value,
) {
  const known = new Map<string, Value>();
  return (subject: Subject, season: string): Value => {
    const key = `${season} ${subject.id}`;
    const value = known.get(key) ?? make(subject, season);
    known.set(key, value);
    return value;
  };
}

export type Frames = ReturnType<typeof createFrames>;

/**
 * Creates frames: what a card shows of its player, team, game, streamer or object (insert), as of the card's season.
 */
export function createFrames(random: Random, people: People, imageFactory: ImageFactory) {
  /** When you spread the result into an object, do it last: adding fields after a spread is slow in V8. */
  const period = (season: string) => ({
    dateStart: `${yearOf(season)}-01-01T00:00:00.000Z`,
    dateEnd: `${yearOf(season)}-12-31T23:59:59.000Z`,
  });
  const birthday = () =>
    `${random.whole(1986, 2003)}-0${random.whole(1, 9)}-1${random.whole(0, 9)}T00:00:00.000Z`;

  return {
    player: memoizeBySeason(
      (player: CataloguePlayer, season): PlayerFrame => ({
        id: player.id,
        playerId: player.id,
        handle: player.handle,
        name: player.name,
        country: player.country,
        active: true,
        teamId: player.teamId,
        playerRoleId: player.playerRoleId,
        position: PLAYER_ROLES[player.playerRoleId - 1]?.name,
        frameType: 'player',
        maxSalary: player.maxSalary,
        image: player.images[0]?.url ?? '',
        images: player.images,
        videos: [],
        ...period(season),
      }),
    ),

    team: memoizeBySeason(
      (team: CatalogueTeam, season): TeamFrame => ({
        id: team.id,
        gameId: team.categoryId,
        name: team.name,
        shortName: team.shortName,
        active: true,
        bio: `${team.name} have played together since ${random.whole(2012, 2017)}.`,
        country: team.country,
        dob: birthday(),
        manager: random.pick(people.players).name,
        playerIds: people.players.filter(({ teamId }) => teamId === team.id).map(({ id }) => id),
        image: team.images[0]?.url ?? '',
        images: team.images,
        ...period(season),
      }),
    ),

    /** Undefined for categories that aren't about a game. */
    game: memoizeBySeason(({ id }: { id: number }, season): GameFrame | undefined => {
      const name = GAMES[id];
      return name === undefined
        ? undefined
        : { id, name, images: imageFactory.of('game', id, 'logo'), ...period(season) };
    }),

    streamer: memoizeBySeason(
      (streamer: CatalogueStreamer, season): StreamerFrame => ({
        id: streamer.id,
        handle: streamer.handle,
        name: streamer.name,
        active: true,
        age: random.whole(19, 38),
        country: streamer.country,
        dob: birthday(),
        bio: `${streamer.handle} streams most evenings and never skips a viewer's question.`,
        homeTown: random.pick(['Harbourview', 'Old Mill', 'Lakeside', 'Northgate', 'Sunfield']),
        quote: random.pick(['One more round.', 'Chat was right.', 'Trust the process.', 'That was planned.']),
        image: streamer.images[0]?.url ?? '',
        images: streamer.images,
        videos: [],
        ...period(season),
      }),
    ),

    insert(id: number, tier: string, place: number, season: string): InsertFrame {
      const names = INSERT_NAMES[tier] ?? ['Souvenir'];
      return {
        id,
        name: names[place % names.length] ?? 'Souvenir',
        isRedeemable: tier === 'Redeemable',
        properties: {},
        images: imageFactory.of('insert', id, 'background', 'border'),
        videos: [],
        ...period(season),
      };
    },

    stats: memoizeBySeason((player: CataloguePlayer) => statsOf(random, player.strength)),
  };
}

interface Stats {
  playerStats: NamedStat[];
  playerStatsBack: NamedStat[];
  playerStatsV2: PlayerStats;
  blastStats: BlastStats;
}

function statsOf(random: Random, strength: number): Stats {
  const score = () => Math.min(99, Math.max(35, strength + random.whole(-14, 8)));
  const axis = (name: string, short: string) => ({ name, short, score: score() });
  const ratio = (from: number, to: number) =>
    random.whole(Math.round(from * 100), Math.round(to * 100)) / 100;
  const rounds = random.whole(900, 4200);
  return {
    playerStats: [{ name: 'rating2', value: ratio(0.85, 1.25) }],
    playerStatsBack: Object.entries({
      roundsPlayed: rounds,
      mapsPlayed: Math.round(rounds / 26),
      killsPerRound: ratio(0.55, 0.9),
      assistsPerRound: ratio(0.08, 0.2),
      deathsPerRound: ratio(0.55, 0.72),
      damagePerRound: ratio(62, 92),
      grenadeDamagePerRound: ratio(2, 9),
      openTotalKills: Math.round(rounds * 0.11),
      openTotalDeaths: Math.round(rounds * 0.1),
      openKillRatio: ratio(0.7, 1.5),
      openKillRating: ratio(0.8, 1.25),
      teamWinAfterFirstKillPercent: ratio(64, 80),
      firstKillInWonRoundsPercent: ratio(10, 22),
      weaponGrenade: random.whole(3, 40),
      weaponPistol: random.whole(90, 500),
      weaponRifle: random.whole(500, 2200),
      weaponSMG: random.whole(40, 260),
      weaponSniper: random.whole(10, 900),
      weaponOther: random.whole(2, 30),
    }).map(([name, value]) => ({ name, value })),
    playerStatsV2: {
      rating: { name: 'Rating', short: 'RAT', score: strength },
      accuracy: axis('Accuracy', 'ACC'),
      impact: axis('Impact', 'IMP'),
      assists: axis('Assists', 'AST'),
      entry: axis('Entry', 'ENT'),
      utility: axis('Utility', 'UTL'),
      experience: axis('Experience', 'EXP'),
    },
    blastStats: {
      score: score(),
      form: score(),
      multikill: score(),
      damage: score(),
      effective: score(),
      entry: score(),
    },
  };
}
