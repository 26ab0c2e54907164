import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { AppStore } from '@/core/store';
import { dismissModal, popTo } from '@/navigation/navigator';
import { openResetPassword } from '@/routes/auth';
import { renderScreen } from '@/testing/renderScreen';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { startSignedOut } from '@/testing/startSignedOut';
import RequestResetPassword from '../RequestResetPassword';
import ResetPassword from './index';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  dismissModal: jest.fn(),
  popTo: jest.fn(),
}));
jest.mock('@/routes/auth', () => ({ ...jest.requireActual('@/routes/auth'), openResetPassword: jest.fn() }));

const EMAIL = 'rival@nuvra.test';

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  ({ connection, store } = await startSignedOut());
});

const show = (screen: ReactElement) => renderScreen(screen, store);
const press = (label: string) => fireEvent.press(screen.getByRole('button', { name: label }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

const showRequest = (email = '') =>
  show(<RequestResetPassword componentId="request" loginComponentId="login" email={email} />);

test('a wrong address is not sent; every mailed code opens the next step once', async () => {
  const first = showRequest();
  press('REQUEST PASSWORD RESET');
  expect(screen.getByText('Email cannot be blank.')).toBeTruthy();
  type('Email', `${EMAIL} `);
  skipCooldown();
  press('REQUEST PASSWORD RESET');
  expect(screen.getByText('Invalid email address.')).toBeTruthy();
  expect(connection.requests).toHaveLength(0);
  first.unmount();

  showRequest(EMAIL);
  press('REQUEST PASSWORD RESET');
  await waitFor(() => expect(openResetPassword).toHaveBeenCalledWith(EMAIL, 'login'));
  screen.unmount();

  showRequest(EMAIL);
  await act(async () => {});
  expect(openResetPassword).toHaveBeenCalledTimes(1);
  press('REQUEST PASSWORD RESET');
  await waitFor(() => expect(openResetPassword).toHaveBeenCalledTimes(2));
});

test('the new password leads back to the sign-in, also after the step was closed', async () => {
  showRequest(EMAIL);
  press('REQUEST PASSWORD RESET');
  await waitFor(() => expect(openResetPassword).toHaveBeenCalled());
  screen.unmount();

  show(<ResetPassword componentId="reset" loginComponentId="login" email={EMAIL} />);
  type('Verification code', connection.world.outbox.mails[0]?.code ?? '');
  type('New Password', 'sunset77');
  type('Confirm Password', 'sunset77');
  press('RESET PASSWORD');
  await screen.findByText('Password Reset Successful');
  screen.unmount();
  expect(popTo).not.toHaveBeenCalled();
  await waitFor(() => expect(popTo).toHaveBeenCalledWith('login'), { timeout: 6000 });
  expect(dismissModal).toHaveBeenCalledWith('reset');
}, 12_000);
