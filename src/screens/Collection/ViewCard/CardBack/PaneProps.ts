import type { Card, CardTemplate } from '@/data/records';

export interface PaneProps {
  card: Card & { cardTemplate: CardTemplate };
  /** Proportional to the card's width. Sizes that are a fraction of this value scale with the card. */
  baseRatio: number;
}
