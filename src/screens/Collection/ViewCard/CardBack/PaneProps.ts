import type { Card, CardTemplate } from '@/data/records';

/** Props of every pane on a card's back. */
export interface PaneProps {
  card: Card & { cardTemplate: CardTemplate };
  /** Proportional to the card's width. Sizes that are a fraction of this value scale with the card. */
  baseRatio: number;
}
