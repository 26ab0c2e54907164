/*
 * Drives `FlipCard` with simulated drags and presses, then reads which side is exposed to screen
 * readers. That side changes only when the spring has come to rest, so a turn has to be awaited.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { skipCooldown } from '@/testing/skipCooldown';
import { FlipCard } from './FlipCard';

// Each test gets a new card, with the front up and the 600 milliseconds of ignored taps starting
// again.
beforeEach(() => {
  render(<FlipCard front={<Text>front</Text>} back={<Text>back</Text>} />, {
    wrapper: GestureHandlerRootView,
  });
});

/** Returns the side that screen readers can find. */
const side = () => ['front', 'back'].filter((text) => screen.queryByText(text)).join();

/** Drags the card this many points sideways, and lets go at this speed. */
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

// In a window 750 points wide, a half turn takes 562.5 points. The first 10 points don't count, so
// 420 gives 410 / 562.5 = 0.73, which rounds to 1. A speed of 3000 adds 3000 / 562.5 * 0.12 =
// 0.64. At 30,000 the aim would be about 6, which `FlipCard` limits to one half turn.
test.each<[name: string, distance: number, speed: number, shown: string]>([
  ['a long drag to the right turns the card over', 420, 0, 'back'],
  ['a long drag to the left turns the card over', -420, 0, 'back'],
  ['a short drag doesn’t turn the card over', 90, 0, 'front'],
  ['a quick flick turns the card over', 60, 3000, 'back'],
  ['a very quick flick turns the card over only once', 60, 30_000, 'back'],
  ['a drag that ends in the other direction doesn’t turn the card over', 420, -3000, 'front'],
])('%s', async (_, distance, speed, shown) => {
  await drag(distance, speed);
  // Without this pause, rows that expect 'front' would pass at once, as the card starts on that
  // side.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await waitFor(() => expect(side()).toBe(shown));
});

test('a tap turns the card over, unless it is the second one of the double tap that opened the card', async () => {
  const tap = () => fireEvent.press(screen.getByText('front'));
  tap();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(side()).toBe('front');
  // The first tap came within 600 milliseconds of mounting, so it was ignored. The next one must
  // count.
  skipCooldown();
  tap();
  await waitFor(() => expect(side()).toBe('back'));
});
