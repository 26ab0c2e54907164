import type { Image, Video } from './images';

/** A design that several card, sticker or pack templates share. */
export interface Treatment {
  id: number;
  name: string;
  categoryId?: number;
  active: boolean;
  tier: string;
  /** The kind of design: 'Player', 'Team', 'Event' … */
  designation: string;
  /** A year, or 'First Edition' for the founder season. */
  season?: string;
  /** The layout of the card's front. */
  variation: string;
  gameSide?: string;
  role?: unknown;
  accentColor?: string;
  artistName?: string;
  description?: string;
  buyPrice?: number;
  /** Only present on treatments of packs. */
  seasons?: { name: string }[];
  images: Image[];
  videos?: Video[];
}
