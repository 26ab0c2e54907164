import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { SwipeDeck } from './';

interface Drag {
  /** Points to the right. */
  distance: number;
  /** Milliseconds from taking the card to its last movement. */
  duration: number;
  /** Milliseconds that the finger then rests. */
  rest?: number;
  /** As the platform tells it; 0 when it saw too few points. */
  velocityX: number;
}

test.each<[name: string, drag: Drag, thrown: boolean]>([
  ['a long drag', { distance: 400, duration: 900, velocityX: 200 }, true],
  ['half a drag', { distance: 90, duration: 900, velocityX: 100 }, false],
  ['a flick', { distance: 60, duration: 60, velocityX: 2500 }, true],
  ['a flick of unknown speed', { distance: 100, duration: 40, velocityX: 0 }, true],
  ['a quick drag that comes to rest', { distance: 90, duration: 90, rest: 500, velocityX: 2500 }, false],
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
  // The card looks at the clock when it is touched, taken, moved and let go.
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
  // From the gesture's thread to React's.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(onSwiped.mock.calls).toEqual(thrown ? [[1]] : []);
});

test('whoever can’t swipe has a button', () => {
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
