import type { Amount } from './amount';
import type { Image, Video } from './images';

/** What a card shows, as it was during a period. `id` is that of the player, team … */
interface Frame {
  dateStart: string;
  /** Absent while the period lasts. */
  dateEnd?: string;
  images: Image[];
}

export interface PlayerFrame extends Frame {
  id: number;
  handle: string;
  name?: string;
  country: string;
  active: boolean;
  teamId: number;
  playerRoleId?: number;
  position?: string;
  frameType: string;
  lastDate?: string;
  image?: string;
  videos?: Video[];
}

export interface TeamFrame extends Frame {
  id: Amount;
  gameId: Amount;
  name: string;
  shortName: string;
  active: boolean;
  bio: string;
  country: string;
  dob: string;
  manager: string;
  playerIds: number[];
  image: string;
}

export interface GameFrame extends Frame {
  id: number;
  name: string;
  image?: string;
}

export interface StreamerFrame extends Frame {
  id: number;
  handle: string;
  name: string;
  active: boolean;
  age: number;
  bio: string;
  country: string;
  dob: string;
  homeTown: string;
  quote: string;
  lastDate?: string;
  socialTwitter?: string;
  socialYoutube?: string;
  image: string;
  videos?: Video[];
}

export interface InsertFrame {
  id: number;
  name: string;
  isRedeemable: boolean;
  properties?: unknown;
  images: Image[];
  videos: Video[];
}
