import type { Amount } from './amount';
import type { CardHistoryEntry, EthStatus, ItemStatus } from './cards';
import type { Image } from './images';
import type { Treatment } from './treatments';

export interface StickerTemplate {
  id: number;
  title: string;
  categoryId: number;
  properties: { season: Amount; [name: string]: unknown };
  /** A tier's name. */
  rarity?: string;
  inCirculation: number;
  limitedEdition: boolean;
  images?: Image[];
  ownedStickerIds?: number[];
  treatment?: Treatment;
  player?: { handle: string };
  streamer?: { handle: string };
  team?: { name: string; shortName: string };
  game?: { name: string };
}

/** What every answer with stickers tells of one, but a trade's and the market's: those say less. */
export interface ShownSticker {
  id: number;
  stickerTemplate: StickerTemplate;
  mintBatch: string;
  mintNumber: number;
  rating?: number;
}

/** A sticker that has just come out of a pack. */
export interface NewSticker extends ShownSticker {
  stickerTemplateId: number;
  /** The user had no sticker of this template before. */
  isNewStickerTemplate: boolean;
  isMarketList: boolean;
}

/** One owned sticker. */
export interface Sticker extends ShownSticker {
  uuid: string;
  stickerTemplateId: number;
  status: ItemStatus;
  ethStatus: EthStatus;
  isMarketList: boolean;
  marketId?: number;
  signatureImage?: string;
  history: CardHistoryEntry[];
}
