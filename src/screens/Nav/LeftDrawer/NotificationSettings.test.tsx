import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { queryClient } from '@/data/queryClient';
import { storage } from '@/platform/storage';
import { sections } from '@/screens/sections';
import { renderScreen } from '@/testing/renderScreen';
import { startService } from '@/testing/startService';
import { NotificationSettings } from './NotificationSettings';

jest.mock('@/platform/push');

let online: ReturnType<typeof startService>;
const isOn = (name: string): boolean => screen.getByRole('switch', { name }).props.value;

async function open() {
  renderScreen(<NotificationSettings />, buildScreenRegistry(sections));
  await screen.findByRole('switch', { name: 'Chat Notifications' });
  await act(async () => undefined);
}

beforeEach(async () => {
  await storage.clear();
  queryClient.clear();
  online = startService();
  await online.signIn();
});

test('without push messages there are none of the chat either', async () => {
  await open();
  expect(screen.getByRole('switch', { name: 'Chat Notifications' }).props.disabled).toBe(true);
  expect([isOn('Push Notifications'), isOn('Chat Notifications')]).toEqual([false, false]);
  expect(online.calls.filter((call) => call.startsWith('PATCH'))).toEqual([]);
});

test('the chat’s switch changes nothing else, and goes back when it is refused', async () => {
  await storage.setItem('notificationPermission', 'true');
  await open();
  await waitFor(() => expect(isOn('Chat Notifications')).toBe(true));

  fireEvent(screen.getByRole('switch', { name: 'Chat Notifications' }), 'valueChange', false);
  await waitFor(() => expect(online.world.users.named('collector').chatPushNotification).toBe(false));
  const sent = online.requests.find(({ method }) => method === 'PATCH');
  expect(await sent?.json()).toEqual({ chatPushNotification: false });
  await waitFor(() => expect(isOn('Chat Notifications')).toBe(false));

  await online.dev('fault', { path: 'user/info' });
  fireEvent(screen.getByRole('switch', { name: 'Chat Notifications' }), 'valueChange', true);
  await waitFor(() => expect(online.calls.filter((call) => call.startsWith('PATCH'))).toHaveLength(2));
  await waitFor(() => expect(isOn('Chat Notifications')).toBe(false));
});
