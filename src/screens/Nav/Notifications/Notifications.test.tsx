import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { addNotification } from '@/core/notices/slice';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { dismissOverlay } from '@/navigation/navigator';
import { sections } from '@/screens/sections';
import { renderScreen } from '@/testing/renderScreen';
import Notifications from '.';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  dismissOverlay: jest.fn(),
}));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const shown = () => screen.queryAllByRole('alert').map(({ props }) => props.accessibilityLabel);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test.each([
  ['an iPhone with a Dynamic Island', 59, 59],
  ['one with a notch', 30, 44],
  ['one with neither', 20, 20],
])('on %s they begin below its clock', (_, top, expected) => {
  renderScreen(
    <SafeAreaInsetsContext value={{ top, bottom: 0, left: 0, right: 0 }}>
      <Notifications componentId="notices" />
    </SafeAreaInsetsContext>,
    buildScreenRegistry(sections),
  );
  expect(StyleSheet.flatten(screen.root.props.style).paddingTop).toBe(expected);
});

test('notices lie one below the other, leave by themselves, and take the overlay along', () => {
  const store = buildScreenRegistry(sections);
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  store.dispatch(addNotification({ title: 'Sold', subtitle: 'One card' }));
  store.dispatch(
    addNotification({ title: 'Update', subtitle: 'Read more', sticky: true, link: 'https://nuvra.test' }),
  );
  renderScreen(<Notifications componentId="notices" />, store);
  expect(shown()).toEqual(['Sold. One card', 'Update. Read more']);

  // It comes in, stays five seconds and goes.
  pass(350 + 300 + 5000);
  expect(shown()).toHaveLength(2);
  pass(300);
  expect(shown()).toEqual(['Update. Read more']);
  pass(60_000);
  expect(dismissOverlay).not.toHaveBeenCalled();

  fireEvent.press(screen.getByRole('alert'));
  expect(openUrl).toHaveBeenCalledWith('https://nuvra.test');
  pass(300);
  expect(shown()).toEqual([]);
  expect(dismissOverlay).toHaveBeenCalledWith('notices');
  expect(store.getState().notifications).toEqual([]);
});
