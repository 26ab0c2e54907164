import type { Amount } from './amount';
import type { EthStatus, ShownCard } from './cards';
import type { CardTemplate } from './cardTemplates';
import type { Image } from './images';
import type { PackTemplate } from './packs';
import type { ShownSticker, StickerTemplate } from './stickers';
import type { User } from './users';

export type MarketItemType = 'card' | 'sticker' | 'pack';

/** What a listing of a template tells of its item. */
interface ListedItem {
  id: number;
  mintBatch: string;
  mintNumber: number;
  ethStatus: EthStatus;
}

/** One item for sale, in the list of its template; the item stands under the name of its type. */
export interface MarketListing {
  marketId: number;
  type?: MarketItemType;
  /** US dollars. */
  price: Amount;
  /** Counter-offers are taken from there on; absent: none. */
  minOffer?: number;
  /** The seller, where the service names one. */
  user?: User;
  card?: ListedItem & { level?: number };
  sticker?: ListedItem;
  pack?: { id: number };
}

/** One item that a user sells, in the list of all that this user sells. */
export interface OwnMarketListing {
  marketId: number;
  type: MarketItemType;
  price: number;
  minOffer?: number;
  card?: ShownCard;
  sticker?: ShownSticker;
  pack?: { id: number; packTemplate: ListedPackTemplate };
  mintBatch?: string;
  mintNumber?: number;
  currentHourPrice: number;
  previousAvgPrice: number;
}

/** The whole template can be loaded by its id. */
export interface ListedPackTemplate {
  id: number;
  name: string;
  packPrimary?: string;
  images?: Image[];
}

/** A template on sale, with its cheapest listing's price. */
export interface MarketTemplateListing {
  /** Unique over all pages. */
  entityTemplateId: number;
  cardTemplate?: CardTemplate;
  stickerTemplate?: StickerTemplate;
  packTemplate?: PackTemplate;
  lowestPrice: Amount;
  /** The asking user owns no item of it. */
  isUserNeed: boolean;
  /** Listings. */
  count: number;
}

export interface UserListingsPage {
  market: OwnMarketListing[];
  /** Listings on this page. */
  count: number;
  /** Listings on all pages. */
  total: number;
}

export interface MarketCounterOffer {
  id: number;
  counterPrice: number;
  /** The buyer. */
  fromUser: User;
  /** The seller. */
  toUser: User;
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

/** What is certain of an own listing when it is asked for alone. */
export interface ListedPrice {
  price: Amount;
  minOffer?: number;
}

export interface PriceHistory {
  hourly: { statValue: unknown }[];
}
