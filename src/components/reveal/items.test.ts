/*
 * Checks how a pack's contents are ordered, deduplicated by template and scored, on partial
 * records cast to full ones, so a field left out is really undefined.
 */
import type { NewCard, NewSticker, PackContents } from '@/data/records';
import { cardTemplateIdsOf, isGreatMint, itemsOf, scoreOf } from './items';

const card = (id: number, fields: Partial<NewCard> = {}) => ({ id, cardTemplateId: 7, ...fields }) as NewCard;
const sticker = (id: number, fields: Partial<NewSticker> = {}) =>
  ({ id, stickerTemplateId: 3, ...fields }) as NewSticker;

test('cards come before stickers, each in their own order', () => {
  const contents: PackContents = { cards: [card(3), card(1)], stickers: [sticker(2)] };
  expect(itemsOf(contents).map(({ id }) => id)).toEqual([3, 1, 2]);
  expect(cardTemplateIdsOf([card(1), card(2, { cardTemplateId: 4 }), card(3)])).toEqual([7, 4]);
});

test('only new items count towards the score', () => {
  const items = [
    ...[8.5, 7.25, 6].map((rating, id) => card(id, { rating, isNewCardTemplate: true })),
    card(4, { rating: 9 }),
    sticker(5, { rating: 5, isNewStickerTemplate: false }),
  ];
  // (8.5 + 7.25 + 6) * 10 = 217.5. The 9 is left out because its flag is missing, the 5 because
  // its flag is false.
  expect(scoreOf(items)).toBe(217.5);
});

test.each([
  ['A', 50, true],
  ['A', 51, false],
  ['B', 3, false],
])('mint %s%i is great: %s', (mintBatch, mintNumber, great) => {
  expect(isGreatMint(card(1, { mintBatch, mintNumber }))).toBe(great);
});
