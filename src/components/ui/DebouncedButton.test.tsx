import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { DebouncedButton } from './DebouncedButton';

// One clock for all: the buttons remember the presses of the test before.
beforeAll(() => jest.useFakeTimers());
beforeEach(() => jest.advanceTimersByTime(5000));
afterAll(() => jest.useRealTimers());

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

/** Where the button for the summary appears as soon as the film has been skipped. */
function Reveal({ showSummary }: { showSummary: () => void }) {
  const [isSkipped, setIsSkipped] = useState(false);
  return (
    <View>
      {isSkipped ? (
        <DebouncedButton key="summary" onPress={showSummary}>
          <Text>SKIP TO SUMMARY</Text>
        </DebouncedButton>
      ) : (
        <DebouncedButton key="film" onPress={() => setIsSkipped(true)}>
          <Text>SKIP ANIMATION</Text>
        </DebouncedButton>
      )}
    </View>
  );
}

const at = (pageX: number, pageY: number) => ({ nativeEvent: { pageX, pageY } });

test.each([
  ['the rest of a burst misses a button that has just appeared', at(200, 700), at(196, 705), 300, 0],
  ['a tap elsewhere reaches it', at(200, 700), at(200, 500), 300, 1],
  ['a later tap reaches it', at(200, 700), at(200, 700), 1000, 1],
  ['a screen reader, which presses no place, reaches it', at(0, 0), at(0, 0), 300, 1],
])('%s', (_, first, second, pause, count) => {
  const showSummary = jest.fn();
  render(<Reveal showSummary={showSummary} />);
  fireEvent.press(screen.getByRole('button', { name: 'SKIP ANIMATION' }), first);
  jest.advanceTimersByTime(pause);
  fireEvent.press(screen.getByRole('button', { name: 'SKIP TO SUMMARY' }), second);
  expect(showSummary).toHaveBeenCalledTimes(count);
});

test('nor does the rest of a burst reach what its first tap has uncovered', () => {
  const buy = jest.fn();
  render(
    <>
      <DebouncedButton onPress={buy}>
        <Text>BUY NOW</Text>
      </DebouncedButton>
      <DebouncedButton>
        <Text>CONFIRM</Text>
      </DebouncedButton>
    </>,
  );
  const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }), at(200, 700));
  tap('BUY NOW');
  jest.advanceTimersByTime(3000);
  tap('CONFIRM');
  for (const pause of [150, 400]) {
    jest.advanceTimersByTime(pause);
    tap('BUY NOW');
  }
  expect(buy).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  tap('BUY NOW');
  expect(buy).toHaveBeenCalledTimes(2);
});

test('while its press is under way it says so and takes no other', () => {
  const onPress = jest.fn();
  render(
    <DebouncedButton busy onPress={onPress}>
      <Text>PROFILE</Text>
    </DebouncedButton>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'PROFILE', busy: true }));
  expect(onPress).not.toHaveBeenCalled();
});
