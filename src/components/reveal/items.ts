/*
 * Merges the cards and stickers of a pack into one list and answers questions about its items,
 * with `isSticker` deciding which fields the other helpers read.
 */
import type { Card, CardTemplate, NewSticker, PackContents, ShownCard } from '@/data/records';

export type RevealedItem = (ShownCard & Pick<Card, 'isNewCardTemplate'>) | NewSticker;

export const itemsOf = ({ cards, stickers }: PackContents): RevealedItem[] => [...cards, ...stickers];

/**
 * The id must also be truthy: an item whose `stickerTemplateId` is null or 0 is treated as a card.
 */
export const isSticker = (item: RevealedItem): item is NewSticker =>
  'stickerTemplateId' in item && Boolean(item.stickerTemplateId);

export const isNew = (item: RevealedItem): boolean =>
  (isSticker(item) ? item.isNewStickerTemplate : item.isNewCardTemplate) === true;

/** Returns how much the new items add to the user's score. */
export const scoreOf = (items: readonly RevealedItem[]): number =>
  items.filter(isNew).reduce((sum, { rating = 0 }) => sum + rating, 0) * 10;

export const isGreatMint = ({ mintBatch, mintNumber }: RevealedItem): boolean =>
  mintBatch === 'A' && mintNumber <= 50;

export const cardTemplateIdsOf = (cards: readonly ShownCard[]): number[] => [
  ...new Set(cards.map(({ cardTemplateId }) => cardTemplateId)),
];

/**
 * Loaded templates win over the one embedded in the card; if neither exists, the result is
 * undefined.
 */
export const templateOf = (item: RevealedItem, templates: readonly CardTemplate[] = []) =>
  isSticker(item) ? undefined : (templates.find(({ id }) => id === item.cardTemplateId) ?? item.cardTemplate);
