/*
 * Shows a prize as cards if it has any, and otherwise as the wheel's item with the same id, which
 * may be missing.
 */
import type { SpinnerItem, SpinPrize } from '@/data/records';
import { PrizeCards } from './PrizeCards';
import { PrizeItem } from './PrizeItem';

interface Props {
  prize: Partial<SpinPrize>;
  items: readonly SpinnerItem[];
  onEnd?: () => void;
}

export function PrizeContent({ prize: { id, cards = [] }, items, onEnd }: Props) {
  return cards.length > 0 ? (
    <PrizeCards cards={cards} onEnd={onEnd} />
  ) : (
    <PrizeItem item={items.find((item) => item.id === id)} />
  );
}
