import type { Amount } from './amount';
import type { Image, Video } from './images';

/**
 * What a card shows of a player, team, game or streamer, as they were during a period. `id` is the id of that player,
 * team and so on, not of the frame.
 */
interface Frame {
  dateStart: string;
  /** Absent if the period hasn't ended. */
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
  /** Name of the player's role. */
  position?: string;
  frameType: string;
  lastDate?: string;
  /** Path on the CDN. */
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
  /** Path on the CDN. */
  image: string;
}

export interface GameFrame extends Frame {
  id: number;
  name: string;
  /** Path on the CDN. */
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
  /** Path on the CDN. */
  image: string;
  videos?: Video[];
}

/** What a card of the type 'insert' shows: an object, such as a trophy. */
export interface InsertFrame {
  id: number;
  name: string;
  /** Whether the user can exchange the card for the thing that it shows. */
  isRedeemable: boolean;
  properties?: unknown;
  images: Image[];
  videos: Video[];
}
