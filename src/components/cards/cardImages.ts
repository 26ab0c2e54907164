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
