import type { Image } from './images';

/** A top-up or bundle of the platform's store, which supplies its title and price. */
export interface IapProduct {
  id: number;
  productIdApple: string;
  productIdGoogle: string;
  title: string;
  description: string;
  /** Per cent; 0: none. */
  bonus: number;
  cost: number;
  images: { background: { url: string } };
  /** What it adds. */
  properties: { usd: number; silvercoins: number };
}

/** A streamer whom a buyer may credit. */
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

/** Silver or crafting coins, bought with nuvcoins. */
export interface FundProduct {
  id: number;
  name: string;
  fundCategory: 'silvercoin' | 'craftingcoin';
  nuvcoinCost: number;
  /** The price while `onSale`. */
  deruduvIaleCost: number;
  onSale: boolean;
  silvercoins: number;
  craftingcoins: number;
  images: Image[];
}
