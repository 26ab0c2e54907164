import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { dismissModal, popTo } from '@/navigation/navigator';
import { openResetPassword } from '@/routes/auth';
import { sections } from '@/screens/sections';
import { startService } from '@/testing/startService';
import RequestResetPassword from '../RequestResetPassword';
import ResetPassword from './index';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  dismissModal: jest.fn(),
  popTo: jest.fn(),
}));
jest.mock('@/routes/auth', () => ({ ...jest.requireActual('@/routes/auth'), openResetPassword: jest.fn() }));

const EMAIL = 'rival@nuvra.test';

let service: ReturnType<typeof startService>;
let show: (element: ReactNode) => ReturnType<typeof render>;

beforeEach(() => {
  jest.clearAllMocks();
  service = startService();
  const store = buildScreenRegistry(sections);
  show = (element) =>
    render(
      <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
        <Provider store={store}>{element}</Provider>
      </SafeAreaInsetsContext>,
    );
});

const press = (label: string) => fireEvent.press(screen.getByRole('button', { name: label }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

const showRequest = (email = '') =>
  show(<RequestResetPassword componentId="request" loginComponentId="login" email={email} />);

test('a wrong address is not sent; every mailed code opens the next step once', async () => {
  const first = showRequest();
  press('REQUEST PASSWORD RESET');
  expect(screen.getByText('Email cannot be blank.')).toBeTruthy();
  type('Email', `${EMAIL} `);
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  press('REQUEST PASSWORD RESET');
  expect(screen.getByText('Invalid email address.')).toBeTruthy();
  expect(service.requests).toHaveLength(0);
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
  type('Verification code', service.world.outbox.mails[0]?.code ?? '');
  type('New Password', 'sunset77');
  type('Confirm Password', 'sunset77');
  press('RESET PASSWORD');
  await screen.findByText('Password Reset Successful');
  screen.unmount();
  expect(popTo).not.toHaveBeenCalled();
  await waitFor(() => expect(popTo).toHaveBeenCalledWith('login'), { timeout: 6000 });
  expect(dismissModal).toHaveBeenCalledWith('reset');
}, 12_000);
