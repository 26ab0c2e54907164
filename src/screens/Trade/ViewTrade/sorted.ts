import type { TradeParty } from '@/data/records';

type Keys = (string | number)[];

/** Sorts from high to low, by the first key that differs. Equal items end up in reverse order. */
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

const ratingAndMint = ({ rating = 0, mintBatch, mintNumber }: Minted) => [rating, mintBatch, mintNumber];

export const sortedItems = ({ cards, stickers, packs }: TradeParty) => ({
  cards: highestFirst(cards, ratingAndMint),
  stickers: highestFirst(stickers, ratingAndMint),
  packs: highestFirst(packs, ({ packTemplate, id }) => [packTemplate.id, id]),
});
