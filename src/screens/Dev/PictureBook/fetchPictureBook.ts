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

async function fetchFromWorkshop<Answer>(file: string): Promise<Answer> {
  const answer = await transport.fetch(`${WEB_URL}/dev/${file}.json`);
  if (!answer.ok) throw new Error('Only the local service has a picture book.');
  return answer.json();
}

/** One example of everything that can be collected, from the local service. */
export const fetchPictureBook = () => fetchFromWorkshop<PictureBook>('picture-book');

/** The whole catalogue of cards. */
export const fetchAllTemplates = () => fetchFromWorkshop<CardTemplate[]>('card-templates');

/** Cards whose backs differ, and some whose backs don't. */
export const fetchCardBacks = () => fetchFromWorkshop<Card[]>('card-backs');

/** By what tells them apart. */
export interface ItemStates {
  cards: Record<string, { card: Card & { cardTemplate: CardTemplate }; costs: UpgradeLevelCosts }>;
  stickers: Record<string, Sticker>;
}

export const fetchItemStates = () => fetchFromWorkshop<ItemStates>('item-states');
