import type { SpinnerUserState } from '@/data/records';

export interface SpinsLeft extends Partial<SpinnerUserState> {
  /** In this visit. The phone's clock may be ahead, and the free spin not due yet. */
  isRefused?: boolean;
}

/** Whether the wheel can be turned without paying. An unknown time of the next free spin hasn't come. */
export const isSpinFree = ({ totalLeft = 0, nextSpin = '', isRefused = false }: SpinsLeft, now: number) =>
  totalLeft > 0 || (!isRefused && Date.parse(nextSpin) < now);
