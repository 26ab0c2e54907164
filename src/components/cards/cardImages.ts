import { PixelRatio } from 'react-native';
import type { ImageSizes } from '@/data/records';
import type { ImageSize, ShownCard } from './types';

const SIZES = ['small', 'medium', 'large', 'full'] as const;
const SVG_KEYS = ['size200', 'size400', 'size600', 'full'] as const;
const BITMAP_KEYS = ['size102', 'size201', 'size402'] as const;

/** Returns the image of this size. If it is missing: the next larger one, or else the next smaller one. */
function nearestSize<Key extends string>(
  images: { [Size in Key]?: string } | undefined,
  keys: readonly Key[],
  size: ImageSize | 'full',
): string | undefined {
  if (!images) return undefined;
  const wanted = SIZES.indexOf(size);
  const key =
    keys.find((name, index) => index >= wanted && images[name]) ?? keys.findLast((name) => images[name]);
  return key && images[key];
}

export const bitmapOf = (images: ImageSizes | undefined, size: ImageSize) =>
  nearestSize(images, BITMAP_KEYS, size);

/** The card's own images take precedence over those of its template. */
export function getCardImageUrls(
  { cardTemplate, images, render }: ShownCard,
  size: ImageSize | 'full' = 'small',
): { svg?: string; bitmap?: string } {
  const shared = cardTemplate?.images;
  return {
    svg: nearestSize(images?.svg, SVG_KEYS, size) ?? nearestSize(shared?.svg, SVG_KEYS, size),
    bitmap:
      size === 'full'
        ? undefined
        : ((images ? bitmapOf(images, size) : render) ?? bitmapOf(shared, size) ?? render),
  };
}

/** Widths of the rendered images, in pixels. Large ones are 402 pixels wide. */
const PIXEL_WIDTHS = { small: 102, medium: 201 };

/** How much an image can be enlarged without looking blurry. */
const MAX_UPSCALING = 1.25;

/** Returns the smallest image size that looks sharp at this width, in points. If none does, returns the largest. */
export function sharpImageSize(width: number): ImageSize {
  const needed = (width * PixelRatio.get()) / MAX_UPSCALING;
  if (PIXEL_WIDTHS.small >= needed) return 'small';
  return PIXEL_WIDTHS.medium >= needed ? 'medium' : 'large';
}
