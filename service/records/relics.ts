import type { RelicTournament } from '@/data/records/relics';
import type { Image, Video } from './images';

export type * from '@/data/records/relics';

/** The skin (the look) of an in-game item. */
export interface SteamCSGOSkin {
  id: number;
  name: string;
  wear: string;
  rarity: string;
  marketName: string;
  rarityColor: string;
  itemType: string;
  iconUrl: string;
  images: Image[];
  videos: Video[];
}

export interface RelicCSGOItem {
  id: number;
  relicId: number;
  assetId: string;
  steamAccountId: number;
  steamCsgoSkinId: number;
  wearQuality?: number;
  inspectUrl?: string;
  nameTag?: string;
  created?: string;
  updated?: string;
  deleted?: boolean;
  userId?: number;
  tradedAway?: number;
  inspectData?: Record<string, unknown>;
  steamAccount?: Record<string, unknown>;
  csgoSkin: SteamCSGOSkin;
}

export interface RelicTypeCSGO {
  csgoItem: RelicCSGOItem;
  tournament: RelicTournament;
}

/** An in-game item that comes with a card. */
export interface Relic {
  id: number;
  /** The custom name on the in-game item's name tag, such as 'Old Faithful'. */
  name: string;
  type: string;
  typeId: number;
  typeVars: Record<string, unknown>;
  status: string;
  createdByUserId: number;
  created: string;
  updated: string;
  csgo: RelicTypeCSGO;
}
