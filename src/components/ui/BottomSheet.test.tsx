import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { wayBack } from '@/navigation/back';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import { registerScreens, setRoot, showOverlay } from '@/navigation/navigator';
import type { ScreenId } from '@/navigation/types';
import { BottomSheet } from './BottomSheet';

const LIBRARY = 'test.library' as ScreenId;
const SEASONS = 'test.seasons' as ScreenId;

type WaysOut = Pick<ComponentProps<typeof BottomSheet>, 'onClose' | 'onBack'>;

const Library = () => <Text>Library</Text>;
const Seasons = ({ onClose, onBack }: WaysOut) => (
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

async function openSeasons(props: WaysOut) {
  render(<NavigatorRoot />);
  await act(async () => setRoot({ screen: { name: LIBRARY, props: {}, options: {} } }));
  await act(async () => void showOverlay({ screen: { name: SEASONS, props, options: {} } }));
}

test('the close button and "back" both close it', async () => {
  const close = jest.fn();
  await openSeasons({ onClose: close });
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(close).toHaveBeenCalledTimes(1);
  act(() => void wayBack.goBack());
  expect(close).toHaveBeenCalledTimes(2);
});

test('content with its own way out needs no close button', async () => {
  const cancel = jest.fn();
  await openSeasons({ onBack: cancel });
  expect(screen.queryByRole('button')).toBeNull();
  act(() => void wayBack.goBack());
  expect(cancel).toHaveBeenCalledTimes(1);
});
