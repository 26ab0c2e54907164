import { useAppSelector, useCategoryId } from '@/core/store';
import { useGroupedOwnedPacks, usePacksOfUser } from '@/data/queryHooks';
import type { TradeDirection } from '@/routes/trade';

/**
 * Returns the unopened packs that the user (`out`) or the other user (`in`) can give, grouped by name, and the ids
 * of those that are already in the offer.
 */
export function usePacksToGive(direction: TradeDirection) {
  const appCategory = useCategoryId();
  const trade = useAppSelector(({ screens }) => screens.trade.CreateTrade);
  const own = useGroupedOwnedPacks(trade.category ?? appCategory);
  const others = usePacksOfUser(trade.otherUserId ?? 0);
  return direction === 'in'
    ? { packs: others, chosen: trade.packsIn }
    : { packs: own, chosen: trade.packsOut };
}
