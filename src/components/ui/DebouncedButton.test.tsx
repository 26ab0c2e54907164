/*
 * Checks which presses count when taps follow each other quickly: on one button, on buttons that
 * replace each other on the same spot, and around sheets that open or close. Time only passes when
 * a test advances the fake clock, so the pauses are exact. Some tests press without a position,
 * while others pass one with `tapOn`, because a tap can also be ignored for being close to the
 * previous one. `recordTouch` and `cancelTouch` stand for touches that press no button.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { TopBarButton } from '@/navigation/TopBarButton';
import { cancelTouch, guardOpeningSheet, recordTouch } from '@/platform/repeatedTaps';
import { BackCircle } from './BackCircle';
import { DebouncedButton } from './DebouncedButton';

// All tests share one clock, because presses are remembered from one test to the next.
beforeAll(() => jest.useFakeTimers());
// Five seconds outlast the longest cooldown used here, so a press in one test can't block the
// first press of the next.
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

test('repeated taps count once, and the next press counts after a pause of one second', () => {
  const onPress = jest.fn();
  render(button(onPress));
  pressAfter(0);
  pressAfter(400);
  // This is 1300 ms after the press that counted, but only 900 ms after the ignored one. It is
  // ignored too, so ignored presses also start the pause again.
  pressAfter(900);
  expect(onPress).toHaveBeenCalledTimes(1);
  pressAfter(1000);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('the second of two quick taps is ignored even if the button has rendered in between', () => {
  const buy = jest.fn();
  const { rerender } = render(button(() => buy('first')));
  pressAfter(0);
  rerender(button(() => buy('second')));
  pressAfter(300);
  expect(buy.mock.calls).toEqual([['first']]);
  pressAfter(1000);
  // Once the pause is over, the handler from the latest render is called.
  expect(buy.mock.calls).toEqual([['first'], ['second']]);
});

test('a longer `cooldown` ignores presses for longer', () => {
  const onPress = jest.fn();
  render(button(onPress, 2000));
  pressAfter(0);
  // 1500 ms would be enough with the default pause of one second, so only the longer `cooldown`
  // explains the ignored press.
  pressAfter(1500);
  expect(onPress).toHaveBeenCalledTimes(1);
});

/** Once the animation has been skipped, the button for the summary appears on the same spot. */
function Reveal({ showSummary }: { showSummary: () => void }) {
  // The two buttons have different keys, so React mounts a new one instead of updating the first.
  // State kept inside the first button couldn't block the tap on the second.
  const [isSkipped, setIsSkipped] = useState(false);
  return (
    <View>
      {isSkipped ? (
        <DebouncedButton key="summary" onPress={showSummary}>
          <Text>SKIP TO SUMMARY</Text>
        </DebouncedButton>
      ) : (
        <DebouncedButton key="animation" onPress={() => setIsSkipped(true)}>
          <Text>SKIP ANIMATION</Text>
        </DebouncedButton>
      )}
    </View>
  );
}

type Position = [x: number, y: number];

const HERE: Position = [200, 700];
/**
 * The timestamp follows the fake clock, so it moves on with `advanceTimersByTime`.
 */
const tapOn = ([pageX, pageY]: Position) => ({ nativeEvent: { pageX, pageY, timestamp: performance.now() } });

// Each pause is the time in milliseconds before that tap. On the same spot, a tap is still ignored
// after 1100 ms and counts after 1200 ms. The three taps end 2100 ms after the first press, but
// only 700 ms after the tap before. With scrolling, 500 + 700 = 1200 ms count from the first
// press, because the canceled touch is left out.
test.each<[name: string, taps: [pause: number, place: Position, isScroll?: true][], count: number]>([
  ['a double tap doesn’t press a button that has just appeared on the same spot', [[300, [196, 705]]], 0],
  ['a tap on another spot presses the new button', [[300, [200, 500]]], 1],
  ['a tap on the same spot is ignored until the cooldown is over', [[1100, HERE]], 0],
  [
    'each tap starts the cooldown again, even if it hits no button',
    [
      [700, HERE],
      [700, HERE],
      [700, HERE],
    ],
    0,
  ],
  [
    'scrolling doesn’t start the cooldown again',
    [
      [500, HERE, true],
      [700, HERE],
    ],
    1,
  ],
  ['a tap on the same spot counts after the cooldown', [[1200, HERE]], 1],
  ['a press by a screen reader, which has no position, always counts', [[300, [0, 0]]], 1],
])('%s', (_, taps, count) => {
  const showSummary = jest.fn();
  render(<Reveal showSummary={showSummary} />);
  fireEvent.press(screen.getByRole('button', { name: 'SKIP ANIMATION' }), tapOn(HERE));
  for (const [pause, place, isScroll] of taps) {
    jest.advanceTimersByTime(pause);
    recordTouch(tapOn(place));
    if (isScroll) cancelTouch();
  }
  // Only the last tap becomes a press. The ones before it are just recorded, like touches that hit
  // no button.
  const [, last = HERE] = taps.at(-1) ?? [];
  fireEvent.press(screen.getByRole('button', { name: 'SKIP TO SUMMARY' }), tapOn(last));
  expect(showSummary).toHaveBeenCalledTimes(count);
});

// At a pace of 400 ms, the third press comes 800 ms after the first and is still ignored, although
// 700 ms between presses are enough with `shortCooldown`. The ignored second press has started the
// wait again.
test.each<[name: string, pause: number, shortCooldown: boolean, count: number]>([
  ['with `shortCooldown`, buttons that follow each other can be pressed at a normal pace', 700, true, 3],
  ['with `shortCooldown`, quickly repeated taps still count once', 400, true, 1],
  ['without `shortCooldown`, the next button can’t be pressed at a normal pace', 700, false, 1],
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
  // The loop presses SKIP, CLOSE and COLLECT. FOLLOW is rendered at the end, but never pressed.
  for (const next of ['CLOSE', 'COLLECT', 'FOLLOW']) {
    fireEvent.press(screen.getByRole('button'), tapOn(HERE));
    jest.advanceTimersByTime(pause);
    rerender(step(next));
  }
  expect(press).toHaveBeenCalledTimes(count);
});

test('repeated taps on a sheet’s button don’t press the button that was below the sheet', () => {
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
  // The first purchase was over 3 seconds ago, so only the tap on CONFIRM can block these two,
  // which come 150 and 550 ms after it. That tap matters even though CONFIRM has no `onPress`.
  for (const pause of [150, 400]) {
    jest.advanceTimersByTime(pause);
    tap('BUY NOW');
  }
  expect(buy).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1200);
  tap('BUY NOW');
  expect(buy).toHaveBeenCalledTimes(2);
});

test('when a sheet opens, taps on the spot of the last press are ignored at first, and taps elsewhere count', () => {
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
  const tap = (name: string, place: Position) =>
    fireEvent.press(screen.getByRole('button', { name }), tapOn(place));
  const openSheetAndWait = (time: number) => {
    // The wait ends the cooldown of the last press, so that only the guard can block the next tap.
    jest.advanceTimersByTime(5000);
    guardOpeningSheet(500);
    jest.advanceTimersByTime(time);
  };
  tap('BUY NOW', HERE);
  openSheetAndWait(1050);
  tap('CONFIRM', HERE);
  expect(answer.mock.calls).toEqual([['BUY NOW']]);
  tap('CONFIRM', [250, 700]);
  expect(answer).toHaveBeenLastCalledWith('CONFIRM');
  // The last press was at [250, 700], so this taps the guarded spot again. With a guard of 500, a
  // tap there was ignored after 1050 ms, but counts after 1100 ms.
  openSheetAndWait(1100);
  tap('CANCEL', [250, 700]);
  expect(answer).toHaveBeenLastCalledWith('CANCEL');
  // Scrolling in the sheet doesn't count as a tap.
  openSheetAndWait(1000);
  recordTouch(tapOn([250, 700]));
  cancelTouch();
  // If the canceled touch counted as a tap, a pause of 900 ms would be too short for the next
  // press on that spot.
  jest.advanceTimersByTime(900);
  tap('CONFIRM', [250, 700]);
  expect(answer).toHaveBeenLastCalledWith('CONFIRM');
});

test('quick taps on back buttons go back several screens, but a double tap counts only once', () => {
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
  // Each button is tapped twice, 200 ms apart, and the next one follows 300 ms later on the same
  // spot. That is enough for another back button, but not for MENU, which is missing from the
  // result.
  for (const button of screen.getAllByRole('button')) {
    for (const pause of [200, 300]) {
      fireEvent.press(button, tapOn(HERE));
      jest.advanceTimersByTime(pause);
    }
  }
  expect(press.mock.calls.flat()).toEqual(['from a copy', 'from a player', 'from the players']);
});

test('a busy button ignores presses and tells screen readers that it is busy', () => {
  const onPress = jest.fn();
  render(
    <DebouncedButton busy onPress={onPress}>
      <Text>PROFILE</Text>
    </DebouncedButton>,
  );
  // The query finds the button only if it is exposed as busy, so it checks the second half of the
  // test's name.
  fireEvent.press(screen.getByRole('button', { name: 'PROFILE', busy: true }));
  expect(onPress).not.toHaveBeenCalled();
});
