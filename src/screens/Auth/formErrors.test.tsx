/*
 * Checks on six forms that an error message goes away after ten seconds and that the form can then
 * fail the same way again. Each row gives the expected message, the button to press, how to open
 * the form and what to type. The ten-second timers are caught by a replaced `setTimeout` and run
 * by hand, while other timers go on as usual.
 */
import { TWO_FACTOR, UNVERIFIED } from '@service/world/seedUsers';
import { fireEvent, screen } from '@testing-library/react-native';
import { setRecaptchaKey } from '@/core/session/slice';
import type { Dispatch } from '@/network/types';
import {
  openLogin,
  openOnboardingPassword,
  openResetPassword,
  openSignup,
  openTwoFactorLogin,
} from '@/routes/auth';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { requestLogin } from './Login/slice';

/** The callbacks that hide an error message after ten seconds. The tests call them without waiting. */
const messageTimers: (() => void)[] = [];
/**
 * Taken before the spy goes in; calling `setTimeout` inside the mock would call the mock again.
 */
const { setTimeout: wait } = globalThis;
jest.spyOn(globalThis, 'setTimeout').mockImplementation((run, milliseconds, ...rest) => {
  if (milliseconds !== 10_000) return wait(run, milliseconds, ...rest);
  messageTimers.push(run);
  // The caller still gets a real timer handle that it can clear.
  return wait(() => undefined);
});

const type = async (label: string | RegExp, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

const nothing = async () => undefined;

test.each([
  ['Wrong email or password.', 'CONTINUE', () => openLogin(shownScreen().key), nothing],
  [
    'This code is not valid.',
    'LOGIN',
    () => openTwoFactorLogin(TWO_FACTOR.email, TWO_FACTOR.password),
    () => type('Enter Two-Factor Code', '000000'),
  ],
  ['Verification code cannot be blank.', 'RESET PASSWORD', () => openResetPassword('', ''), nothing],
  ['Email cannot be blank.', 'CONTINUE', () => openSignup(shownScreen().key, {}), nothing],
  [
    'Password cannot be blank.',
    'CONTINUE',
    () => openOnboardingPassword(shownScreen().key, { username: 'robin' }),
    nothing,
  ],
  [
    'This code is not valid.',
    'CONTINUE',
    (dispatch: Dispatch) => dispatch(requestLogin(UNVERIFIED)),
    () => type(/6-digit code/, 'WRONG1'),
  ],
])(
  '"%s" (%s) disappears after ten seconds, and the form works again',
  async (message, button, open, fill) => {
    const { store } = await openSignedOut(() => undefined);
    store.dispatch(setRecaptchaKey('solved'));
    await settle(() => open(store.dispatch));
    // The second round fills in and submits again, which fails if the form stayed locked after the
    // first message.
    for (const _ of ['first', 'second']) {
      await fill();
      skipCooldown();
      await press(button);
      expect(await screen.findByText(message)).toBeTruthy();
      await settle(() => {
        // `splice(0)` empties the list, so the next round runs only its own callbacks.
        for (const end of messageTimers.splice(0)) end();
      });
      expect(screen.queryByText(message)).toBeNull();
    }
  },
);
