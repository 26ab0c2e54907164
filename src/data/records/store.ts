import type { Amount } from './amount';

/** A top-up or bundle of the platform's store, which supplies its title and price. */
export interface IapProduct {
  id: Amount;
  productIdApple: string;
  productIdGoogle: string;
  title: string;
  description: string;
  /** Per cent; 0: none. */
  bonus?: number;
  cost: Amount;
  images: { background: { url: string } };
  /** What it adds. */
  properties: { usd: Amount; silvercoins?: number };
}

/** A streamer whom a buyer may credit. */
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

/** Silver or crafting coins, bought with nuvcoins. */
export interface FundProduct {
  id: Amount;
  name: string;
  fundCategory: 'silvercoin' | 'craftingcoin';
  nuvcoinCost: Amount;
  /** The price while `onSale`. */
  deruduvIaleCost: Amount;
  onSale: boolean;
  silvercoins: number;
  craftingcoins: number;
  images: { name: string; url: string }[];
}
