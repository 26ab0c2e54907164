/*
 * Checks the countdown against a fake clock, including the cleanup of its timer.
 */
import { act, render, screen } from '@testing-library/react-native';
import { CountdownText } from './CountdownText';

afterEach(() => jest.useRealTimers());

test('the countdown updates every second until it is unmounted', () => {
  // Months count from 0, so this is March 5, 12:00 UTC, 1:00:02 before the end.
  jest.useFakeTimers({ now: Date.UTC(2021, 2, 5, 12) });
  const { unmount } = render(<CountdownText dateTime="2021-03-05T13:00:02.000Z" />);
  expect(screen.getByText('01:00:02')).toBeTruthy();
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.getByText('00:59:59')).toBeTruthy();
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});
