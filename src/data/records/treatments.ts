import type { Image, Video } from './images';

/** The look of a card template. */
export interface Treatment {
  id: number;
  name: string;
  categoryId?: number;
  active: boolean;
  tier: string;
  designation: string;
  /** A year, or 'First Edition' for the founder season. */
  season?: string;
  /** The face design. */
  variation: string;
  gameSide?: string;
  role?: unknown;
  accentColor?: string;
  artistName?: string;
  description?: string;
  buyPrice?: number;
  /** On pack treatments. */
  seasons?: { name: string }[];
  images: Image[];
  videos?: Video[];
}
