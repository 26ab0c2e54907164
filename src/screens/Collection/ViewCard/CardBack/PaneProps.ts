import type { Card, CardTemplate } from '@/data/records';

export interface PaneProps {
  card: Card & { cardTemplate: CardTemplate };
  /** Proportional to the card's width. Calculate sizes from this value, so that they scale with the card. */
  baseRatio: number;
}
