import type { CardTemplate, StickerTemplate } from '@/data/records';

/** An entry of a collection: a card or sticker, of which users can own copies. */
export type Template = CardTemplate | StickerTemplate;

export const isCardTemplate = (template: Template): template is CardTemplate => 'cardType' in template;
