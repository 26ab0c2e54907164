import type { Card, CardTemplate, NewSticker, PackContents, ShownCard } from '@/data/records';

/** One thing that came out of a pack, or stands behind a code. */
export type RevealedItem = (ShownCard & Pick<Card, 'isNewCardTemplate'>) | NewSticker;

/** The cards, then the stickers. */
export const itemsOf = ({ cards, stickers }: PackContents): RevealedItem[] => [...cards, ...stickers];

export const isSticker = (item: RevealedItem): item is NewSticker =>
  'stickerTemplateId' in item && Boolean(item.stickerTemplateId);

export const isNew = (item: RevealedItem): boolean =>
  (isSticker(item) ? item.isNewStickerTemplate : item.isNewCardTemplate) === true;

/** What the new items add to the user's score. */
export const scoreOf = (items: readonly RevealedItem[]): number =>
  items.filter(isNew).reduce((sum, { rating = 0 }) => sum + rating, 0) * 10;

export const isGreatMint = ({ mintBatch, mintNumber }: RevealedItem): boolean =>
  mintBatch === 'A' && mintNumber <= 50;

/** Each once, in the order in which they first occur. */
export const cardTemplateIdsOf = (cards: readonly ShownCard[]): number[] => [
  ...new Set(cards.map(({ cardTemplateId }) => cardTemplateId)),
];

/** A card's template; the one that the card may have brought along stands in while the list lacks it. */
export const templateOf = (item: RevealedItem, templates: readonly CardTemplate[] = []) =>
  isSticker(item) ? undefined : (templates.find(({ id }) => id === item.cardTemplateId) ?? item.cardTemplate);
