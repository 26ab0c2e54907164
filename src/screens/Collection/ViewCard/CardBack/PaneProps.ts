import type { Card, CardTemplate } from '@/data/records';

/** What every pane of a card's back is given. */
export interface PaneProps {
  card: Card & { cardTemplate: CardTemplate };
  /** Grows with the card's width: what is drawn in fractions of it keeps its share of the card. */
  baseRatio: number;
}
