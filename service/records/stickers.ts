import type { CardHistoryEntry, EthStatus, ItemStatus } from './cards';
import type { GameFrame, PlayerFrame, StreamerFrame, TeamFrame } from './frames';
import type { Image } from './images';
import type { Treatment } from './treatments';

/** What all copies of a sticker have in common. */
export interface StickerTemplate {
  id: number;
  title: string;
  categoryId: number;
  /** `season` is a year, or one of the founder season's names. */
  properties: { season: string | number; [name: string]: unknown };
  /** Name of a tier. */
  rarity: string;
  /** Size of the edition. */
  inCirculation: number;
  limitedEdition: boolean;
  images: Image[];
  /** Ids of the copies that the requesting user owns. */
  ownedStickerIds?: number[];
  treatment?: Treatment;
  player?: PlayerFrame;
  streamer?: StreamerFrame;
  team?: Pick<TeamFrame, 'name' | 'shortName'>;
  game?: GameFrame;
}

/** One copy of a sticker. */
export interface Sticker {
  id: number;
  uuid: string;
  /** Id of the current owner. Absent if no one owns the sticker. */
  userId?: number;
  stickerTemplateId: number;
  stickerTemplate: StickerTemplate;
  status: ItemStatus;
  ethStatus: EthStatus;
  /** A letter, which the app shows together with `mintNumber`: "A57". Batch A and low numbers are the best. */
  mintBatch: string;
  mintNumber: number;
  /** The app shows the rating times 10. If it is 0 or absent, the sticker has none. */
  rating?: number;
  isMarketList: boolean;
  /** Id of the listing. Only present while the sticker is listed. */
  marketId?: number;
  /** Path on the CDN. Only present on signed stickers. */
  signatureImage?: string;
  history: CardHistoryEntry[];
  /** Whether this is the user's first copy of the sticker. Only sent when a pack brings a sticker. */
  isNewStickerTemplate?: boolean;
}
