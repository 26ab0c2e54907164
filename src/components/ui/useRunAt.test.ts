/*
 * Checks when `useRunAt` calls its handler, using a fake clock and a fake app state. `pass` moves
 * the clock and fires the timers that are due, while `wake` acts as the user's return to the app,
 * which makes the hook check the time without a timer.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { DAY, HOUR, MINUTE } from '@/platform/time';
import { useRunAt } from './useRunAt';

const NOW = Date.UTC(2022, 4, 1, 12);
const fromNow = (time: number) => new Date(NOW + time).toISOString();

let wake: () => void;
beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    wake = () => listener('active');
    return { remove: jest.fn() } as never;
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

test('the handler runs when each moment passes, but not for moments that had already passed', () => {
  const run = jest.fn();
  // The moments needn't be in order, since the hook picks the earliest one ahead. Null and
  // undefined become NaN, which is never later than now, so they are dropped.
  const moments = [fromNow(-HOUR), fromNow(2 * HOUR), fromNow(HOUR), null, undefined, ''];
  const { unmount } = renderHook(() => useRunAt(moments, run));
  // The hook waits a little longer, because the service's clock may be behind.
  pass(HOUR);
  expect(run).not.toHaveBeenCalled();
  pass(MINUTE);
  expect(run).toHaveBeenCalledTimes(1);
  pass(HOUR);
  expect(run).toHaveBeenCalledTimes(2);
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});

test('a moment can be months away', () => {
  const run = jest.fn();
  renderHook(() => useRunAt([fromNow(60 * DAY)], run));
  // A single timer can wait about 24.8 days, so the hook sets three in a row to cover 60 days. The
  // first two must end without calling the handler.
  pass(59 * DAY);
  expect(run).not.toHaveBeenCalled();
  pass(2 * DAY);
  expect(run).toHaveBeenCalledTimes(1);
});

test('the handler runs once if several moments have passed while the phone was asleep', () => {
  const run = jest.fn();
  renderHook(() => useRunAt([fromNow(HOUR), fromNow(2 * HOUR), fromNow(DAY)], run));
  // While a phone sleeps, its clock continues, but its timers don't.
  jest.setSystemTime(NOW + 3 * HOUR);
  act(() => wake());
  expect(run).toHaveBeenCalledTimes(1);
  // That makes 27 hours in all, past the moment at 24 hours, which was still ahead on waking.
  pass(DAY);
  expect(run).toHaveBeenCalledTimes(2);
});

test('only the latest moment and handler count', () => {
  const [early, late] = [jest.fn(), jest.fn()];
  const { rerender } = renderHook(
    ({ moment, run }: { moment: string; run: () => void }) => useRunAt([moment], run),
    { initialProps: { moment: fromNow(HOUR), run: early } },
  );
  // The new moment restarts the effect, which clears the timer for the old one. Two hours later,
  // the dropped moment at one hour must have had no effect.
  rerender({ moment: fromNow(DAY), run: late });
  pass(2 * HOUR);
  expect(late).not.toHaveBeenCalled();
  pass(DAY);
  expect(late).toHaveBeenCalledTimes(1);
  expect(early).not.toHaveBeenCalled();
});
