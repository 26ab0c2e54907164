import { act, screen } from '@testing-library/react-native';
import { addNotification } from '@/core/notices/slice';
import { showOverlay } from '@/navigation/navigator';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedOut } from '@/testing/startSignedOut';
import Welcome from './index';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  showOverlay: jest.fn(),
}));

test('a signed-out user is told at once what went wrong, not after the next sign-in', async () => {
  const { store } = await startSignedOut();
  renderScreen(<Welcome componentId="welcome" />, store);
  expect(screen.getByTestId('welcomeScreen')).toBeTruthy();
  expect(showOverlay).not.toHaveBeenCalled();
  act(() => void store.dispatch(addNotification({ type: 'error', title: 'Failed to log in with Zuq ID' })));
  expect(jest.mocked(showOverlay).mock.lastCall?.[0].screen.name).toBe('nuvra.nav.screens.Notifications');
});
