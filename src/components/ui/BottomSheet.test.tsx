import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { backNavigation } from '@/navigation/backNavigation';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import { registerScreens, setRoot, showOverlay } from '@/navigation/navigator';
import type { ScreenId } from '@/navigation/types';
import { acceptPress } from '@/platform/repeatedTaps';
import { BottomSheet } from './BottomSheet';

const LIBRARY = 'test.library' as ScreenId;
const SEASONS = 'test.seasons' as ScreenId;

type CloseProps = Pick<ComponentProps<typeof BottomSheet>, 'onClose' | 'onBack'>;

const Library = () => <Text>Library</Text>;
const Seasons = ({ onClose, onBack }: CloseProps) => (
  <BottomSheet title="Select Season" onClose={onClose} onBack={onBack}>
    <Text>Season 2022</Text>
  </BottomSheet>
);

beforeAll(() =>
  registerScreens(
    [
      { id: LIBRARY, load: async () => ({ default: Library }) },
      { id: SEASONS, load: async () => ({ default: Seasons }) },
    ],
    (content) => content,
  ),
);

async function openSeasons(props: CloseProps) {
  render(<NavigatorRoot />);
  await act(async () => setRoot({ screen: { name: LIBRARY, props: {}, options: {} } }));
  await act(async () => void showOverlay({ screen: { name: SEASONS, props, options: {} } }));
}

test('the sheet closes when the user presses the close button or goes back', async () => {
  const close = jest.fn();
  await openSeasons({ onClose: close });
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(close).toHaveBeenCalledTimes(1);
  act(() => void backNavigation.goBack());
  expect(close).toHaveBeenCalledTimes(2);
});

test('a sheet with only `onBack` has no close button', async () => {
  const cancel = jest.fn();
  await openSeasons({ onBack: cancel });
  expect(screen.queryByRole('button')).toBeNull();
  act(() => void backNavigation.goBack());
  expect(cancel).toHaveBeenCalledTimes(1);
});

test('taps on the spot of the last press are ignored until the user has had time to see the sheet', async () => {
  const clock = jest.spyOn(performance, 'now').mockReturnValue(10_000);
  const tap = () => ({ pageX: 350, pageY: 600, timestamp: performance.now() });
  acceptPress(tap());
  clock.mockReturnValue(20_000);
  const close = jest.fn();
  await openSeasons({ onClose: close });
  fireEvent.press(screen.getByRole('button', { name: 'Close' }), { nativeEvent: tap() });
  expect(close).not.toHaveBeenCalled();
  clock.mockReturnValue(22_000);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }), { nativeEvent: tap() });
  expect(close).toHaveBeenCalledTimes(1);
  clock.mockRestore();
});
