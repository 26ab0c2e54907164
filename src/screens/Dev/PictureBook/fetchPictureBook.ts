import type {
  Card,
  CardTemplate,
  PackTemplate,
  Sticker,
  StickerTemplate,
  UpgradeLevelCosts,
} from '@/data/records';
import { WEB_URL } from '@/platform/config';
import { transport } from '@/platform/http';

export interface PictureBook {
  cards: { face: string; card: Card }[];
  stickers: StickerTemplate[];
  packs: PackTemplate[];
}

async function fetchDevFile<Data>(file: string): Promise<Data> {
  const response = await transport.fetch(`${WEB_URL}/dev/${file}.json`);
  if (!response.ok) throw new Error('Only the local service has a picture book.');
  return response.json();
}

export const fetchPictureBook = () => fetchDevFile<PictureBook>('picture-book');

export const fetchAllTemplates = () => fetchDevFile<CardTemplate[]>('card-templates');

/** At least one card for every design of a card's back. */
export const fetchCardBacks = () => fetchDevFile<Card[]>('card-backs');

/** Cards and stickers by their state, such as 'available, level 2'. */
export interface ItemStates {
  cards: Record<string, { card: Card & { cardTemplate: CardTemplate }; costs: UpgradeLevelCosts }>;
  stickers: Record<string, Sticker>;
}

export const fetchItemStates = () => fetchDevFile<ItemStates>('item-states');
