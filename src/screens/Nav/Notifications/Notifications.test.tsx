/*
 * Checks toasts with fake timers: their place below the status bar, their time on screen, and the
 * closing of their overlay. `pass` moves the clock that both the timers and `Date.now` in
 * `NotificationToast` use, and `shown` reads the labels of the toasts that are still mounted,
 * including one that is playing its exit.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { addNotification } from '@/core/toasts/slice';
import { overlays } from '@/navigation/overlays';
import { sections } from '@/screens/sections';
import { openSignedOut, settle } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import Notifications from '.';
import { NotificationToast } from './NotificationToast';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const shown = () => screen.queryAllByRole('alert').map(({ props }) => props.accessibilityLabel);
/**
 * The async variant also lets promises settle between timers, and `act` applies the resulting
 * renders.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

// An inset of 30 must give a padding of 44, while 59 and 20 are used as they are.
test.each([
  ['an iPhone with a Dynamic Island', 59, 59],
  ['an iPhone with a notch', 30, 44],
  ['an iPhone with neither', 20, 20],
])('on %s, toasts are below the status bar', (_, top, expected) => {
  renderScreen(
    <SafeAreaInsetsContext value={{ top, bottom: 0, left: 0, right: 0 }}>
      <Notifications componentId="toasts" />
    </SafeAreaInsetsContext>,
    buildScreenRegistry(sections),
  );
  expect(StyleSheet.flatten(screen.root.props.style).paddingTop).toBe(expected);
});

test('toasts are listed one below the other, disappear by themselves, and close the overlay after the last one', async () => {
  const { store } = await openSignedOut();
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  await settle(() => {
    store.dispatch(addNotification({ title: 'Sold', subtitle: 'One card' }));
    store.dispatch(
      addNotification({ title: 'Update', subtitle: 'Read more', sticky: true, link: 'https://nuvra.test' }),
    );
  });
  expect(shown()).toEqual(['Sold. One card', 'Update. Read more']);

  // The toast appears and stays for five seconds.
  await pass(350 + 300 + 5000);
  // The exit has only just started: `clear` follows 300 milliseconds later.
  expect(shown()).toHaveLength(2);
  await pass(300);
  expect(shown()).toEqual(['Update. Read more']);
  // The sticky toast has no timer, so it also keeps the overlay open.
  await pass(60_000);
  expect(overlays.get()).toHaveLength(1);

  fireEvent.press(screen.getByRole('alert'));
  expect(openUrl).toHaveBeenCalledWith('https://nuvra.test');
  await pass(300);
  expect(shown()).toEqual([]);
  expect(overlays.get()).toEqual([]);
});

test('a toast that is remounted above a modal doesn’t stay any longer', async () => {
  const clear = jest.fn();
  // Both renders get the same toast object, by which its first showing is remembered.
  const toast = <NotificationToast toast={{ id: 'one', type: 'success', title: 'Sold' }} clear={clear} />;
  const { unmount } = render(toast);
  await pass(4000);
  unmount();
  render(toast);
  // 4000 + 1900 = 5900 is just short of 5950, when the exit that began at 5650 ends.
  await pass(1900);
  expect(clear).not.toHaveBeenCalled();
  await pass(50);
  expect(clear).toHaveBeenCalledWith('one');
});
