import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/theme/colors';
import { BottomActionSheet } from './BottomActionSheet';
import { DebouncedButton } from './DebouncedButton';

const colorOf = (name: string) =>
  StyleSheet.flatten(screen.getByRole('button', { name }).props.style).backgroundColor;

test('the sheet shows the question, and each button calls its own handler', () => {
  const cancel = jest.fn();
  const sell = jest.fn();
  render(
    <BottomActionSheet
      title="Sell this card?"
      message="It leaves your collection."
      actions={[
        { label: 'SELL', handlePress: sell, primary: true, success: true },
        { label: 'KEEP', success: true },
      ]}
      onCancel={cancel}
    />,
  );
  expect(screen.getByText('Sell this card?')).toBeTruthy();
  expect(screen.getByText('It leaves your collection.')).toBeTruthy();
  expect([colorOf('CANCEL'), colorOf('SELL'), colorOf('KEEP')]).toEqual([
    colors.lightPurple,
    colors.darkPink,
    colors.darkGreen,
  ]);

  fireEvent.press(screen.getByRole('button', { name: 'SELL' }));
  expect(sell).toHaveBeenCalledTimes(1);
  expect(cancel).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'CANCEL' }));
  expect(cancel).toHaveBeenCalledTimes(1);
});

test('the buttons ignore presses while an action is loading', () => {
  const buy = jest.fn();
  const sheet = (loading: boolean) => (
    <BottomActionSheet
      text={false}
      message={<Text>Two packs</Text>}
      actions={[{ label: 'BUY', handlePress: buy, primary: true, loading }]}
    />
  );
  const { rerender } = render(sheet(true));
  expect(screen.getByText('Two packs')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'BUY', busy: true }));
  expect(buy).not.toHaveBeenCalled();

  rerender(sheet(false));
  fireEvent.press(screen.getByRole('button', { name: 'BUY' }));
  expect(buy).toHaveBeenCalledTimes(1);
});

describe('taps on the spot of the button that opened the sheet', () => {
  beforeAll(() => jest.useFakeTimers());
  beforeEach(() => jest.advanceTimersByTime(5000));
  afterAll(() => jest.useRealTimers());

  const buy = jest.fn();
  const tap = (name: string) =>
    fireEvent.press(screen.getByRole('button', { name }), {
      nativeEvent: { pageX: 250, pageY: 780, timestamp: performance.now() },
    });
  const sheet = (loading: boolean) => (
    <View>
      <BottomActionSheet actions={[{ label: 'CONFIRM', handlePress: buy, primary: true, loading }]} />
    </View>
  );
  function ask(loading: boolean) {
    buy.mockClear();
    const { rerender } = render(
      <View>
        <DebouncedButton>
          <Text>BUY NOW</Text>
        </DebouncedButton>
      </View>,
    );
    tap('BUY NOW');
    rerender(sheet(loading));
    return () => rerender(sheet(false));
  }

  test.each<[name: string, pauses: number[], count: number]>([
    ['confirm once at a normal pace', [700, 700, 700, 700], 1],
    ['confirm once at a slow pace', [1050, 1050], 1],
    ['don’t confirm while they are repeated quickly', [500, 500, 500, 500, 500], 0],
    ['don’t confirm before the user has had time to see the question', [250, 810], 0],
  ])('%s', (_, pauses, count) => {
    ask(false);
    for (const pause of pauses) {
      jest.advanceTimersByTime(pause);
      tap('CONFIRM');
    }
    expect(buy).toHaveBeenCalledTimes(count);
  });

  test('don’t confirm before the user has had time to see a price that loads late', () => {
    const showPrice = ask(true);
    jest.advanceTimersByTime(1300);
    showPrice();
    jest.advanceTimersByTime(100);
    tap('CONFIRM');
    expect(buy).not.toHaveBeenCalled();
    jest.advanceTimersByTime(700);
    tap('CONFIRM');
    expect(buy).toHaveBeenCalledTimes(1);
  });
});
