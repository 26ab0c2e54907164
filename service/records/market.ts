import type { MarketItemType } from '@/data/records/market';
import type { Card } from './cards';
import type { CardTemplate } from './cardTemplates';
import type { Pack, PackTemplate } from './packs';
import type { Sticker, StickerTemplate } from './stickers';
import type { User } from './users';

export type * from '@/data/records/market';

/** One item for sale; the item stands under the name of its type. */
export interface MarketListing {
  marketId: number;
  type: MarketItemType;
  /** US dollars. */
  price: number;
  /** Counter-offers are taken from there on; null: none. */
  minOffer: number | null;
  /** The seller, where the service names one. */
  user?: User;
  card?: Card;
  sticker?: Sticker;
  pack?: Pack;
  mintBatch?: string;
  mintNumber?: number;
  currentHourPrice: number;
  previousAvgPrice: number;
}

/** A template on sale, with its cheapest listing's price. */
export interface MarketTemplateListing {
  /** Unique over all pages. */
  entityTemplateId: number;
  cardTemplate?: CardTemplate;
  stickerTemplate?: StickerTemplate;
  packTemplate?: PackTemplate;
  lowestPrice: number;
  /** The asking user owns no item of it. */
  isUserNeed: boolean;
  /** Listings. */
  count: number;
}

export interface UserListingsPage {
  market: MarketListing[];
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
    card?: Card;
    sticker?: Sticker;
    pack?: Pack;
    cardTemplate?: CardTemplate;
    stickerTemplate?: StickerTemplate;
    packTemplate?: PackTemplate;
  };
}

export interface PriceHistory {
  hourly: { statValue: number }[];
}
