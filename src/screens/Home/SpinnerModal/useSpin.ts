/*
 * Holds the state of one open wheel and starts free and bought spins. A purchase calls
 * `spinBought`, which goes on to `spinFree`, and the result comes back through `showPrize`. The
 * wheel then stays busy until the timer has reloaded the spinner.
 */
import { useEffect, useRef, useState } from 'react';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { sendEvent } from '@/core/analytics/sendEvent';
import { DEFAULT_SETTINGS } from '@/core/app/defaultSettings';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { SpinPrize } from '@/data/records';
import { reloadSpinner } from '../Home/slice';
import { buySpin, notifyBalance, spin } from './orders';

/** Time from the response until the wheel can be spun again, in milliseconds. */
const SPIN_TIME = 4000;

export interface Spin {
  /** Counts the spins since the screen was opened, from 1. */
  count: number;
  prize: SpinPrize;
}

export function useSpin() {
  const dispatch = useAppDispatch();
  const details = useAppSelector(({ screens }) => screens.home.Home.spinDetails);
  const price = useAppSelector(
    ({ app }) => app.settings.spinner?.purchaseSpin ?? DEFAULT_SETTINGS.spinner.purchaseSpin,
  );
  const funds = useAppSelector(({ auth }) => auth.funds);
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const isBuying = useAppSelector(({ screens }) => screens.home.Home.isBuyingSpin);
  const [isSpinning, setIsSpinning] = useState(false);
  const [lastSpin, setLastSpin] = useState<Spin>();

  const isOpen = useIsMounted();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, a closed wheel would still reload the spinner.
  useEffect(() => () => clearTimeout(timer.current), []);

  const enableWheel = () => setIsSpinning(false);

  function showPrize(prize: SpinPrize) {
    sendEvent('Free Spin Initiated', String(userId));
    const amount = details.items?.find(({ id }) => id === prize.id)?.properties.craftingcoins ?? 0;
    if (amount > 0) sendEvent('reward_speedBoost', { userId, amount });
    // The events above are sent even if the wheel has been closed. False reports that the prize
    // wasn't shown here.
    if (!isOpen()) return false;
    // The count makes two spins with the same prize distinguishable.
    setLastSpin((last) => ({ count: (last?.count ?? 0) + 1, prize }));
    timer.current = setTimeout(() => {
      dispatch(reloadSpinner());
      enableWheel();
    }, SPIN_TIME);
    return true;
  }

  function spinFree() {
    setIsSpinning(true);
    dispatch(spin(details, ({ spinPrize }) => showPrize(spinPrize), enableWheel));
  }

  function spinBought() {
    // Leaves a bought spin unused if the user has gone.
    if (!isOpen()) return false;
    spinFree();
    return true;
  }

  function buy() {
    const balance = details.costType === 'deruduvi' ? funds?.deruduvi : funds?.silvercoins;
    // If the balance hasn't loaded, let the service decide.
    if (funds && !((balance ?? 0) >= price)) {
      dispatch(notifyBalance());
      return;
    }
    dispatch(buySpin(1, spinBought));
  }

  return {
    isBusy: isBuying || isSpinning,
    /** While the wheel is spinning, nothing else on the screen may give the prize away. */
    isSpinning,
    lastSpin,
    spinFree,
    buySpin: buy,
  };
}
