import type { CardType, PlayerStats, Season } from '@/data/records/cardTemplates';
import type { GameFrame, InsertFrame, PlayerFrame, StreamerFrame, TeamFrame } from './frames';
import type { Image, ImageSizes } from './images';
import type { Treatment } from './treatments';

export type * from '@/data/records/cardTemplates';

export interface PlayerRole {
  name: string;
  /** A path on the picture host. */
  gameSideIcon?: string;
}

export interface NamedStat {
  name: string;
  value: number;
}

/** Percentages. */
export interface BlastStats {
  score: number;
  form: number;
  multikill: number;
  damage: number;
  effective: number;
  entry: number;
}

export interface CardTemplateProperties {
  /** A year, or a name of the founder season. */
  season: string | number;
  date_start?: string;
  date_end?: string;
  /** Whole dollars on a roster. */
  salary?: number;
  /** Redemption needs a postal address. */
  external_item?: boolean;
  [name: string]: unknown;
}

/** The prices of the levels: target level → price, by coin; and the levels' bonuses as fractions. */
export interface CardTemplateLevels {
  costs: { deruduvi?: Record<string, number>; silvercoins?: Record<string, number> };
  bonuses: Record<string, number>;
}

/** The design a card is minted from. */
export interface CardTemplate {
  id: number;
  uuid: string;
  title: string;
  cardType: CardType;
  categoryId: number;
  treatmentId: number;
  treatment: Treatment;
  properties: CardTemplateProperties;
  season: Season;
  /** These two win over the dates in `properties`. */
  date_start?: string;
  date_end?: string;
  rarity: string;
  cardRarity: string;
  card_rarity: string;
  /** Edition size; 0: no edition badge. */
  inCirculation: number;
  limitedEdition: boolean;
  /** Cards minted so far. */
  minted?: number;
  /** The asking user's cards of this template. */
  ownedCardIds?: number[];
  images?: ImageSizes;
  /** Addresses of a 3D model. */
  models?: { gltf: string; visualLogicJs: string };
  level?: CardTemplateLevels;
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
  /** Only together with `player`. */
  playerStatsV2?: PlayerStats;
  blastStats?: BlastStats;
  streamerTwitch?: { followers: number };
}
