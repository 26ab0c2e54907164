import type { Image } from './images';

/**
 * A product for real money: dollars or silver coins for the user's balance, or a bundle of packs. The app shows the
 * title and price from Apple's or Google's store.
 */
export interface IapProduct {
  id: number;
  productIdApple: string;
  productIdGoogle: string;
  title: string;
  description: string;
  /** In percent. 0 means that there is none. */
  bonus: number;
  /** In US dollars. */
  cost: number;
  images: { background: { url: string } };
  /** Amounts that the purchase adds to the user's balances. Both are 0 for a bundle. */
  properties: { usd: number; silvercoins: number };
}

/** A streamer whom the user can support with a purchase. */
export interface Creator {
  streamerId: number;
  username: string;
  isLive: boolean;
  images: Image[];
}

export interface IapProducts {
  funds: IapProduct[];
  bundles: IapProduct[];
  streamers: Creator[];
}

/** Silver or crafting coins that users buy with nuvcoins. */
export interface FundProduct {
  id: number;
  name: string;
  fundCategory: 'silvercoin' | 'craftingcoin';
  /** Normal price, in nuvcoins. */
  nuvcoinCost: number;
  /** Price while `onSale` is true, in nuvcoins. The API misspells the field's name. */
  deruduvIaleCost: number;
  onSale: boolean;
  /** Number of silver coins that the user gets. */
  silvercoins: number;
  /** Number of crafting coins that the user gets. */
  craftingcoins: number;
  images: Image[];
}
