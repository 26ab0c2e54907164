import type { Card } from '@/data/records';

/** A copy of a card, or a record with only `cardTemplate` or `cardTemplateId`. */
export type ShownCard = Partial<Card>;

export type ImageSize = 'small' | 'medium' | 'large';
