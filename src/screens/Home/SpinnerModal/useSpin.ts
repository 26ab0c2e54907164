import { useEffect, useRef, useState } from 'react';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { sendEvent } from '@/core/analytics/sendEvent';
import { DEFAULT_SETTINGS } from '@/core/app/defaultSettings';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { SpinPrize } from '@/data/records';
import { reloadSpinner } from '../Home/slice';
import { buySpin, notifyBalance, spin } from './orders';

/** From the prize's arrival until the wheel has shown it and can be turned again. */
const TURN_TIME = 4000;

/** One turn of the wheel. */
export interface Turn {
  /** From 1 in this visit. */
  count: number;
  prize: SpinPrize;
}

/** Spins and buys spins, one at a time. */
export function useSpin() {
  const dispatch = useAppDispatch();
  const details = useAppSelector(({ screens }) => screens.home.Home.spinDetails);
  const price = useAppSelector(
    ({ app }) => app.settings.spinner?.purchaseSpin ?? DEFAULT_SETTINGS.spinner.purchaseSpin,
  );
  const funds = useAppSelector(({ auth }) => auth.funds);
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const isBuying = useAppSelector(({ screens }) => screens.home.Home.isBuyingSpin);
  const [isTurning, setIsTurning] = useState(false);
  const [turn, setTurn] = useState<Turn>();

  const isOpen = useIsMounted();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const giveBack = () => setIsTurning(false);

  function showPrize(prize: SpinPrize) {
    sendEvent('Free Spin Initiated', String(userId));
    const amount = details.items?.find(({ id }) => id === prize.id)?.properties.craftingcoins ?? 0;
    if (amount > 0) sendEvent('reward_speedBoost', { userId, amount });
    if (!isOpen()) return false;
    setTurn((last) => ({ count: (last?.count ?? 0) + 1, prize }));
    timer.current = setTimeout(() => {
      dispatch(reloadSpinner());
      giveBack();
    }, TURN_TIME);
    return true;
  }

  function spinFree() {
    setIsTurning(true);
    dispatch(spin(details, ({ spinPrize }) => showPrize(spinPrize), giveBack));
  }

  function spinBought() {
    if (!isOpen()) return false;
    spinFree();
    return true;
  }

  function buy() {
    const balance = details.costType === 'deruduvi' ? funds?.deruduvi : funds?.silvercoins;
    // One that isn't known is for the service to judge.
    if (funds && !((balance ?? 0) >= price)) {
      dispatch(notifyBalance());
      return;
    }
    dispatch(buySpin(1, spinBought));
  }

  return {
    /** From the press until the wheel can be turned again. */
    isSpinning: isBuying || isTurning,
    /** The prize is known, or soon will be, and the page must not tell it before the wheel does. */
    isTurning,
    turn,
    spinFree,
    buySpin: buy,
  };
}
