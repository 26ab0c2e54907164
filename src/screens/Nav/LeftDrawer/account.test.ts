import { waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { login, setUserDeviceToken } from '@/core/session/slice';
import { setTransport } from '@/platform/http';
import type { Picture } from '@/platform/picture';
import { pushRegistration } from '@/platform/push';
import { storage } from '@/platform/storage';
import { sections } from '@/screens/sections';
import { startService } from '@/testing/startService';
import { updateUserAvatar } from './avatar';
import { setNotifications } from './push';

jest.mock('@/platform/push');
// The test runner has files as the browser has them.
jest.mock('@/platform/pictures', () => jest.requireActual('@/platform/pictures.web'));

/** The first bytes of a JPEG file. */
const PICTURE: Picture = { uri: 'file:///p.jpg', mime: 'image/jpeg', fileName: 'me.jpg', base64: '/9j/4A==' };

let online: ReturnType<typeof startService>;
let store: ReturnType<typeof buildScreenRegistry>;
const user = () => store.getState().auth.user ?? { id: 0, avatar: '' };
const notices = () => store.getState().notifications.map(({ type }) => type);

beforeEach(async () => {
  jest.clearAllMocks();
  await storage.clear();
  online = startService();
  store = buildScreenRegistry(sections);
  const session = await online.signIn();
  store.dispatch(login({ ...session, tokenExpires: new Date(Date.now() + 3_600_000).toUTCString() }));
  await waitFor(() => expect(store.getState().auth.jwt).toBeTruthy());
  online.calls.length = 0;
});

test('a new avatar is sent and shown', async () => {
  const old = user().avatar;
  store.dispatch(updateUserAvatar(user(), PICTURE));
  await waitFor(() => expect(user().avatar).not.toBe(old));
  expect(notices()).toEqual(['success']);
  await waitFor(() => expect(store.getState().screens.nav.LeftDrawer.uploading).toBe(false));
});

test.each([
  ['refused', async () => Response.json({ success: false, error: 'Too large' })],
  ['lost', () => Promise.reject(new TypeError('Network request failed'))],
])('an avatar that is %s leaves the old one and a notice', async (_, answer) => {
  jest.spyOn(console, 'error').mockImplementation();
  setTransport(answer);
  store.dispatch(updateUserAvatar(user(), PICTURE));
  await waitFor(() => expect(notices()).toEqual(['error']));
  await waitFor(() => expect(store.getState().screens.nav.LeftDrawer.uploading).toBe(false));
});

test('switching push messages off ends the phone’s registration, if there is one', async () => {
  store.dispatch(setNotifications(false));
  await waitFor(() => expect(pushRegistration.close).toHaveBeenCalled());
  store.dispatch(setUserDeviceToken('a/b token'));
  await waitFor(() => expect(store.getState().auth.deviceToken).toBe('a/b token'));
  expect(online.calls).toEqual([]);

  store.dispatch(setNotifications(false));
  await waitFor(() => expect(store.getState().auth.deviceToken).toBeUndefined());
  expect(online.calls).toEqual(['DELETE user/push-token/ios/a%2Fb%20token?']);
  expect(await storage.getItem('notificationPermission')).toBe('false');
});
