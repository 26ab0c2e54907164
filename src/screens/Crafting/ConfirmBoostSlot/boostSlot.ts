import type { CraftingSlot } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { openSlotOnce } from '../orders';
import { getCurrentSlotSkipCost } from '../skipCost';

interface Options {
  slot: CraftingSlot;
  onOpened: () => void;
  onGone: () => void;
}

/** Opens a slot before its end, for what the time left costs now. */
export function boostSlot({ slot, ...outcomes }: Options): AppAction {
  const price = getCurrentSlotSkipCost(slot);
  return openSlotOnce({
    slot,
    price,
    failedTitle: t('notification_skipFailed', 'Failed to skip crafting slot'),
    purchase: { amount: price, source: 'openNow' },
    ...outcomes,
  });
}
