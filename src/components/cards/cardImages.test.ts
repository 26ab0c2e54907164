import { PixelRatio } from 'react-native';
import type { ImageSizes } from '@/data/records';
import { aTemplate } from '@/testing/exampleCards';
import { getCardImageUrls, sharpSize } from './cardImages';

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

test('the card’s own pictures win key by key, its vector pictures as a whole', () => {
  const card = { cardTemplate, images: { size201: 'own201', svg: svg('own') } };
  expect(getCardImageUrls(card, 'medium')).toEqual({ svg: 'own400', bitmap: 'own201' });
  expect(getCardImageUrls(card, 'large')).toEqual({ svg: 'own600', bitmap: 't402' });
});

test('a single render stands for every size, but only without other pictures of the card', () => {
  expect(getCardImageUrls({ cardTemplate, render: 'one' }, 'large').bitmap).toBe('one');
  expect(getCardImageUrls({ cardTemplate, render: 'one', images: {} }, 'large').bitmap).toBe('t402');
});

test.each([
  [68, 3, 'large', 'small'],
  [122, 3, 'large', 'medium'],
  [122, 3, 'small', 'small'],
  [122, 1, undefined, 'small'],
  [350, 3, 'large', 'large'],
  [350, 3, undefined, 'medium'],
] as const)('%i points on a screen of density %i with the limit %s take the %s picture', (...row) => {
  const [width, density, limit, size] = row;
  jest.spyOn(PixelRatio, 'get').mockReturnValueOnce(density);
  expect(sharpSize(width, limit)).toBe(size);
});
