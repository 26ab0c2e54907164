import { TWO_FACTOR } from '@service/world/seedUsers';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openLogin, openTwoFactorLogin } from '@/routes/auth';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';

test.each([
  ['stays', 'nuvra.auth.TwoFactorLogin'],
  ['goes back', 'nuvra.auth.screens.welcome'],
])('who %s while the password is checked sees %s', async (what, name) => {
  const { store } = await openSignedOut(() => openLogin(shownScreen().key));
  const answer = holdNextAnswer('auth/login');
  fireEvent.changeText(screen.getByLabelText('Email Address'), TWO_FACTOR.email);
  fireEvent.changeText(screen.getByLabelText('Password'), TWO_FACTOR.password);
  await press('CONTINUE');
  if (what === 'goes back') await press('Back');
  await settle(answer);
  await waitFor(() => expect(store.getState().screens.auth.Login.loading).toBe(0));
  await waitFor(() => expect(shownScreen().name).toBe(name));
});

test('who has forgotten the password finds no old one in the field after the reset', async () => {
  await openSignedOut(() => openLogin(shownScreen().key));
  fireEvent.changeText(screen.getByLabelText('Email Address'), TWO_FACTOR.email);
  fireEvent.changeText(screen.getByLabelText('Password'), 'wrong1');
  await press('Forgot Password?');
  await press('Back');
  expect(screen.getByLabelText('Email Address').props.value).toBe(TWO_FACTOR.email);
  expect(screen.getByLabelText('Password').props.value).toBe('');
});

test('a backup code may be typed in groups, and in the digits of any keyboard', async () => {
  const { email, password } = TWO_FACTOR;
  await openSignedOut(() => openTwoFactorLogin(email, password));
  await press('USE BACKUP CODE');
  fireEvent.changeText(screen.getByLabelText('Backup Code'), '4071 ٨٢٣٦');
  await press('LOGIN');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.splashScreen'));
});
