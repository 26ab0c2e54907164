import type { Image } from './images';

export interface SpinnerItem {
  id: number;
  name: string;
  isJackpot: boolean;
  /** `coins` are nuvcoins. */
  properties: { coins: number; craftingcoins: number };
  images?: Image[];
}

/** A category's prize wheel. */
export interface SpinnerDetails {
  id: number;
  /** 'deruduvi' means nuvcoins, anything else silver coins. */
  costType?: string;
  /** Price of an extra spin. */
  cost: number;
  items: SpinnerItem[];
}

export interface SpinnerUserState {
  lastSpin: string;
  /** When the user gets the next free spin. */
  nextSpin: string;
  /** Number of spins that the user can take now. */
  totalLeft?: number;
}

export interface SpinRecord {
  /** Time of the spin. It also identifies the spin: no two in a history have the same time. */
  created: string;
  /** Name of the prize. */
  name: string;
  isPurchased: boolean;
  images?: { webBackground: string };
}

export interface SpinHistory {
  spins: SpinRecord[];
}

export interface SpinPrize {
  /** Id of the `SpinnerItem`. */
  id: number;
  cards?: { id: number; cardTemplateId: number }[];
}
