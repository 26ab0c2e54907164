import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { TopBarButton } from '@/navigation/TopBarButton';
import { cancelTouch, guardOpeningSheet, recordTouch } from '@/platform/repeatedTaps';
import { BackCircle } from './BackCircle';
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

type Place = [x: number, y: number];

const HERE: Place = [200, 700];
const tapOn = ([pageX, pageY]: Place) => ({ nativeEvent: { pageX, pageY, timestamp: performance.now() } });

test.each<[name: string, taps: [pause: number, place: Place, isScroll?: true][], count: number]>([
  ['the rest of a burst misses a button that has just appeared', [[300, [196, 705]]], 0],
  ['a tap elsewhere reaches it', [[300, [200, 500]]], 1],
  ['a slow burst misses it too', [[1100, HERE]], 0],
  [
    'so does one whose taps have met no button meanwhile',
    [
      [700, HERE],
      [700, HERE],
      [700, HERE],
    ],
    0,
  ],
  [
    'scrolling there is no tap',
    [
      [500, HERE, true],
      [700, HERE],
    ],
    1,
  ],
  ['a later tap reaches it', [[1200, HERE]], 1],
  ['a screen reader, which presses no place, reaches it', [[300, [0, 0]]], 1],
])('%s', (_, taps, count) => {
  const showSummary = jest.fn();
  render(<Reveal showSummary={showSummary} />);
  fireEvent.press(screen.getByRole('button', { name: 'SKIP ANIMATION' }), tapOn(HERE));
  for (const [pause, place, isScroll] of taps) {
    jest.advanceTimersByTime(pause);
    recordTouch(tapOn(place));
    if (isScroll) cancelTouch();
  }
  const [, last = HERE] = taps.at(-1) ?? [];
  fireEvent.press(screen.getByRole('button', { name: 'SKIP TO SUMMARY' }), tapOn(last));
  expect(showSummary).toHaveBeenCalledTimes(count);
});

test.each<[name: string, pause: number, shortCooldown: boolean, count: number]>([
  ['what often comes up there counts at an ordinary pace', 700, true, 3],
  ['but not in a burst', 400, true, 1],
  ['anything else needs a rest', 700, false, 1],
])('%s', (_, pause, shortCooldown, count) => {
  const press = jest.fn();
  const step = (name: string) => (
    <View>
      <DebouncedButton key={name} shortCooldown={shortCooldown} onPress={press}>
        <Text>{name}</Text>
      </DebouncedButton>
    </View>
  );
  const { rerender } = render(step('SKIP'));
  for (const next of ['CLOSE', 'COLLECT', 'FOLLOW']) {
    fireEvent.press(screen.getByRole('button'), tapOn(HERE));
    jest.advanceTimersByTime(pause);
    rerender(step(next));
  }
  expect(press).toHaveBeenCalledTimes(count);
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
  const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }), tapOn(HERE));
  tap('BUY NOW');
  jest.advanceTimersByTime(3000);
  tap('CONFIRM');
  for (const pause of [150, 400]) {
    jest.advanceTimersByTime(pause);
    tap('BUY NOW');
  }
  expect(buy).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1200);
  tap('BUY NOW');
  expect(buy).toHaveBeenCalledTimes(2);
});

test('where the last press was, a tap counts once a sheet has been seen; elsewhere at once', () => {
  const answer = jest.fn();
  render(
    <View>
      {['BUY NOW', 'CONFIRM', 'CANCEL'].map((name) => (
        <DebouncedButton key={name} onPress={() => answer(name)}>
          <Text>{name}</Text>
        </DebouncedButton>
      ))}
    </View>,
  );
  const tap = (name: string, place: Place) =>
    fireEvent.press(screen.getByRole('button', { name }), tapOn(place));
  const sheetRisesSince = (time: number) => {
    jest.advanceTimersByTime(5000);
    guardOpeningSheet(500);
    jest.advanceTimersByTime(time);
  };
  tap('BUY NOW', HERE);
  sheetRisesSince(1050);
  tap('CONFIRM', HERE);
  expect(answer.mock.calls).toEqual([['BUY NOW']]);
  tap('CONFIRM', [250, 700]);
  expect(answer).toHaveBeenLastCalledWith('CONFIRM');
  sheetRisesSince(1100);
  tap('CANCEL', [250, 700]);
  expect(answer).toHaveBeenLastCalledWith('CANCEL');
  // Scrolling in it is no tap.
  sheetRisesSince(1000);
  recordTouch(tapOn([250, 700]));
  cancelTouch();
  jest.advanceTimersByTime(900);
  tap('CONFIRM', [250, 700]);
  expect(answer).toHaveBeenLastCalledWith('CONFIRM');
});

test('whoever goes back on and on means it, but neither by a double tap nor what comes to light there', () => {
  const press = jest.fn();
  render(
    <View>
      <BackCircle onPress={() => press('from a copy')} />
      <BackCircle onPress={() => press('from a player')} />
      <TopBarButton
        button={{ id: 'back', accessibilityLabel: 'Back' }}
        onPress={() => press('from the players')}
      />
      <DebouncedButton onPress={() => press('menu')}>
        <Text>MENU</Text>
      </DebouncedButton>
    </View>,
  );
  for (const button of screen.getAllByRole('button')) {
    for (const pause of [200, 300]) {
      fireEvent.press(button, tapOn(HERE));
      jest.advanceTimersByTime(pause);
    }
  }
  expect(press.mock.calls.flat()).toEqual(['from a copy', 'from a player', 'from the players']);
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
