import type { CraftingSlot } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { openSlot } from '../openSlot';
import { getCurrentSlotSkipCost } from '../skipCost';

interface Options {
  slot: CraftingSlot;
  /** Closes the question, and tells whether it was still open. */
  close: () => boolean;
}

/** Opens a slot before its end, for what the time left costs now. */
export function boostSlot({ slot, close }: Options): AppAction {
  const price = getCurrentSlotSkipCost(slot);
  return openSlot({
    slot,
    price,
    failedTitle: t('notification_skipFailed', 'Failed to skip crafting slot'),
    purchase: { amount: price, source: 'openNow' },
    close,
  });
}
