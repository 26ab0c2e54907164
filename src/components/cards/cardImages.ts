import { PixelRatio } from 'react-native';
import type { ImageSizes } from '@/data/records';
import type { ImageSize, ShownCard } from './types';

const SIZES = ['small', 'medium', 'large', 'full'] as const;
const VECTORS = ['size200', 'size400', 'size600', 'full'] as const;
const BITMAPS = ['size102', 'size201', 'size402'] as const;

/** The picture of a size. Where that is missing, the next larger one, or else the next smaller one. */
function nearest<Key extends string>(
  pictures: { [Size in Key]?: string } | undefined,
  keys: readonly Key[],
  size: ImageSize | 'full',
): string | undefined {
  if (!pictures) return undefined;
  const place = SIZES.indexOf(size);
  const key =
    keys.find((one, other) => other >= place && pictures[one]) ?? keys.findLast((one) => pictures[one]);
  return key && pictures[key];
}

export const bitmapOf = (images: ImageSizes | undefined, size: ImageSize) => nearest(images, BITMAPS, size);

/** The addresses of a card's finished pictures. Its own ones win over those that all cards of its template share. */
export function getCardImageUrls(
  { cardTemplate, images, render }: ShownCard,
  size: ImageSize | 'full' = 'small',
): { svg?: string; bitmap?: string } {
  const shared = cardTemplate?.images;
  return {
    svg: nearest(images?.svg, VECTORS, size) ?? nearest(shared?.svg, VECTORS, size),
    bitmap:
      size === 'full'
        ? undefined
        : ((images ? bitmapOf(images, size) : render) ?? bitmapOf(shared, size) ?? render),
  };
}

/** Pixels across the finished pictures; the largest has 402. */
const PIXELS = { small: 102, medium: 201 };

/** Nobody sees a picture that is drawn this much larger than it is. */
const STRETCH = 1.25;

/** The smallest finished picture that is sharp at a width in points; the largest where none is. */
export function sharpSize(width: number): ImageSize {
  const needed = (width * PixelRatio.get()) / STRETCH;
  if (PIXELS.small >= needed) return 'small';
  return PIXELS.medium >= needed ? 'medium' : 'large';
}
