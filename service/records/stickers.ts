import type { CardHistoryEntry, EthStatus, ItemStatus } from './cards';
import type { GameFrame, PlayerFrame, StreamerFrame, TeamFrame } from './frames';
import type { Image } from './images';
import type { Treatment } from './treatments';

export interface StickerTemplate {
  id: number;
  title: string;
  categoryId: number;
  properties: { season: string | number; [name: string]: unknown };
  /** A tier's name. */
  rarity: string;
  inCirculation: number;
  limitedEdition: boolean;
  images: Image[];
  ownedStickerIds?: number[];
  treatment?: Treatment;
  player?: PlayerFrame;
  streamer?: StreamerFrame;
  team?: Pick<TeamFrame, 'name' | 'shortName'>;
  game?: GameFrame;
}

/** One owned sticker. */
export interface Sticker {
  id: number;
  uuid: string;
  /** The present owner; absent when nobody owns it. */
  userId?: number;
  stickerTemplateId: number;
  stickerTemplate: StickerTemplate;
  status: ItemStatus;
  ethStatus: EthStatus;
  mintBatch: string;
  mintNumber: number;
  rating?: number;
  isMarketList: boolean;
  marketId?: number;
  signatureImage?: string;
  history: CardHistoryEntry[];
  /** In opened contents: the user had no sticker of this template before. */
  isNewStickerTemplate?: boolean;
}
