import type { Image } from './images';

export type * from '@/data/records/spinner';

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
