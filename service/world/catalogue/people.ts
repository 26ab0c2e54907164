import type { Player, Streamer, Team } from '@service/records';
import type { Random } from '../random';
import type { ImageFactory } from './images';

const SEASON_START = '2022-01-01T00:00:00.000Z';

export const PLAYER_ROLES = [
  { id: 1, name: 'Rifler' },
  { id: 2, name: 'Sniper' },
  { id: 3, name: 'Support' },
  { id: 4, name: 'Entry' },
] as const;

export interface CataloguePlayer extends Player {
  categoryId: number;
  teamId: number;
  playerRoleId: number;
  /** How good the player is, from 62 to 96. */
  strength: number;
}

export interface CatalogueTeam extends Team {
  categoryId: number;
  country: string;
}

export interface CatalogueStreamer extends Streamer {
  categoryId: number;
  country: string;
  followers: number;
}

/** Teams by category id. Each has a name, a short name, a country and the handles of five players. */
const TEAMS: Record<number, [string, string, string, ...string[]][]> = {
  1: [
    ['Northwind', 'NWD', 'se', 'frostel', 'Havlund', 'mirou', 'skarn', 'ODEN7'],
    ['Solar Foxes', 'SFX', 'fr', 'lumiq', 'Beaurev', 'renarr', 'corvo1', 'TALON'],
    ['Iron Pelican', 'IPL', 'us', 'brixx', 'Dawes', 'cactusjonofthemesa', 'hollow8', 'MILO'],
    ['Vanta Nine', 'V9', 'ua', 'TheNightingaleNochka', 'Zorych', 'veles', 'kvartz', 'IVKO'],
    ['Kestrel', 'KST', 'gb', 'wrenn', 'Ashdown', 'pidge', 'tarnow', 'GLEN'],
    ['Red Lagoon', 'RLG', 'br', 'cajuzin', 'Marola', 'tucanoo', 'brasaz', 'LEVI9'],
    ['Ursa Prime', 'URS', 'ru', 'medvid', 'Severin', 'polarr', 'taigaa', 'KOSTYAN'],
    ['Glasshouse', 'GLS', 'dk', 'klarup', 'Vinther', 'prismo', 'rudek', 'LYNG'],
    ['Tidebreak', 'TDB', 'au', 'koorong', 'Swell', 'reefy', 'mangrov', 'JACKO'],
    ['Monsoon', 'MSN', 'th', 'ponlam', 'Kaewta', 'rainz', 'typhun', 'SOM'],
    ['Halcyon', 'HAL', 'de', 'eisvo', 'Brandauer', 'nebelz', 'kolibrix', 'JORN'],
    ['Copper Wolves', 'CPW', 'pl', 'miedzik', 'Wilczak', 'rudyy', 'lupo3', 'BOREK'],
  ],
  4: [
    ['Paper Tigers', 'PTG', 'in', 'jhatka', 'Sherdil', 'banyan', 'mirchi9', 'ROOH'],
    ['Lotus Drive', 'LTD', 'cn', 'heyun', 'Lianbo', 'sudu', 'xingz', 'BAO'],
    ['Night Market', 'NMK', 'id', 'satejago', 'Wayang', 'kilat', 'bulanx', 'RAKA'],
    ['Anatolia Six', 'AN6', 'tr', 'kartalk', 'Demirsoy', 'yaren', 'poyrazz', 'EFE'],
  ],
};

const STREAMERS: Record<number, [handle: string, country: string][]> = {
  2: [
    ['MossyKnight', 'us'],
    ['pixelpaella', 'es'],
    ['TeaAtFive', 'gb'],
    ['grandmadunk', 'us'],
    ['Sternstunde', 'de'],
    ['LaggyLlama', 'br'],
    ['quietstorm', 'ca'],
    ['noodlearchive', 'kr'],
    ['FikaFriday', 'se'],
    ['CaptainCrouteAuFromage', 'fr'],
    ['OtterChaos', 'au'],
    ['velvetcrit', 'us'],
    ['BorschtBoss', 'ua'],
    ['turboteapot', 'in'],
  ],
  5: [
    ['DoctorLoot', 'us'],
    ['KiraVolt', 'ca'],
    ['bigsalmon', 'no'],
    ['HexAndy', 'gb'],
    ['MiniBossMo', 'us'],
    ['SundayRaid', 'nl'],
    ['PapaQuest', 'mx'],
    ['jellybyte', 'us'],
  ],
};

const FIRST_NAMES = [
  ...[
    'Emil',
    'Noah',
    'Luka',
    'Mateo',
    'Jonas',
    'Adrian',
    'Viktor',
    'Samuel',
    'Theo',
    'Oskar',
    'Rafael',
    'Kai',
  ],
  ...[
    'Milan',
    'Felix',
    'Anton',
    'Hugo',
    'Marek',
    'Elias',
    'Nico',
    'Tomas',
    'Ivo',
    'Ruben',
    'Arjun',
    'Bastian',
  ],
];
const LAST_NAMES = [
  ...[
    'Lindqvist',
    'Moreau',
    'Barlow',
    'Petrenko',
    'Hale',
    'Almeida',
    'Sorokin',
    'Kjaer',
    'Whitlock',
    'Suwan',
  ],
  ...[
    'Reinhardt',
    'Nowicki',
    'Banerjee',
    'Cheng',
    'Pratama',
    'Aydin',
    'Castell',
    'Ferrand-Beaumarchais',
    'Okoye',
    'Vance',
  ],
];

export type People = ReturnType<typeof createPeople>;

export function createPeople(random: Random, imageFactory: ImageFactory) {
  const teams: CatalogueTeam[] = [];
  const players: CataloguePlayer[] = [];
  const streamers: CatalogueStreamer[] = [];
  const fullName = () => `${random.pick(FIRST_NAMES)} ${random.pick(LAST_NAMES)}`;

  for (const [category, rows] of Object.entries(TEAMS)) {
    for (const [name, shortName, country, ...handles] of rows) {
      const id = teams.length + 1;
      const categoryId = Number(category);
      const images = imageFactory.of('team', id, 'team_logo', 'team_banner');
      teams.push({ id, categoryId, name, shortName, country, images });
      handles.forEach((handle, place) => {
        const playerId = players.length + 1;
        // One player for each role, and a second rifler.
        const playerRoleId = place < PLAYER_ROLES.length ? place + 1 : 1;
        const strength = random.whole(62, 96);
        const name = fullName();
        const shown = {
          id: playerId,
          handle,
          name,
          country: random.chance(0.8) ? country : random.pick(rows)[2],
          images: imageFactory.of('player', playerId, 'portrait'),
        };
        players.push({
          categoryId,
          maxSalary: 3000 + (strength - 60) * 250,
          playerFrames: [
            {
              playerRoleId,
              teamId: id,
              active: true,
              dateStart: SEASON_START,
              frameType: 'player',
              ...shown,
            },
          ],
          teamId: id,
          playerRoleId,
          strength,
          ...shown,
        });
      });
    }
  }

  for (const [category, rows] of Object.entries(STREAMERS)) {
    for (const [handle, country] of rows) {
      const id = streamers.length + 1;
      const images = imageFactory.of('streamer', id, 'portrait');
      const followers = random.whole(12, 2400) * 1000;
      streamers.push({
        id,
        categoryId: Number(category),
        handle,
        name: fullName(),
        country,
        followers,
        images,
      });
    }
  }

  return { teams, players, streamers };
}
