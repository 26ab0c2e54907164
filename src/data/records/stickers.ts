import type { Amount } from './amount';
import type { CardHistoryEntry, EthStatus, ItemStatus } from './cards';
import type { Image } from './images';
import type { Treatment } from './treatments';

/** What all copies of a sticker have in common. */
export interface StickerTemplate {
  id: number;
  title: string;
  categoryId: number;
  /** `season` is a year, or one of the founder season's names. */
  properties: { season: Amount; [name: string]: unknown };
  /** Name of a tier. */
  rarity?: string;
  /** Size of the edition. */
  inCirculation: number;
  limitedEdition: boolean;
  images?: Image[];
  /** Ids of the copies that the requesting user owns. */
  ownedStickerIds?: number[];
  treatment?: Treatment;
  player?: { handle: string };
  streamer?: { handle: string };
  team?: { name: string; shortName: string };
  game?: { name: string };
}

/** The market may send only some of these fields. */
export interface ShownSticker {
  id: number;
  stickerTemplate: StickerTemplate;
  /** A letter, which the app shows together with `mintNumber`: "A57". Batch A and low numbers are the best. */
  mintBatch: string;
  mintNumber: number;
  /** The app shows the rating times 10. If it is 0 or absent, the sticker has none. */
  rating?: number;
}

export interface NewSticker extends ShownSticker {
  stickerTemplateId: number;
  /** Whether this is the user's first copy of the sticker. */
  isNewStickerTemplate: boolean;
  isMarketList: boolean;
}

/** One copy of a sticker. */
export interface Sticker extends ShownSticker {
  uuid: string;
  stickerTemplateId: number;
  status: ItemStatus;
  ethStatus: EthStatus;
  isMarketList: boolean;
  /** Id of the listing. Only present while the sticker is listed. */
  marketId?: number;
  /** Path on the CDN. Only present on signed stickers. */
  signatureImage?: string;
  history: CardHistoryEntry[];
}
