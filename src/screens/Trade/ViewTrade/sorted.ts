import type { TradeParty } from '@/data/records';

type Keys = (string | number)[];

/** The highest first; equals in the reverse of their order. */
const highestFirst = <Item>(items: readonly Item[], keysOf: (item: Item) => Keys): Item[] =>
  items
    .map((item) => ({ item, keys: keysOf(item) }))
    .sort((one, other) => {
      const place = one.keys.findIndex((key, index) => key !== other.keys[index]);
      if (place < 0) return 0;
      return (one.keys[place] ?? 0) < (other.keys[place] ?? 0) ? -1 : 1;
    })
    .reverse()
    .map(({ item }) => item);

interface Minted {
  rating?: number;
  mintBatch: string;
  mintNumber: number;
}

const worth = ({ rating = 0, mintBatch, mintNumber }: Minted) => [rating, mintBatch, mintNumber];

/** What a side gives, the best of it first. */
export const sortedItems = ({ cards, stickers, packs }: TradeParty) => ({
  cards: highestFirst(cards, worth),
  stickers: highestFirst(stickers, worth),
  packs: highestFirst(packs, ({ packTemplate, id }) => [packTemplate.id, id]),
});
