import type { CardTemplate, StickerTemplate } from '@/data/records';

/** What a collection consists of. */
export type Template = CardTemplate | StickerTemplate;

export const isCardTemplate = (template: Template): template is CardTemplate => 'cardType' in template;
