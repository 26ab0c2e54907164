/*
 * Builds spoken labels for cards and stickers by joining a name, a tier and a mint number with
 * commas.
 */
import { tierName } from '@/components/ui/tierName';
import type { CardTemplate, StickerTemplate } from '@/data/records';
import { subjectName } from './faces/subject';
import { mintOf } from './faces/texts';
import type { ShownCard } from './types';

interface Copy {
  mintBatch?: string;
  mintNumber?: number | null;
}

/**
 * Empty and missing parts are dropped, so no stray commas remain: "Kvartz", undefined and "B221"
 * give "Kvartz, B221".
 */
export const joinLabels = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

/** A card's label for screen readers, such as "Kvartz, Superior, B221". */
export const cardName = (card: ShownCard & { cardTemplate: CardTemplate }): string =>
  joinLabels(subjectName(card.cardTemplate), tierName(card.cardTemplate.treatment?.tier), mintOf(card));

/**
 * The copy may be left out, which gives a label for the template alone.
 */
export const stickerName = (
  template: Pick<Partial<StickerTemplate>, 'title' | 'rarity'>,
  { mintBatch = '', mintNumber }: Copy = {},
): string =>
  joinLabels(template.title, tierName(template.rarity), mintNumber ? `${mintBatch}${mintNumber}` : undefined);
