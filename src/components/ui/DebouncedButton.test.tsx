import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DebouncedButton } from './DebouncedButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function pressAfter(pause: number) {
  jest.advanceTimersByTime(pause);
  fireEvent.press(screen.getByRole('button'));
}

const button = (onPress: () => void, cooldown?: number) => (
  <DebouncedButton onPress={onPress} cooldown={cooldown}>
    <Text>BUY</Text>
  </DebouncedButton>
);

test('a burst of taps counts once, and the next needs a second of quiet', () => {
  const onPress = jest.fn();
  render(button(onPress));
  pressAfter(0);
  pressAfter(400);
  pressAfter(900);
  expect(onPress).toHaveBeenCalledTimes(1);
  pressAfter(1000);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('a redraw between two taps lets nothing through', () => {
  const buy = jest.fn();
  const { rerender } = render(button(() => buy('first')));
  pressAfter(0);
  rerender(button(() => buy('second')));
  pressAfter(300);
  expect(buy.mock.calls).toEqual([['first']]);
  pressAfter(1000);
  expect(buy.mock.calls).toEqual([['first'], ['second']]);
});

test('a longer cooldown holds longer', () => {
  const onPress = jest.fn();
  render(button(onPress, 2000));
  pressAfter(0);
  pressAfter(1500);
  expect(onPress).toHaveBeenCalledTimes(1);
});
