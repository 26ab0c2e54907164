import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { changeTabs } from '@/core/roots';
import { dismissModal } from '@/navigation/navigator';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import CategorySwitch from '.';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  dismissModal: jest.fn(),
}));
jest.mock('@/core/roots', () => ({ ...jest.requireActual('@/core/roots'), changeTabs: jest.fn() }));

beforeEach(() => jest.clearAllMocks());

test('a pressed category becomes the current one, with its own tabs', async () => {
  const { store, user } = await startSignedIn();
  renderScreen(<CategorySwitch componentId="switch" />, store);
  fireEvent.press(await screen.findByText(/^streamers/i));
  expect(dismissModal).toHaveBeenCalledWith('switch');
  expect(changeTabs).toHaveBeenCalledWith(expect.objectContaining({ id: user.id }), { categoryId: 2 });
  await waitFor(() => expect(store.getState().app.category).toBe(2));
});

test('without categories there is a way out, and another try', async () => {
  const { connection, store } = await startSignedIn();
  await connection.dev('fault', { path: 'categories', kind: 'refuse', times: 2 });
  renderScreen(<CategorySwitch componentId="switch" />, store);
  fireEvent.press(await screen.findByText('GO BACK'));
  expect(dismissModal).toHaveBeenCalledWith('switch');

  fireEvent.press(screen.getByText('TRY AGAIN'));
  await screen.findByText(/^streamers/i);
});
