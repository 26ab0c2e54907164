import { PixelRatio } from 'react-native';
import type { ImageSizes } from '@/data/records';
import type { PictureSize, ShownCard } from './types';

const KEYS = {
  small: { svg: 'size200', bitmap: 'size102' },
  medium: { svg: 'size400', bitmap: 'size201' },
  large: { svg: 'size600', bitmap: 'size402' },
  full: { svg: 'full', bitmap: undefined },
} as const;

/** The addresses of a card's finished pictures. Its own entries win over its template's, key by key. */
export function getCardImageUrls(
  { cardTemplate, images, render }: ShownCard,
  size: PictureSize | 'full' = 'small',
): { svg?: string; bitmap?: string } {
  const known: ImageSizes = { ...cardTemplate?.images, ...images };
  const { svg, bitmap } = KEYS[size];
  return {
    svg: known.svg?.[svg],
    bitmap: !images && render ? render : bitmap && known[bitmap],
  };
}

/** Pixels across each finished picture: two for every point of the size's name. */
const PIXELS = { small: 204, medium: 402, large: 804 };

/** Nobody sees a picture that is drawn this much larger than it is. */
const STRETCH = 1.1;

/**
 * The smallest finished picture that is sharp at a width in points, and none larger than `limit`: a grid of
 * large ones would take gigabytes of memory.
 */
export function sharpSize(width: number, limit: PictureSize = 'medium'): PictureSize {
  const needed = (width * PixelRatio.get()) / STRETCH;
  const sizes = ['small', 'medium', 'large'] as const;
  return sizes.find((size) => size === limit || PIXELS[size] >= needed) ?? limit;
}
