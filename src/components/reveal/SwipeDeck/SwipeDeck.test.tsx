import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { SwipeDeck } from './';

interface Drag {
  /** Points to the right. */
  distance: number;
  /** Milliseconds between the first touch and the last movement. */
  duration: number;
  /** Milliseconds for which the finger rests before it is lifted. */
  rest?: number;
  /** As reported by the platform. 0 if there were too few touch events. */
  velocityX: number;
}

test.each<[name: string, drag: Drag, thrown: boolean]>([
  ['a long drag throws the card away', { distance: 400, duration: 900, velocityX: 200 }, true],
  ['a short drag does not throw the card away', { distance: 90, duration: 900, velocityX: 100 }, false],
  ['a flick throws the card away', { distance: 60, duration: 60, velocityX: 2500 }, true],
  ['a flick of unknown speed throws the card away', { distance: 100, duration: 40, velocityX: 0 }, true],
  [
    'a quick drag that comes to rest does not throw the card away',
    { distance: 90, duration: 90, rest: 500, velocityX: 2500 },
    false,
  ],
])('%s', async (_, { distance, duration, rest = 0, velocityX }, thrown) => {
  const onSwiped = jest.fn();
  render(
    <SwipeDeck
      items={['one', 'two']}
      index={0}
      renderItem={(item) => <Text>{item}</Text>}
      onSwiped={onSwiped}
    />,
    { wrapper: GestureHandlerRootView },
  );
  // `SwipeCard` reads the time when the card is touched, when it starts to move, when it moves on, and when it is
  // released.
  const times = [0, duration / 2, duration, duration + rest];
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => times.shift() ?? duration + rest);
  const at = (x: number) => ({ translationX: x, translationY: 0, absoluteX: 100 + x, absoluteY: 400 });
  fireGestureHandler(getByGestureTestId('top card'), [
    { state: State.BEGAN, ...at(0), velocityX: 0, velocityY: 0 },
    { state: State.ACTIVE, ...at(distance / 2), velocityX, velocityY: 0 },
    { state: State.ACTIVE, ...at(distance), velocityX, velocityY: 0 },
    { state: State.END, ...at(distance), velocityX, velocityY: 0 },
  ]);
  clock.mockRestore();
  // The throw is reported to React asynchronously.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(onSwiped.mock.calls).toEqual(thrown ? [[1]] : []);
});

test('screen readers have a button for the next item', () => {
  const onSwiped = jest.fn();
  render(
    <SwipeDeck
      items={['one', 'two']}
      index={1}
      renderItem={(item) => <Text>{item}</Text>}
      onSwiped={onSwiped}
    />,
    { wrapper: GestureHandlerRootView },
  );
  fireEvent(screen.getByRole('button', { name: 'Next item' }), 'accessibilityTap');
  expect(onSwiped).toHaveBeenCalledWith(2);
});
