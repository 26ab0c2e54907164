import { getCardImageUrls } from '@/components/cards/cardImages';
import { imageUrlFromList } from '@/components/ui/images';
import type { CardTemplate, PackContents } from '@/data/records';
import { isSticker, itemsOf, type RevealedItem, templateOf } from './items';
import { CRAFTING_LOOK, type TierLook, tierLook } from './tierLook';

/** One thing that came out, with what it takes to reveal it. */
export interface Find {
  item: RevealedItem;
  /** A card's; stickers bring their own. */
  template?: CardTemplate;
  look: TierLook;
  /** The finished picture; older cards are put together and have none. */
  picture?: string;
}

/** The finished picture that an item is drawn with. */
export const pictureOf = (item: RevealedItem, cardTemplate?: CardTemplate): string | undefined =>
  isSticker(item)
    ? (imageUrlFromList(item.stickerTemplate.images, { name: 'main_size800' }) ?? undefined)
    : getCardImageUrls({ ...item, cardTemplate }, 'large').bitmap;

interface Options {
  /** Of the cards, as far as they have come. */
  templates?: readonly CardTemplate[];
  isCrafted?: boolean;
}

/** In the order of the reveal. A card that nobody knows how to draw would leave an empty place in it. */
export const findsOf = (contents: PackContents, { templates, isCrafted = false }: Options): Find[] =>
  itemsOf(contents).flatMap((item) => {
    const template = templateOf(item, templates);
    if (!isSticker(item) && !template) return [];
    const look = isCrafted ? CRAFTING_LOOK : tierLook(template);
    return { item, template, look, picture: pictureOf(item, template) };
  });
