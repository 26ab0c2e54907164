import type { Image, Video } from './images';

/** A design that several card templates share. */
export interface Treatment {
  id: number;
  name: string;
  categoryId: number;
  active: boolean;
  tier: string;
  /** Kind of the cards: 'Player', 'Team', 'Event' … */
  designation: string;
  /** A year, or 'First Edition' for the founder season. */
  season: string;
  /** The layout of the card's front. */
  variation: string;
  gameSide?: string;
  role?: unknown;
  accentColor?: string;
  artistName?: string;
  description?: string;
  buyPrice?: number;
  /** Only present if this is the design of a pack. */
  seasons?: { name: string }[];
  images: Image[];
  videos: Video[];
}
