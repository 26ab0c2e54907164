import type { Image } from './images';

export interface SpinnerItem {
  id: number;
  name: string;
  isJackpot: boolean;
  properties: { coins: number; craftingcoins: number };
  images: Image[];
}

/** A category's prize wheel. */
export interface SpinnerDetails {
  id: number;
  /** 'deruduvi', else silver coins. */
  costType: string;
  cost: number;
  items: SpinnerItem[];
}

export interface SpinnerUserState {
  lastSpin: string;
  /** When the next free spin is due. */
  nextSpin: string;
  /** Spins that can be taken now. */
  totalLeft: number;
}

export interface SpinRecord {
  /** Unique among a user's spins. */
  created: string;
  name: string;
  isPurchased: boolean;
  images?: { webBackground: string };
}

export interface SpinHistory {
  spins: SpinRecord[];
}

export interface SpinPrize {
  /** The id of one of the wheel's items. */
  id: number;
  cards?: { id: number; cardTemplateId: number }[];
}
