import type { Amount } from './amount';
import type { GameFrame, InsertFrame, PlayerFrame, StreamerFrame, TeamFrame } from './frames';
import type { Image, ImageSizes } from './images';
import type { Treatment } from './treatments';

export type CardType = 'player' | 'team' | 'streamer' | 'insert' | 'relic';

export interface Season {
  id: string;
  name: string;
}

export interface PlayerRole {
  name?: string;
  /** Path on the CDN. */
  gameSideIcon?: string;
}

export interface PlayerStatProperty {
  name: string;
  /** Abbreviation of the name, such as 'RAT'. */
  short: string;
  /** In percent, as a whole number. */
  score: number;
}

export interface PlayerStats {
  rating: PlayerStatProperty;
  accuracy: PlayerStatProperty;
  impact: PlayerStatProperty;
  assists: PlayerStatProperty;
  entry: PlayerStatProperty;
  utility: PlayerStatProperty;
  experience: PlayerStatProperty;
}

export interface NamedStat {
  name: string;
  value: Amount;
}

/** Statistics in percent. */
export interface BlastStats {
  score?: number;
  form?: number;
  multikill?: number;
  damage?: number;
  effective?: number;
  entry?: number;
}

export interface CardTemplateProperties {
  /** A year, or one of the founder season's names. */
  season: Amount;
  /** Start of the period that the card is about. */
  date_start?: string;
  date_end?: string;
  /** What the card costs on a roster, in whole US dollars. Only present if the card shows a player. */
  salary?: number;
  /** Whether the card can be redeemed for something sent by mail. The app then asks for an address. */
  external_item?: boolean;
  [name: string]: unknown;
}

export interface CardTemplateLevels {
  /** Price of each level from '2' to '5', in each coin that is accepted. */
  costs?: { deruduvi?: Record<string, number>; silvercoins?: Record<string, number> };
  /** Bonus of each level from '1' to '5', as a fraction. */
  bonuses?: Record<string, number>;
}

/** What all copies of a card have in common. */
export interface CardTemplate {
  id: number;
  uuid: string;
  title: string;
  cardType: CardType;
  categoryId: number;
  treatmentId: number;
  treatment: Treatment;
  properties: CardTemplateProperties;
  season?: Season;
  /** If present, `date_start` and `date_end` replace those in `properties`. */
  date_start?: string;
  date_end?: string;
  rarity: string;
  cardRarity?: string;
  card_rarity?: string;
  /** Size of the edition. 0 means unlimited: the app then shows no size. */
  inCirculation: number;
  limitedEdition?: boolean;
  /** Number of cards minted so far. Only present for limited editions. */
  minted?: number;
  /** Ids of the copies that the requesting user owns. */
  ownedCardIds?: number[];
  /** Rendered images. Before season 2020, only streamers' cards have them. */
  images?: ImageSizes;
  models?: { gltf?: string; visualLogicJs?: string };
  /** Absent if these cards have no levels. */
  level?: CardTemplateLevels;
  /** What the card shows: which of the following are present depends on `cardType`. */
  player?: PlayerFrame;
  team?: TeamFrame;
  game?: GameFrame;
  streamer?: StreamerFrame;
  insert?: InsertFrame;
  playerBack?: { images: Image[] };
  teamBack?: { images: Image[] };
  streamerBack?: { images: Image[] };
  insertBack?: { images: Image[] };
  playerRole?: PlayerRole;
  playerStats?: NamedStat[];
  playerStatsBack?: NamedStat[];
  /** Only present together with `player`. */
  playerStatsV2?: PlayerStats;
  blastStats?: BlastStats;
  streamerTwitch?: { followers: number };
}
