import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { SECOND } from '@/platform/time';

/** The service's clock may be a little behind the phone's, and an answer from before still on its way. */
const GRACE = 5 * SECOND;

/** What a timer can wait; a longer one would run at once. */
const LONGEST_WAIT = 2 ** 31 - 1;

/**
 * Runs `run` each time one of these moments passes, so that what the service has changed by then is read again:
 * `useRunAt([pack.purchaseStart, pack.purchaseEnd], refetch)`. Moments that pass while the phone sleeps
 * count, once, when the app is back. Those that had passed before don't.
 */
export function useRunAt(moments: readonly (string | number | null | undefined)[], run: () => void): void {
  const times = moments.map((moment) => new Date(moment ?? Number.NaN).getTime() + GRACE);
  const nextTime = useEffectEvent(() => Math.min(...times.filter((time) => time > Date.now())));
  const runLatest = useEffectEvent(run);

  useEffect(() => {
    let awaited = nextTime();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const check = () => {
      clearTimeout(timer);
      if (awaited <= Date.now()) {
        awaited = nextTime();
        runLatest();
      }
      if (awaited < Number.POSITIVE_INFINITY) {
        timer = setTimeout(check, Math.min(awaited - Date.now(), LONGEST_WAIT));
      }
    };
    check();
    // Timers stand still while the phone sleeps.
    const subscription = AppState.addEventListener('change', check);
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [times.join()]);
}
