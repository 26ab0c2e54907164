import { formatCountdown } from '@/components/ui/formatCountdown';
import type { PackTemplate } from '@/data/records';
import { DAY } from '@/platform/time';

type SalePeriod = Pick<PackTemplate, 'comingSoon' | 'purchaseStart' | 'purchaseEnd'>;

export function countdownOf({ comingSoon, purchaseStart, purchaseEnd }: SalePeriod, now: number) {
  const start = purchaseStart ? Date.parse(purchaseStart) : now;
  if (comingSoon && start > now) {
    const days = Math.floor((start - now) / DAY);
    const time = days <= 2 ? formatCountdown(start, { hours: true, from: now }) : `${days} DAYS`;
    return { translationKey: 'label_dropsIn', label: 'DROPS IN', time };
  }
  const end = purchaseEnd ? Date.parse(purchaseEnd) : now;
  if (end <= now) return undefined;
  const time = formatCountdown(end, { hours: true, from: now });
  return { translationKey: 'label_endsIn', label: 'ENDS IN', time };
}

/** The page of a pack that costs this much or more has no "Buy Now" button. */
const NOT_FOR_SALE = 9_999_999;

export const canBeBought = ({ purchaseStart, purchaseEnd, cost }: PackTemplate, now: number): boolean =>
  purchaseStart !== undefined &&
  purchaseEnd !== undefined &&
  Date.parse(purchaseStart) <= now &&
  Date.parse(purchaseEnd) > now &&
  Number(cost) < NOT_FOR_SALE;
