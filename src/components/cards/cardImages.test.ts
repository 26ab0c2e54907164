import { PixelRatio } from 'react-native';
import type { ImageSizes } from '@/data/records';
import { aTemplate } from '@/testing/exampleCards';
import { getCardImageUrls, sharpSize } from './cardImages';
import { sharedImage } from './faces/rendered/families';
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
] as const)('size "%s" is %s and %s', (size, vector, bitmap) => {
  expect(getCardImageUrls({ cardTemplate, images: {} }, size)).toEqual({ svg: vector, bitmap });
});

test('the card’s own pictures win over those of its template, whatever their size', () => {
  const card = { cardTemplate, images: { size201: 'own201', svg: svg('own') } };
  expect(getCardImageUrls(card, 'medium')).toEqual({ svg: 'own400', bitmap: 'own201' });
  expect(getCardImageUrls(card, 'large')).toEqual({ svg: 'own600', bitmap: 'own201' });
});

test('a missing size gives way to a larger one, then to a smaller one, and at last to the template’s', () => {
  const few = { size102: 'own102', size402: 'own402', svg: { size200: 'own200' } };
  expect(getCardImageUrls({ cardTemplate, images: few }, 'medium')).toEqual({
    svg: 'own200',
    bitmap: 'own402',
  });
  expect(getCardImageUrls({ cardTemplate, images: { svg: {} } }, 'medium')).toEqual({
    svg: 't400',
    bitmap: 't201',
  });
  const streamer = aTemplate('streamer', 'streamer_full', { images: { size201: 's201' } });
  expect(['small', 'large'].map((size) => sharedImage(streamer, size as ImageSize))).toEqual([
    's201',
    's201',
  ]);
});

test('a single render stands for every size, but only without other pictures of the card', () => {
  expect(getCardImageUrls({ cardTemplate, render: 'one' }, 'large').bitmap).toBe('one');
  expect(getCardImageUrls({ cardTemplate, render: 'one', images: {} }, 'large').bitmap).toBe('t402');
});

test.each([
  [30, 3, 'small'],
  [68, 3, 'medium'],
  [122, 2, 'medium'],
  [122, 3, 'large'],
  [350, 3, 'large'],
] as const)('%i points on a screen of density %i take the %s picture', (width, density, size) => {
  jest.spyOn(PixelRatio, 'get').mockReturnValueOnce(density);
  expect(sharpSize(width)).toBe(size);
});
