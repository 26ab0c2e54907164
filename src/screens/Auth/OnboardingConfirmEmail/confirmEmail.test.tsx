import { UNVERIFIED } from '@service/world/seedUsers';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';
import { setRoot } from '@/navigation/navigator';
import { renderScreen } from '@/testing/renderScreen';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { startSignedOut } from '@/testing/startSignedOut';
import { requestLogin } from '../Login/slice';
import OnboardingConfirmEmail from './index';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  setRoot: jest.fn(),
}));

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  ({ connection, store } = await startSignedOut());
  store.dispatch(requestLogin({ ...UNVERIFIED, handleSuccess: () => undefined }));
  await waitFor(() => expect(store.getState().auth.user).toBeTruthy());
  jest.clearAllMocks();
});

/** As on another device. */
function confirmElsewhere() {
  connection.world.users.named(UNVERIFIED.email).verifiedEmail = true;
}

async function expectEntered() {
  await waitFor(() => expect(setRoot).toHaveBeenCalledTimes(1));
  expect(store.getState().auth.user?.verifiedEmail).toBe(true);
}

test('a start finds an address that was confirmed elsewhere, and asks for no code', async () => {
  confirmElsewhere();
  renderScreen(<OnboardingConfirmEmail componentId="confirm" shouldResend />, store);
  await expectEntered();
  expect(connection.calls).not.toContain('POST auth/send-verify-email?');
});

test('a code whose answer was lost leads in all the same', async () => {
  renderScreen(<OnboardingConfirmEmail componentId="confirm" shouldResend />, store);
  await screen.findByText(/successfully sent to/);
  await connection.dev('fault', { path: 'auth/verify-email', kind: 'lose' });
  fireEvent.changeText(screen.getByLabelText(/6-digit code/), connection.world.outbox.mails[0]?.code);
  fireEvent(screen.getByLabelText(/6-digit code/), 'submitEditing');
  await expectEntered();
});

test('a refused code stays refused until the address is confirmed', async () => {
  renderScreen(<OnboardingConfirmEmail componentId="confirm" />, store);
  fireEvent.changeText(screen.getByLabelText(/6-digit code/), 'WRONG1');
  fireEvent.press(screen.getByRole('button', { name: 'CONTINUE' }));
  await screen.findByText(/^This code/);
  await waitFor(() => expect(store.getState().screens.auth.OnboardingConfirmEmail.loading).toBe(0));
  expect(setRoot).not.toHaveBeenCalled();

  confirmElsewhere();
  skipCooldown();
  fireEvent.press(screen.getByRole('button', { name: 'CONTINUE' }));
  await expectEntered();
});
