/*
 * Tests push messages against a fake `expo-notifications` whose events the tests fire by hand. The
 * fake stores the listener, background task and handler that `handlePushMessages` passes in, and
 * the tests then call or inspect them. Opened links are observed through a spy on
 * `Linking.openURL`. The module under test is loaded once, so its state, such as the date of the
 * last press, carries over from test to test.
 */
import type { NotificationResponse } from 'expo-notifications';
import { AppState, Linking, Platform } from 'react-native';
import { settle } from '@/testing/settle';
import { handlePushMessages, pushRegistration, requestPushPermissions, unregisterFromPush } from './push';

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names start with `mock`.
 */
let mockPress: (response: NotificationResponse) => void;
let mockStartedBy: NotificationResponse | null = null;
const mockAsked: string[] = [];
let mockUnregistered = () => {};
/**
 * Starts as something other than null, so that the test can tell that the handler was really set
 * to null.
 */
let mockHandler: unknown = 'shows what comes in';
let mockTask: (message: { data: object }) => Promise<unknown>;

jest.mock('expo-device', () => ({ isDevice: true }));
jest.mock('expo-task-manager', () => ({
  defineTask: (_name: string, task: typeof mockTask) => {
    mockTask = task;
  },
}));
jest.mock('expo-notifications', () => ({
  registerTaskAsync: async () => null,
  addPushTokenListener: () => ({ remove: () => undefined }),
  getDevicePushTokenAsync: async () => ({ data: 'phone' }),
  // Stays pending until a test calls `mockUnregistered`, which keeps the phone in the middle of
  // unregistering.
  unregisterForNotificationsAsync: () =>
    new Promise<void>((resolve) => {
      mockUnregistered = resolve;
    }),
  addNotificationResponseReceivedListener: (listener: typeof mockPress) => {
    mockPress = listener;
  },
  getLastNotificationResponse: () => mockStartedBy,
  clearLastNotificationResponse: () => undefined,
  setNotificationHandler: (handler: unknown) => {
    mockHandler = handler;
  },
  AndroidImportance: {},
  setNotificationChannelAsync: async (id: string) => void mockAsked.push(`channel ${id}`),
  requestPermissionsAsync: async () => {
    mockAsked.push('permission');
    return { granted: true };
  },
}));

/**
 * `date` is what tells presses apart: a press with the same date as the one before is ignored.
 */
const pressed = (date: number, data: unknown, trigger: object | null = null) =>
  ({ notification: { date, request: { content: { data }, trigger } } }) as NotificationResponse;

test('pressing a notification opens its link once, and only if the app may open it', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // Must be set before `handlePushMessages`, which reads the press that started the app right
  // away.
  mockStartedBy = pressed(1, { url: 'nuvra://csgo/2020/spinner' });
  handlePushMessages();
  mockPress(mockStartedBy); // the phone reports it again
  mockPress(pressed(2, { url: 'file:///etc/hosts' }));
  mockPress(pressed(3, {}));
  mockPress(pressed(4, null));
  mockPress(pressed(5, { url: 'https://example.com' }));
  // The format in which an iPhone reports the service's push notification.
  mockPress(pressed(6, null, { type: 'push', payload: { aps: {}, url: 'nuvra://csgo/2020/trades/7' } }));
  expect(open.mock.calls).toEqual([
    ['nuvra://csgo/2020/spinner'],
    ['https://example.com'],
    ['nuvra://csgo/2020/trades/7'],
  ]);
});

test('no notifications show while the app is open', () => {
  handlePushMessages();
  expect(mockHandler).toBeNull();
});

test('on Android, a message that arrives in the background opens its link', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  open.mockClear();
  jest.replaceProperty(Platform, 'OS', 'android');
  // If the tests above have run, the press in `mockStartedBy` was also the last one handled, so
  // this call doesn't open its link again.
  handlePushMessages();
  const messages = ['nuvra://csgo/2022/packs', undefined].map((url) => ({
    notification: null,
    data: { url },
  }));
  const press = { actionIdentifier: 'default', data: { url: 'nuvra://csgo/2022/home' } };
  // Of the six deliveries, only one opens a link: in the background, with a `url`, and without the
  // `actionIdentifier` that marks a press.
  for (const state of ['active', 'background'] as const) {
    AppState.currentState = state;
    for (const data of [...messages, press]) await mockTask({ data });
  }
  expect(open.mock.calls).toEqual([['nuvra://csgo/2022/packs']]);
});

test.each([
  ['android', ['channel default', 'permission']],
  ['ios', ['permission']],
] as const)('on %s, the app requests %j in this order', async (platform, order) => {
  jest.replaceProperty(Platform, 'OS', platform);
  mockAsked.length = 0;
  expect(await requestPushPermissions()).toMatchObject({ alert: true });
  expect(mockAsked).toEqual(order);
});

test('the phone is registered again only after it has been unregistered', async () => {
  const setDeviceToken = jest.fn();
  // Not awaited, because it can't finish before `mockUnregistered` is called below.
  void unregisterFromPush();
  await settle(() => pushRegistration.start({ setDeviceToken }));
  expect(setDeviceToken).not.toHaveBeenCalled();
  await settle(() => mockUnregistered());
  expect(setDeviceToken.mock.calls).toEqual([['phone']]);
});
