import type { SpinnerUserState } from '@/data/records';

export interface SpinsLeft extends Partial<SpinnerUserState> {
  /** Whether a spin was refused since the wheel was opened, such as when the phone's clock is ahead. */
  isRefused?: boolean;
}

export const isSpinFree = ({ totalLeft = 0, nextSpin = '', isRefused = false }: SpinsLeft, now: number) =>
  totalLeft > 0 || (!isRefused && Date.parse(nextSpin) < now);
