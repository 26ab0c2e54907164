import type { Amount } from './amount';
import type { EthStatus, ShownCard } from './cards';
import type { CardTemplate } from './cardTemplates';
import type { Image } from './images';
import type { PackTemplate } from './packs';
import type { ShownSticker, StickerTemplate } from './stickers';
import type { User } from './users';

export type MarketItemType = 'card' | 'sticker' | 'pack';

interface ListedItem {
  id: number;
  mintBatch: string;
  mintNumber: number;
  ethStatus: EthStatus;
}

/** An item for sale, in the list of all listings of its template. */
export interface MarketListing {
  marketId: number;
  type?: MarketItemType;
  /** In US dollars, like all prices on the market. */
  price: Amount;
  /** Lowest counter-offer that buyers can make. Absent if they can't make any. */
  minOffer?: number;
  /** The seller. Absent in some responses. */
  user?: User;
  card?: ListedItem & { level?: number };
  sticker?: ListedItem;
  pack?: { id: number };
}

/** An item for sale, in the list of all listings of one seller. */
export interface OwnMarketListing {
  marketId: number;
  type: MarketItemType;
  price: number;
  minOffer?: number;
  card?: ShownCard;
  sticker?: ShownSticker;
  pack?: { id: number; packTemplate: ListedPackTemplate };
  /** Absent for packs. */
  mintBatch?: string;
  mintNumber?: number;
  currentHourPrice: number;
  previousAvgPrice: number;
}

/** The app can load the whole template by `id`. */
export interface ListedPackTemplate {
  id: number;
  name: string;
  packPrimary?: string;
  images?: Image[];
}

/** A card, sticker or pack template of which at least one item is for sale. */
export interface MarketTemplateListing {
  /** Unique across all pages of the list. */
  entityTemplateId: number;
  cardTemplate?: CardTemplate;
  stickerTemplate?: StickerTemplate;
  packTemplate?: PackTemplate;
  lowestPrice: Amount;
  /** Whether the requesting user owns no copy of this template. */
  isUserNeed: boolean;
  /** Number of items for sale. */
  count: number;
}

export interface UserListingsPage {
  market: OwnMarketListing[];
  /** Number of listings on this page. */
  count: number;
  total: number;
}

/** A buyer's offer to pay a different price for a listed item. */
export interface MarketCounterOffer {
  id: number;
  /** In US dollars. */
  counterPrice: number;
  fromUser: User;
  toUser: User;
  /** The item and its template. */
  market: {
    entityType: MarketItemType;
    card?: { id: number; cardTemplateId: number };
    sticker?: { id: number; stickerTemplate: StickerTemplate };
    pack?: { id: number; packTemplate: PackTemplate };
    cardTemplate?: CardTemplate;
    stickerTemplate?: StickerTemplate;
    packTemplate?: PackTemplate;
  };
}

/** The only fields that the service promises for a single listing. */
export interface ListedPrice {
  price: Amount;
  minOffer?: number;
}

export interface PriceHistory {
  hourly: { statValue: unknown }[];
}
