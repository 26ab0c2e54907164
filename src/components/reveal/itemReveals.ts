import { Dimensions, type DisplayMetrics } from 'react-native';
import { getCardImageUrls, sharpImageSize } from '@/components/cards/cardImages';
import { cardHeight } from '@/components/cards/seasons';
import { CRAFTING_LOOK, type TierLook, tierLook } from '@/components/cards/tierLook';
import { imageUrlFromList } from '@/components/ui/images';
import type { CardTemplate, PackContents } from '@/data/records';
import { isSticker, itemsOf, type RevealedItem, templateOf } from './items';

export interface ItemReveal {
  item: RevealedItem;
  /** The card's template, if it could be loaded. Stickers include theirs, so they don't need this. */
  template?: CardTemplate;
  look: TierLook;
  /** URL of the item's image. Undefined for most older cards. */
  imageUrl?: string;
}

/** Space for everything above and below the card, in points. */
const SPACE_AROUND_CARD = 290;

/** On short screens, the card is smaller, so that its name fits too. */
export const revealedWidth = (
  template: CardTemplate | undefined,
  { width, height }: Pick<DisplayMetrics, 'width' | 'height'>,
): number => Math.min(width / 1.25, (height - SPACE_AROUND_CARD) / cardHeight(template, 1));

export const imageOf = (item: RevealedItem, cardTemplate?: CardTemplate): string | undefined =>
  isSticker(item)
    ? (imageUrlFromList(item.stickerTemplate.images, { name: 'main_size800' }) ?? undefined)
    : getCardImageUrls(
        { ...item, cardTemplate },
        sharpImageSize(revealedWidth(cardTemplate, Dimensions.get('window'))),
      ).bitmap;

interface Options {
  /** Templates of the cards, as far as they have loaded. */
  templates?: readonly CardTemplate[];
  isCrafted?: boolean;
}

export const itemRevealsOf = (
  contents: PackContents,
  { templates, isCrafted = false }: Options,
): ItemReveal[] =>
  itemsOf(contents).map((item) => {
    const template = templateOf(item, templates);
    const look = isCrafted ? CRAFTING_LOOK : tierLook(template);
    return { item, template, look, imageUrl: imageOf(item, template) };
  });

export const canReveal = ({ item, template }: ItemReveal): boolean =>
  isSticker(item) || template !== undefined;
