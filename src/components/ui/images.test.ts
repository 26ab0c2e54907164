/*
 * Checks how image paths become URLs and how an image is picked from a list. A path goes through
 * `imageUrl`, which puts the CDN's address before it unless it starts with "http", and adds
 * `_thumb` before the extension for a thumbnail. The list helpers first find an entry by a query
 * or a name, then build the URL or source from its `url`.
 */
import { CDN_URL } from '@/platform/config';
import {
  getImageUrlFromArray,
  imageFromList,
  imageSource,
  imageSourceFromList,
  imageUrl,
  imageUrlFromList,
} from './images';

const BLANK = `${CDN_URL}/assets/images/blank.png`;

// In `/v1.2/front`, a slash comes after the last dot, so the path has no extension at its end and
// stays unchanged. In `b.tar.gz`, only `.gz` counts as the extension.
test.each<[path: unknown, thumb: boolean, address: string]>([
  ['/assets/cards/front.png', false, `${CDN_URL}/assets/cards/front.png`],
  ['/assets/cards/front.png', true, `${CDN_URL}/assets/cards/front_thumb.png`],
  ['/a/b.tar.gz', true, `${CDN_URL}/a/b.tar_thumb.gz`],
  ['/v1.2/front', true, `${CDN_URL}/v1.2/front`],
  ['https://elsewhere.example/x.jpg', false, 'https://elsewhere.example/x.jpg'],
  ['https://elsewhere.example/x.jpg', true, 'https://elsewhere.example/x_thumb.jpg'],
  ['', false, CDN_URL],
  [undefined, false, BLANK],
  [null, true, BLANK],
  [{ url: '/x.png' }, false, BLANK],
])('the URL of %j (thumbnail: %s) is %s', (path, thumb, address) => {
  expect(imageUrl(path, thumb)).toBe(address);
});

test('a source without a path has no URL', () => {
  expect([undefined, null, '', 0].map((path) => imageSource(path).uri)).toEqual(Array(4).fill(undefined));
  expect(imageSource('/x.png', true)).toEqual({ uri: `${CDN_URL}/x_thumb.png` });
});

describe('in a list of images,', () => {
  // Both portraits share a name, so a query needs `treatmentId` to tell them apart. `background`
  // lacks that field, and a missing field counts as null.
  const forTreatment = { id: 1, name: 'portrait', url: '/treated.png', treatmentId: 7 };
  const general = { id: 2, name: 'portrait', url: '/general.png', treatmentId: null };
  const background = { id: 3, name: 'background', url: '/background.png' };
  const emptyBorder = { id: 4, name: 'border', url: '' };
  const border = { id: 5, name: 'border', url: '/border.png' };
  const list: { id: number; name: string; url: string; treatmentId?: number | null }[] = [
    forTreatment,
    general,
    background,
    emptyBorder,
    border,
  ];

  test.each([
    ['name = "background"', background],
    ['name="portrait"AND treatmentId = 7', forTreatment],
    ['name = "portrait" AND treatmentId = null', general],
    ['name = "background" AND treatmentId = null', background],
    ['name = "logo"', undefined],
    ['', undefined],
    ['name is background', undefined],
    ['name = "background" OR id = 1', undefined],
  ])('the query %s finds the matching image or nothing', (query, entry) => {
    // `toBe` compares identity: the list's own entry must come back, not a copy. The query with OR
    // finds nothing, because a condition must be followed by AND or the end of the text.
    expect(imageFromList(list, query)).toBe(entry);
  });

  test('a query can also be an object with field values', () => {
    expect(imageFromList(list, { name: 'portrait', treatmentId: null })).toBe(general);
    expect(imageUrlFromList(list, { name: 'background' }, true)).toBe(`${CDN_URL}/background_thumb.png`);
    expect(imageSourceFromList(list, { name: 'logo' })).toBeNull();
    expect(imageUrlFromList(undefined, { name: 'logo' })).toBeNull();
  });

  test('`getImageUrlFromArray` only looks at the first image with a name, even if it has no URL', () => {
    // `emptyBorder` comes before `border` in the list and ends the search, so the URL of the
    // second one is never used.
    const find = getImageUrlFromArray(list);
    expect(find('background')).toEqual({ uri: `${CDN_URL}/background.png` });
    expect(find('border')).toBeNull();
    expect(getImageUrlFromArray(undefined)('border')).toBeNull();
  });
});
