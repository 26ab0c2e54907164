import type { SpinnerUserState } from '@/data/records';

/** Whether the wheel can be turned without paying. An unknown time of the next free spin hasn't come. */
export const isSpinFree = ({ totalLeft = 0, nextSpin = '' }: Partial<SpinnerUserState>, now: number) =>
  totalLeft > 0 || Date.parse(nextSpin) < now;
