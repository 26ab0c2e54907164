/*
 * Runs the delete-account dialog twice in one open app: first CONFIRM is followed by CANCEL, then
 * CONFIRM is left to take effect.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { openDeleteAccount } from '@/routes/nav';
import { openApp, press } from '@/testing/openApp';

const support = () => screen.queryByRole('heading', { name: 'Support' });
const pause = (milliseconds: number) =>
  act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

test('the dialog opens the support page, unless the user cancels', async () => {
  const { store } = await openApp(openDeleteAccount);
  await press('CONFIRM');
  await press('CANCEL');
  // CONFIRM takes effect after 800 ms, so by 1000 ms an uncancelled request would have shown its
  // notification and the support page.
  await pause(1000);
  expect(store.getState().notifications).toEqual([]);
  expect(support()).toBeNull();

  await act(async () => openDeleteAccount());
  await press('CONFIRM');
  await waitFor(() => expect(support()).toBeTruthy());
  expect(store.getState().notifications).toMatchObject([{ title: 'Delete Account Request' }]);
  expect(screen.queryByText('Delete Account?')).toBeNull();
});
