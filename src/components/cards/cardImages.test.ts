/*
 * Checks how `getCardImageUrls` falls back between sizes and sources, and how `sharpImageSize`
 * turns points into an image size. The sample URLs name their source and size, such as `t201` for
 * the template and `own400` for the card, so an expected value tells which image was chosen.
 */
import { PixelRatio } from 'react-native';
import type { ImageSizes } from '@/data/records';
import { aTemplate } from '@/testing/exampleCards';
import { getCardImageUrls, sharpImageSize } from './cardImages';
import { templateImageUrl } from './faces/rendered/families';
import type { ImageSize } from './types';

const svg = (from: string) => ({
  size200: `${from}200`,
  size400: `${from}400`,
  size600: `${from}600`,
  full: `${from}Full`,
});
const images: ImageSizes = { size102: 't102', size201: 't201', size402: 't402', svg: svg('t') };
const cardTemplate = aTemplate('player', 'newest', { images });

test.each([
  ['small', 't200', 't102'],
  ['medium', 't400', 't201'],
  ['large', 't600', 't402'],
  ['full', 'tFull', undefined],
] as const)('size "%s" selects the images %s and %s', (size, vector, bitmap) => {
  expect(getCardImageUrls({ cardTemplate, images: {} }, size)).toEqual({ svg: vector, bitmap });
});

test('the card’s own images take precedence over those of its template, whatever their size', () => {
  const card = { cardTemplate, images: { size201: 'own201', svg: svg('own') } };
  expect(getCardImageUrls(card, 'medium')).toEqual({ svg: 'own400', bitmap: 'own201' });
  // No own bitmap is as large as `size402`, so the search goes back to `own201` before the
  // template's `t402` is considered.
  expect(getCardImageUrls(card, 'large')).toEqual({ svg: 'own600', bitmap: 'own201' });
});

test('a missing size is replaced by a larger one, then by a smaller one, and finally by the template’s image', () => {
  const few = { size102: 'own102', size402: 'own402', svg: { size200: 'own200' } };
  // For `medium`, the bitmap search skips `size102` and finds the larger `size402`, while the
  // vector search finds nothing larger and goes back to `size200`.
  expect(getCardImageUrls({ cardTemplate, images: few }, 'medium')).toEqual({
    svg: 'own200',
    bitmap: 'own402',
  });
  expect(getCardImageUrls({ cardTemplate, images: { svg: {} } }, 'medium')).toEqual({
    svg: 't400',
    bitmap: 't201',
  });
  const streamer = aTemplate('streamer', 'streamer_full', { images: { size201: 's201' } });
  expect(['small', 'large'].map((size) => templateImageUrl(streamer, size as ImageSize))).toEqual([
    's201',
    's201',
  ]);
});

test('a single `render` is used for every size, but only if the card has no other images', () => {
  expect(getCardImageUrls({ cardTemplate, render: 'one' }, 'large').bitmap).toBe('one');
  // Even an empty `images` object keeps `render` from being the first choice, so the template's
  // bitmap wins.
  expect(getCardImageUrls({ cardTemplate, render: 'one', images: {} }, 'large').bitmap).toBe('t402');
});

// The width times the pixel ratio, divided by 1.25, is compared with 102 and 201: 68 × 3 / 1.25 =
// 163.2 needs `medium`, and 122 × 3 / 1.25 = 292.8 needs `large`.
test.each([
  [30, 3, 'small'],
  [68, 3, 'medium'],
  [122, 2, 'medium'],
  [122, 3, 'large'],
  [350, 3, 'large'],
] as const)(
  'a card that is %i points wide, on a screen with pixel ratio %i, needs its %s image',
  (width, density, size) => {
    jest.spyOn(PixelRatio, 'get').mockReturnValueOnce(density);
    expect(sharpImageSize(width)).toBe(size);
  },
);
