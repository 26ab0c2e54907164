/*
 * Drives Carousel with simulated pan gestures and with its screen reader buttons, and checks the
 * index that reaches `onChange`. Both ways start from `show`, which renders three items that are
 * 100 wide, so a drag of 100 equals one step.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { skipCooldown } from '@/testing/skipCooldown';
import { Carousel } from './Carousel';

/** Renders a carousel with three items, and returns its `onChange` mock. */
function show(options: { initialIndex: number; isRing?: boolean }) {
  const onChange = jest.fn();
  render(
    <Carousel
      items={['pack', 'card', 'coin']}
      keyOf={(name) => name}
      renderItem={(name) => <Text>{name}</Text>}
      itemWidth={100}
      height={100}
      styleAt={() => ({})}
      {...options}
      onChange={onChange}
    />,
    { wrapper: GestureHandlerRootView },
  );
  return onChange;
}

test.each<[name: string, from: number, drag: number, velocityX: number, isRing: boolean, to: number]>([
  ['a short drag returns to the same item', 0, -40, 0, false, 0],
  ['a short but quick drag selects the next item', 0, -40, -300, false, 1],
  ['a fling stops at the last item of a row', 1, -90, -9000, false, 2],
  ['a row ends at its first item', 0, 90, 0, false, 0],
  ['a ring continues with the first item after the last', 2, -90, 0, true, 0],
  ['a ring continues with the last item before the first', 0, 90, 0, true, 2],
])('%s', async (_, from, drag, velocityX, isRing, to) => {
  const onChange = show({ isRing, initialIndex: from });
  fireGestureHandler(getByGestureTestId('carousel'), [
    { state: State.BEGAN, translationX: 0, velocityX },
    { state: State.ACTIVE, translationX: drag / 2, velocityX },
    { state: State.ACTIVE, translationX: drag, velocityX },
    { state: State.END, translationX: drag, velocityX },
  ]);
  // The worklet hands the index over with `scheduleOnRN`, so the call can come after the gesture
  // has ended.
  await waitFor(() => expect(onChange).toHaveBeenCalledWith(to));
});

test('screen readers get buttons for the next and previous item, which stop at the end of a row', async () => {
  const onChange = show({ initialIndex: 1 });
  for (const name of ['Next item', 'Next item', 'Previous item']) {
    skipCooldown();
    fireEvent.press(screen.getByRole('button', { name }));
  }
  // The second press stays at index 2, but is still reported.
  expect(onChange.mock.calls).toEqual([[2], [2], [1]]);
});
