import type { Card } from '@/data/records';

/** An owned card, or what stands for one: a record with only its template, or only the template's id. */
export type ShownCard = Partial<Card>;

/** How large a finished picture to load. */
export type ImageSize = 'small' | 'medium' | 'large';
