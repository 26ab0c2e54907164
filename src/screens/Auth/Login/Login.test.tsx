import { TWO_FACTOR } from '@service/world/seedUsers';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getNetworkStateAsync } from 'expo-network';
import { openLogin, openTwoFactorLogin } from '@/routes/auth';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

test.each([
  ['stays', 'nuvra.auth.TwoFactorLogin'],
  ['goes back', 'nuvra.auth.screens.welcome'],
])('a user who %s while the password is checked sees %s', async (what, name) => {
  const { store, connection } = await openSignedOut(() => openLogin(shownScreen().key));
  const respond = holdNextAnswer('auth/login');
  fireEvent.changeText(screen.getByLabelText('Email Address'), TWO_FACTOR.email);
  fireEvent.changeText(screen.getByLabelText('Password'), TWO_FACTOR.password);
  await press('CONTINUE');
  // The keyboard's "go" key signs in too, but must not send a second request.
  fireEvent(screen.getByLabelText('Password'), 'submitEditing');
  if (what === 'goes back') await press('Back');
  await settle(respond);
  await waitFor(() => expect(store.getState().screens.auth.Login.loading).toBe(0));
  await waitFor(() => expect(shownScreen().name).toBe(name));
  expect(connection.calls).toEqual(['POST auth/login?']);
});

test('"Forgot Password?" clears the password and its error, but keeps the email address', async () => {
  await openSignedOut(() => openLogin(shownScreen().key));
  fireEvent.changeText(screen.getByLabelText('Email Address'), TWO_FACTOR.email);
  fireEvent.changeText(screen.getByLabelText('Password'), 'wrong1');
  await press('CONTINUE');
  await screen.findByText(/^Wrong/);
  await press('Forgot Password?');
  await press('Back');
  expect(screen.queryByText(/^Wrong/)).toBeNull();
  expect(screen.getByLabelText('Email Address').props.value).toBe(TWO_FACTOR.email);
  expect(screen.getByLabelText('Password').props.value).toBe('');
});

test('the error about a wrong code disappears when the user switches to the backup code or starts over', async () => {
  await openSignedOut(() => openLogin(shownScreen().key));
  fireEvent.changeText(screen.getByLabelText('Email Address'), TWO_FACTOR.email);
  fireEvent.changeText(screen.getByLabelText('Password'), TWO_FACTOR.password);
  await press('CONTINUE');
  fireEvent.changeText(await screen.findByLabelText('Enter Two-Factor Code'), '000000');
  await press('LOGIN');
  await screen.findByText('This code is not valid.');
  await press('USE BACKUP CODE');
  expect(screen.queryByText(/is not valid/)).toBeNull();
  skipCooldown();
  await press('LOGIN');
  await screen.findByText('This backup code is not valid.');
  await press('Close');
  skipCooldown();
  await press('CONTINUE');
  await screen.findByText('Enter Two-Factor Code');
  expect(screen.queryByText(/is not valid/)).toBeNull();
});

test('the sign-in screen shows a banner while there is no connection', async () => {
  const state = Object.assign(await getNetworkStateAsync(), { isConnected: false });
  await openSignedOut(() => openLogin(shownScreen().key));
  expect(screen.getByText('NO INTERNET CONNECTION DETECTED')).toBeTruthy();
  state.isConnected = true;
  await press('Back');
  await settle(() => openLogin(shownScreen().key));
  expect(screen.queryByText('NO INTERNET CONNECTION DETECTED')).toBeNull();
});

test('a backup code may contain spaces and the digits of any script', async () => {
  const { email, password } = TWO_FACTOR;
  await openSignedOut(() => openTwoFactorLogin(email, password));
  await press('USE BACKUP CODE');
  fireEvent.changeText(screen.getByLabelText('Backup Code'), '4071 ٨٢٣٦');
  await press('LOGIN');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.splashScreen'));
});
