import { screen } from '@testing-library/react-native';
import { addNotification } from '@/core/notices/slice';
import { openSignedOut, settle } from '@/testing/openApp';

test('a signed-out user is told at once what went wrong, not after the next sign-in', async () => {
  const { store } = await openSignedOut();
  expect(await screen.findByTestId('welcomeScreen')).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
  await settle(() =>
    store.dispatch(addNotification({ type: 'error', title: 'Failed to log in with Zuq ID' })),
  );
  expect(await screen.findByRole('alert', { name: /Failed to log in with Zuq ID/ })).toBeTruthy();
});
