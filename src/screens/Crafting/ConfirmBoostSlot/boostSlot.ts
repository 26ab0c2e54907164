import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { openSlot } from '../openSlot';
import { getCurrentSlotSkipCost } from '../skipCost';

type Options = Pick<Parameters<typeof openSlot>[0], 'slot' | 'close' | 'waitingScreenId'>;

/** Opens a craft: free once it is ready; before that, for a price that depends on the time left. */
export function boostSlot(options: Options): AppAction {
  const price = getCurrentSlotSkipCost(options.slot);
  if (price === 0) {
    return openSlot({
      ...options,
      price,
      failedTitle: t('notification_openSlotFailed', 'Failed to open slot'),
    });
  }
  return openSlot({
    ...options,
    price,
    failedTitle: t('notification_skipFailed', 'Failed to skip crafting slot'),
    purchase: { amount: price, source: 'openNow' },
  });
}
