import type { SpinnerItem, SpinPrize } from '@/data/records';
import { PrizeCards } from './PrizeCards';
import { PrizeItem } from './PrizeItem';

interface Props {
  prize: Partial<SpinPrize>;
  /** All items on the wheel. */
  items: readonly SpinnerItem[];
  /** Called when the user has swiped the last card away. */
  onEnd?: () => void;
}

export function PrizeContent({ prize: { id, cards = [] }, items, onEnd }: Props) {
  return cards.length > 0 ? (
    <PrizeCards cards={cards} onEnd={onEnd} />
  ) : (
    <PrizeItem item={items.find((item) => item.id === id)} />
  );
}
