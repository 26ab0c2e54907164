import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { skipCooldown } from '@/testing/skipCooldown';
import { FlipCard } from './FlipCard';

beforeEach(() => {
  render(<FlipCard front={<Text>front</Text>} back={<Text>back</Text>} />, {
    wrapper: GestureHandlerRootView,
  });
});

/** The side that a screen reader finds. */
const side = () => ['front', 'back'].filter((text) => screen.queryByText(text)).join();

/** Points to the side, and the speed at the end. */
const drag = (translationX: number, velocityX: number) =>
  act(async () => {
    const at = (x: number) => ({ translationX: x, translationY: 0, velocityX, velocityY: 0 });
    fireGestureHandler(getByGestureTestId('card'), [
      { state: State.BEGAN, ...at(0) },
      { state: State.ACTIVE, ...at(Math.sign(translationX) * 10) },
      { state: State.ACTIVE, ...at(translationX) },
      { state: State.END, ...at(translationX) },
    ]);
  });

test.each<[name: string, distance: number, speed: number, shown: string]>([
  ['a long drag turns it over', 420, 0, 'back'],
  ['so does one to the other side', -420, 0, 'back'],
  ['a short one lets it fall back', 90, 0, 'front'],
  ['a flick turns it over', 60, 3000, 'back'],
  ['but only once, however quick', 60, 30_000, 'back'],
  ['one that is taken back leaves it', 420, -3000, 'front'],
])('%s', async (_, distance, speed, shown) => {
  await drag(distance, speed);
  await new Promise((resolve) => setTimeout(resolve, 100));
  await waitFor(() => expect(side()).toBe(shown));
});

test('so does a tap, unless it belongs to the one that has opened the card', async () => {
  const tap = () => fireEvent.press(screen.getByText('front'));
  tap();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(side()).toBe('front');
  skipCooldown();
  tap();
  await waitFor(() => expect(side()).toBe('back'));
});
