/*
 * Tests choosing a category during sign-up: the order of the list, saving the choice, the locked
 * state while a provider's page loads, and loading again after a sign-out or a lost connection.
 * Each test opens its own signed-out app and passes the callback that stands for the next step.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { LOGOUT } from '@/core/session/slice';
import { openOnboardingCategory, openSignup } from '@/routes/auth';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { getOAuthUrl } from '../Welcome/slice';

const band = (name: string) => screen.getByRole('button', { name });
const open = (onSelect: (componentId: string) => void) =>
  settle(() => openOnboardingCategory(shownScreen().key, onSelect));

test('lists the categories by id; choosing one saves it and continues the sign-up', async () => {
  const { store } = await openSignedOut(() => undefined);
  const continueSignup = jest.fn();
  await open(continueSignup);
  await screen.findByText('Loadout');
  // "Back" comes last because the screen renders it after the list, on top of the heading.
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Loadout',
    'Streamers',
    'PUBG Mobile',
    'Tier One',
    'Back',
  ]);
  await press('Tier One');
  expect(continueSignup).toHaveBeenCalledWith(shownScreen().key);
  // "Tier One" is fourth in the list but has id 5, so an index saved by mistake would fail here.
  await waitFor(() => expect(store.getState().app.category).toBe(5));
});

test('while the provider’s page loads, the chosen category shows a spinner and all are disabled', async () => {
  const { connection, store } = await openSignedOut(() => undefined);
  const openProvider = jest.fn();
  // `getOAuthUrl` changes the loading flag of the Welcome slice, which the category screen reads
  // to lock its bands.
  await open(() => store.dispatch(getOAuthUrl(openProvider, 'zuq')));
  await screen.findByText('Loadout');
  fireEvent.press(band('Streamers'));
  expect(band('Streamers')).toBeBusy();
  expect(band('Loadout')).toBeDisabled();
  // This press must do nothing. A second request for the URL would show up in the count below.
  fireEvent.press(band('Loadout'));
  await waitFor(() => expect(openProvider).toHaveBeenCalledTimes(1));
  expect(connection.calls.filter((call) => call.includes('oauth/url'))).toHaveLength(1);
  await waitFor(() => expect(band('Loadout')).toBeEnabled());
});

test('after a sign-out has cleared the categories, going back to them loads them again', async () => {
  const { store } = await openSignedOut(() => undefined);
  await open((id) => openSignup(id, {}));
  await press('Streamers');
  // The sign-out happens while the sign-up form covers the category screen, which is still open
  // underneath with an emptied list.
  await settle(() => store.dispatch(LOGOUT()));
  await press('Cancel');
  expect(await screen.findByText('Loadout')).toBeTruthy();
});

test('without a connection, the user can try again or go back', async () => {
  const { connection } = await openSignedOut(() => undefined);
  await connection.dev('fault', { path: 'categories', kind: 'drop', times: 1 });
  await open(() => undefined);
  await press('TRY AGAIN');
  await screen.findByText('Loadout');
  await press('Back');
  expect(shownScreen().name).toBe('nuvra.auth.screens.welcome');
});
