/*
 * Tests how long a `ValidationMessage` lasts before its handler is called, and that its text is
 * announced.
 */
import { render } from '@testing-library/react-native';
import { act } from 'react';
import { AccessibilityInfo } from 'react-native';
import { ValidationMessage } from './ValidationMessage';

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a new message is shown for the full time, but the same message again doesn’t extend it', () => {
  jest.useFakeTimers();
  const end = jest.fn();
  // Each render passes a new handler that reports its own message, which shows whose handler was
  // called in the end.
  const shown = (message: string) => (
    <ValidationMessage message={message} handleTimeout={() => end(message)} />
  );
  const { rerender } = render(shown(''));
  pass(20_000);
  rerender(shown('Wrong password'));
  pass(9000);
  // This cancels the first timer after 9 of its 10 seconds and starts a new one. The identical
  // message 9 seconds later leaves that timer running, so one more second ends it.
  rerender(shown('No connection'));
  pass(9000);
  rerender(shown('No connection'));
  expect(end).not.toHaveBeenCalled();
  pass(1000);
  expect(end.mock.calls).toEqual([['No connection']]);
});

test('a message is announced on iPhones, which don’t support live regions', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockClear();
  const { rerender } = render(<ValidationMessage message="" />);
  expect(say).not.toHaveBeenCalled();
  rerender(<ValidationMessage message="Wrong password" />);
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Wrong password']);
});
