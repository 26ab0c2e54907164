/*
 * Tests the two notification switches on their own, with a signed-in user and a test service. The
 * push setting is stored on the device, so tests that need it write it before they open the
 * component. The chat setting belongs to the user's record on the service, so the tests follow it
 * through the requests and that record.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import { userInfoKey } from '@/data/queryHooks';
import { storage } from '@/platform/storage';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { renderScreen } from '@/testing/renderScreen';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import { NotificationSettings } from './NotificationSettings';

jest.mock('@/platform/push');

let connection: Connection;
let store: AppStore;
const isOn = (name: string): boolean => screen.getByRole('switch', { name }).props.value;

/**
 * The switches appear once the user has loaded, but the stored push setting arrives through a
 * promise of its own. The empty `act` gives that promise a chance to reach the state.
 */
async function open() {
  renderScreen(<NotificationSettings />, store);
  await screen.findByRole('switch', { name: 'Chat Notifications' });
  await act(async () => undefined);
}

beforeEach(async () => {
  ({ connection, store } = await startSignedIn());
});

test('without push messages, chat notifications are off and can’t be turned on', async () => {
  await open();
  expect(screen.getByRole('switch', { name: 'Chat Notifications' }).props.disabled).toBe(true);
  expect([isOn('Push Notifications'), isOn('Chat Notifications')]).toEqual([false, false]);
  // Merely showing the switches as off mustn't save anything.
  expect(connection.calls.filter((call) => call.startsWith('PATCH'))).toEqual([]);
});

test('the chat switch changes nothing else, and returns to its old value if the change is refused', async () => {
  await storage.setItem('notificationPermission', 'true');
  await open();
  await waitFor(() => expect(isOn('Chat Notifications')).toBe(true));

  fireEvent(screen.getByRole('switch', { name: 'Chat Notifications' }), 'valueChange', false);
  await waitFor(() => expect(connection.world.users.named('collector').chatPushNotification).toBe(false));
  const sent = connection.requests.find(({ method }) => method === 'PATCH');
  // The request carries the changed field alone, so it can't overwrite other fields of the user
  // with old values.
  expect(await sent?.json()).toEqual({ chatPushNotification: false });
  await waitFor(() => expect(isOn('Chat Notifications')).toBe(false));

  await connection.dev('fault', { path: 'user/info' });
  fireEvent(screen.getByRole('switch', { name: 'Chat Notifications' }), 'valueChange', true);
  // The switch was already off before this change, so the check below could pass before anything
  // was sent. Waiting for the second PATCH rules that out.
  await waitFor(() => expect(connection.calls.filter((call) => call.startsWith('PATCH'))).toHaveLength(2));
  await waitFor(() => expect(isOn('Chat Notifications')).toBe(false));
});

test('a response from before the change doesn’t turn the chat switch back', async () => {
  await storage.setItem('notificationPermission', 'true');
  await open();
  await waitFor(() => expect(isOn('Chat Notifications')).toBe(true));
  // Holds back the answer to the next read, which must be requested before the switch changes so
  // that it still carries the old value.
  const release = holdNextAnswer('user/info');
  // A new avatar causes this refetch, for example.
  void queryClient.invalidateQueries({ queryKey: userInfoKey() });
  const reads = () => connection.calls.filter((call) => call === 'GET user/info');
  // The first read came from opening the component and the second is the held one. Changing the
  // switch earlier would let that read see the new value.
  await waitFor(() => expect(reads()).toHaveLength(2));

  fireEvent(screen.getByRole('switch', { name: 'Chat Notifications' }), 'valueChange', false);
  await waitFor(() => expect(connection.world.users.named('collector').chatPushNotification).toBe(false));
  // The service has saved the new value by now, so the old answer arrives last, which is the order
  // that could turn the switch back.
  await act(async () => release());
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  // A late update would need a moment to show, and an immediate check could miss it.
  await act(async () => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(isOn('Chat Notifications')).toBe(false);
});
