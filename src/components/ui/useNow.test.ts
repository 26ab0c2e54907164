/*
 * Checks with fake timers when `useNow` takes a new reading of the clock.
 */
import { act, renderHook } from '@testing-library/react-native';
import { MINUTE, SECOND } from '@/platform/time';
import { useNow } from './useNow';

const NOW = Date.UTC(2022, 4, 1, 12);

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

test('the time is updated when one of the moments passes, and when there are new moments', () => {
  const { result, rerender } = renderHook(useNow, { initialProps: [NOW + MINUTE] });
  expect(result.current).toBe(NOW);
  // `useRunAt` waits 5 seconds after a moment, so 6 are enough.
  pass(MINUTE + 6 * SECOND);
  expect(result.current).toBeGreaterThan(NOW + MINUTE);
  pass(MINUTE);
  // The last reading was at 65 seconds and `begun` is at 125, so the check fails unless new
  // moments update the time.
  const begun = Date.now() - SECOND;
  rerender([begun]);
  expect(result.current).toBeGreaterThan(begun);
});
