import type { MarketItemType } from '@/data/records/market';
import type { Card } from './cards';
import type { CardTemplate } from './cardTemplates';
import type { Pack, PackTemplate } from './packs';
import type { Sticker, StickerTemplate } from './stickers';
import type { User } from './users';

export type * from '@/data/records/market';

/** An item for sale. Depending on `type`, it is in `card`, `sticker` or `pack`. */
export interface MarketListing {
  marketId: number;
  type: MarketItemType;
  /** In US dollars, like all prices on the market. */
  price: number;
  /** Lowest counteroffer that the seller accepts. Null if they accept none. */
  minOffer: number | null;
  /** The seller. Absent in some responses. */
  user?: User;
  card?: Card;
  sticker?: Sticker;
  pack?: Pack;
  /** The mint batch and number of the `card` or `sticker`. Absent for packs. */
  mintBatch?: string;
  mintNumber?: number;
  currentHourPrice: number;
  previousAvgPrice: number;
}

/** A card, sticker or pack template of which at least one item is for sale. */
export interface MarketTemplateListing {
  /** Id of the template. Unique across all pages. */
  entityTemplateId: number;
  cardTemplate?: CardTemplate;
  stickerTemplate?: StickerTemplate;
  packTemplate?: PackTemplate;
  /** Price of the cheapest listing of this template. */
  lowestPrice: number;
  /** Whether the requesting user owns no copy of this template. */
  isUserNeed: boolean;
  /** Number of items for sale. */
  count: number;
}

export interface UserListingsPage {
  market: MarketListing[];
  /** Number of listings on this page. */
  count: number;
  /** Number of listings on all pages. */
  total: number;
}

/** A buyer's offer to pay a different price for a listed item. */
export interface MarketCounterOffer {
  id: number;
  /** In US dollars. */
  counterPrice: number;
  /** The buyer. */
  fromUser: User;
  /** The seller. */
  toUser: User;
  /** The item and its template. Which fields are present depends on `entityType`. */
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

/** Average prices per hour, in US dollars. */
export interface PriceHistory {
  hourly: { statValue: number }[];
}
