/*
 * Gives each market item type its label, translated at each call of `typeLabel`, and the type that
 * follows it. The `next` fields form a ring, from card to sticker to pack and back to card.
 */
import type { MarketItemType } from '@/data/records';
import { t } from '@/translations/t';

interface ItemType {
  label: string;
  translationKey: string;
  /** The type that the next press on a filter button selects. */
  next: MarketItemType;
}

export const ITEM_TYPES: Record<MarketItemType, ItemType> = {
  card: { label: 'CARDS', translationKey: 'tabTitle_cards', next: 'sticker' },
  sticker: { label: 'STICKERS', translationKey: 'tabTitle_stickers', next: 'pack' },
  pack: { label: 'PACKS', translationKey: 'tabTitle_packs', next: 'card' },
};

export const typeLabel = (type: MarketItemType): string =>
  t(ITEM_TYPES[type].translationKey, ITEM_TYPES[type].label);
