import type { Amount } from './amount';

/**
 * A product for real money: dollars or silver coins for the user's balance, or a bundle of packs. The app prefers the
 * title and price from Apple's or Google's store.
 */
export interface IapProduct {
  id: Amount;
  productIdApple: string;
  productIdGoogle: string;
  title: string;
  description: string;
  /** In percent. If it is 0 or absent, there is none. */
  bonus?: number;
  /** In US dollars. */
  cost: Amount;
  images: { background: { url: string } };
  /** Amounts that the purchase adds to the user's balances. */
  properties: { usd: Amount; silvercoins?: number };
}

/** A streamer whom the user can support with a purchase. */
export interface Creator {
  streamerId: Amount;
  username: string;
  isLive: boolean;
  images?: { name: string; url: string }[];
}

export interface IapProducts {
  funds: IapProduct[];
  bundles: IapProduct[];
  streamers?: Creator[];
}

/** Silver or crafting coins that users buy with nuvcoins. */
export interface FundProduct {
  id: Amount;
  name: string;
  fundCategory: 'silvercoin' | 'craftingcoin';
  nuvcoinCost: Amount;
  /** Price while `onSale` is true, in nuvcoins. The API misspells the field's name. */
  deruduvIaleCost: Amount;
  onSale: boolean;
  silvercoins: number;
  craftingcoins: number;
  images: { name: string; url: string }[];
}
