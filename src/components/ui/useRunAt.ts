import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { SECOND } from '@/platform/time';

/**
 * How long to wait after each of the `moments` before calling `run`. The service's clock may be a little behind the
 * phone's, and a response with old data may still be on its way.
 */
const GRACE = 5 * SECOND;

/** The longest delay that `setTimeout` supports in browsers, in milliseconds. A longer one would end immediately. */
const MAX_TIMEOUT = 2 ** 31 - 1;

/**
 * Calls `run` shortly after each of these moments. Use it to refetch data that changes at a known time:
 * `useRunAt([pack.purchaseStart, pack.purchaseEnd], refetch)`. If moments pass while the phone is asleep, `run` is
 * called once when the user returns to the app.
 */
export function useRunAt(moments: readonly (string | number | null | undefined)[], run: () => void): void {
  const times = moments.map((moment) => new Date(moment ?? Number.NaN).getTime() + GRACE);
  const nextTime = useEffectEvent(() => Math.min(...times.filter((time) => time > Date.now())));
  const runLatest = useEffectEvent(run);

  useEffect(() => {
    let nextRun = nextTime();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const check = () => {
      clearTimeout(timer);
      if (nextRun <= Date.now()) {
        nextRun = nextTime();
        runLatest();
      }
      if (nextRun < Number.POSITIVE_INFINITY) {
        timer = setTimeout(check, Math.min(nextRun - Date.now(), MAX_TIMEOUT));
      }
    };
    check();
    // Timers stop while the phone is asleep, so check again when the user returns to the app.
    const subscription = AppState.addEventListener('change', check);
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [times.join()]);
}
