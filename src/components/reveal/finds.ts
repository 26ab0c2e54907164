import { Dimensions, type DisplayMetrics } from 'react-native';
import { getCardImageUrls, sharpSize } from '@/components/cards/cardImages';
import { cardHeight } from '@/components/cards/seasons';
import { CRAFTING_LOOK, type TierLook, tierLook } from '@/components/cards/tierLook';
import { imageUrlFromList } from '@/components/ui/images';
import type { CardTemplate, PackContents } from '@/data/records';
import { isSticker, itemsOf, type RevealedItem, templateOf } from './items';

/** One thing that came out, with what it takes to reveal it. */
export interface Find {
  item: RevealedItem;
  /** A card's, unless nobody tells what it is; stickers bring their own. */
  template?: CardTemplate;
  look: TierLook;
  /** The finished picture; older cards are put together and have none. */
  picture?: string;
}

/** What stands above and below a card on the screen. */
const AROUND = 290;

/** How wide a card is revealed: on a short screen it makes room for its name. */
export const revealedWidth = (
  template: CardTemplate | undefined,
  { width, height }: Pick<DisplayMetrics, 'width' | 'height'>,
): number => Math.min(width / 1.25, (height - AROUND) / cardHeight(template, 1));

/** The finished picture that an item is revealed with. */
export const imageOf = (item: RevealedItem, cardTemplate?: CardTemplate): string | undefined =>
  isSticker(item)
    ? (imageUrlFromList(item.stickerTemplate.images, { name: 'main_size800' }) ?? undefined)
    : getCardImageUrls(
        { ...item, cardTemplate },
        sharpSize(revealedWidth(cardTemplate, Dimensions.get('window'))),
      ).bitmap;

interface Options {
  /** Of the cards, as far as they have come. */
  templates?: readonly CardTemplate[];
  isCrafted?: boolean;
}

/** In the order of the reveal. */
export const findsOf = (contents: PackContents, { templates, isCrafted = false }: Options): Find[] =>
  itemsOf(contents).map((item) => {
    const template = templateOf(item, templates);
    const look = isCrafted ? CRAFTING_LOOK : tierLook(template);
    return { item, template, look, picture: imageOf(item, template) };
  });

/** A card alone doesn't tell what it is. */
export const isKnown = ({ item, template }: Find): boolean => isSticker(item) || template !== undefined;
