import type { TradeParty } from '@/data/records';
import { sortedItems } from './sorted';

test('items are sorted from best to worst', () => {
  const card = (rating: number, mintBatch: string, mintNumber: number) => ({ rating, mintBatch, mintNumber });
  const pack = (id: number, templateId: number) => ({ id, packTemplate: { id: templateId } });
  const [best, ...cards] = [card(9.1, 'A', 1), card(8, 'B', 2), card(8, 'A', 7), card(8, 'A', 3)];
  const side = { cards: [...cards, best], stickers: [], packs: [pack(3, 1), pack(1, 2), pack(2, 2)] };
  expect(sortedItems(side as unknown as TradeParty)).toMatchObject({
    cards: [best, ...cards],
    packs: [{ id: 2 }, { id: 1 }, { id: 3 }],
  });
});
