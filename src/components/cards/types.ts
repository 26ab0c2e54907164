import type { Card } from '@/data/records';

/** A copy of a card, or only some of its fields, such as `cardTemplate`. */
export type ShownCard = Partial<Card>;

export type ImageSize = 'small' | 'medium' | 'large';
