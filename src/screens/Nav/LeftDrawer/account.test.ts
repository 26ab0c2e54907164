/*
 * Runs the drawer's thunks against a signed-in store and a test service, and compares what both
 * hold afterwards. The avatar tests change what `transport.fetch` or the service answers, to cover
 * uploads that fail or only seem to. The push tests mock the phone's side and follow the choice
 * through storage, the requests and the service's list of tokens. `beforeEach` replaces `store`
 * and `connection`, which the helpers read at each call.
 */
import { waitFor } from '@testing-library/react-native';
import { LOGOUT } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import { setTransport, transport } from '@/platform/http';
import type { PickedImage } from '@/platform/pickedImage';
import { pushRegistration, requestPushPermissions } from '@/platform/push';
import { storage } from '@/platform/storage';
import { settle } from '@/testing/settle';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import { updateUserAvatar } from './avatar';
import { setNotifications, syncPushChoice } from './push';
import { patchUserInfo, toggleMentions } from './slice';

jest.mock('@/platform/push');
// In tests, files work as in a browser.
jest.mock('@/platform/imagePicker', () => jest.requireActual('@/platform/imagePicker.web'));

/** The first bytes of a JPEG file. */
const IMAGE: PickedImage = {
  uri: 'file:///p.jpg',
  mime: 'image/jpeg',
  fileName: 'me.jpg',
  base64: '/9j/4A==',
};

let connection: Connection;
let store: AppStore;
const user = () => store.getState().auth.user ?? { id: 0, avatar: '' };
const toasts = () => store.getState().notifications.map(({ type }) => type);

beforeEach(async () => {
  // Recorded calls must go, or `pushRegistration.close` could count as called because of an
  // earlier test. Mock implementations stay.
  jest.clearAllMocks();
  ({ connection, store } = await startSignedIn());
  // Drops the requests made while signing in, so that the tests can compare the whole list.
  connection.calls.length = 0;
});

test('a new avatar is uploaded and shown', async () => {
  const old = user().avatar;
  queryClient.setQueryData(['leaderboard'], [user()]);
  store.dispatch(updateUserAvatar(user(), IMAGE));
  await waitFor(() => expect(user().avatar).not.toBe(old));
  // `refreshUser` is dispatched first, but its answer comes after the toast has been added, so no
  // wait is needed here.
  expect(toasts()).toEqual(['success']);
  // Other queries contain the old avatar, so they must be refetched.
  expect(queryClient.getQueryState(['leaderboard'])).toMatchObject({ isInvalidated: true });
  await waitFor(() => expect(store.getState().screens.nav.LeftDrawer.uploading).toBe(false));
});

test('a new avatar is accepted even if the session token has expired', async () => {
  await connection.dev('expire-sessions', { user: 'collector' });
  store.dispatch(updateUserAvatar(user(), IMAGE));
  await waitFor(() => expect(toasts()).toEqual(['success']));
});

// Here the upload rejects although the avatar was saved, so `updateUserAvatar` has to find the
// change by asking for `user/info`.
test('a new avatar is shown even if the response was lost', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const old = user().avatar;
  await connection.dev('fault', { path: 'user/avatar', kind: 'lose', times: 1 });
  store.dispatch(updateUserAvatar(user(), IMAGE));
  await waitFor(() => expect(toasts()).toEqual(['success']));
  await waitFor(() => expect(user().avatar).not.toBe(old));
});

test('a new avatar is accepted even if the response is empty', async () => {
  // Taken before the replacement, so that the new function calls the earlier `fetch` and not
  // itself.
  const { fetch } = transport;
  setTransport(async (input, init) => {
    const response = await fetch(input, init);
    // The real upload has been made by now. Parsing the empty body fails, which leaves no
    // envelope, and the status 204 alone counts as success.
    return String(input).includes('user/avatar') ? new Response(null, { status: 204 }) : response;
  });
  store.dispatch(updateUserAvatar(user(), IMAGE));
  await waitFor(() => expect(toasts()).toEqual(['success']));
});

// The refusal arrives with status 200, so only `success: false` marks it. In the lost case the
// upload never reaches the service, so the check of `user/info` finds the old avatar.
test.each([
  ['refused', async () => Response.json({ success: false, error: 'Too large' })],
  ['lost', () => Promise.reject(new TypeError('Network request failed'))],
])('if a new avatar is %s, a toast reports the failure', async (_, respond) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { fetch } = transport;
  setTransport((input, init) => (String(input).includes('user/avatar') ? respond() : fetch(input, init)));
  store.dispatch(updateUserAvatar(user(), IMAGE));
  await waitFor(() => expect(toasts()).toEqual(['error']));
  await waitFor(() => expect(store.getState().screens.nav.LeftDrawer.uploading).toBe(false));
});

test('an avatar upload that ends after its user has signed out shows no toast', async () => {
  store.dispatch(updateUserAvatar(user(), IMAGE));
  // The thunk has read `endedSessions` before its first `await`, so this sign-out changes the
  // count it compares with afterwards.
  store.dispatch(LOGOUT());
  await waitFor(() => expect(connection.calls).toContain('POST user/avatar'));
  await settle(() => undefined);
  expect(toasts()).toEqual([]);
});

test('turning push messages off unregisters the phone, if it is registered', async () => {
  store.dispatch(setNotifications(false));
  await waitFor(() => expect(pushRegistration.close).toHaveBeenCalled());
  await settle(() => undefined);
  // No push token is saved yet, so there is nothing to delete at the service.
  expect(connection.calls).toEqual([]);

  // The slash and the space show that the token is encoded: unencoded, `a/b` would add a segment
  // to the path.
  await storage.setItem('push:deviceToken', 'a/b token');
  store.dispatch(setNotifications(false));
  await waitFor(async () => expect(await storage.getItem('push:deviceToken')).toBeNull());
  expect(connection.calls).toEqual(['DELETE user/push-token/ios/a%2Fb%20token?']);
  expect(await storage.getItem('notificationPermission')).toBe('false');
});

const hasToken = () => connection.world.users.named('collector').pushTokens.length > 0;

/**
 * Registration reports the token `phone` at once, and the granted permissions keep
 * `setNotifications` from opening the phone's settings.
 */
function allowPush() {
  jest.mocked(pushRegistration.start).mockImplementation(({ setDeviceToken }) => setDeviceToken('phone'));
  jest.mocked(requestPushPermissions).mockResolvedValue({ alert: true, badge: true, sound: true });
}

test('if the service is down when push messages are turned on or off, the next start tries again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  allowPush();
  // The order matters: the second round needs the phone that the first has registered. In each,
  // the failed request leaves the service as it was, and the sync sends the second one.
  for (const isOn of [true, false]) {
    connection.calls.length = 0;
    await connection.dev('fault', { path: 'user/push-token*', status: 503, times: 1 });
    store.dispatch(setNotifications(isOn));
    await waitFor(() => expect(connection.calls).toHaveLength(1));
    expect(hasToken()).toBe(!isOn);

    store.dispatch(syncPushChoice());
    await waitFor(() => expect(hasToken()).toBe(isOn));
    expect(connection.calls).toHaveLength(2);
  }
  await waitFor(async () => expect(await storage.getItem('push:deviceToken')).toBeNull());
});

test.each([
  ['on', true, 'DELETE'],
  ['off', false, 'POST'],
])(
  'push messages that are turned %s again before the service has responded stay that way',
  async (_, isOn, late) => {
    allowPush();
    if (isOn) {
      store.dispatch(setNotifications(true));
      await waitFor(() => expect(store.getState().auth.deviceToken).toBe('phone'));
    }
    await connection.dev('fault', { path: `${late} user/push-token*`, kind: 'slow', seconds: 1, times: 1 });
    connection.calls.length = 0;
    store.dispatch(setNotifications(!isOn));
    await waitFor(() => expect(connection.calls).toHaveLength(1));
    store.dispatch(setNotifications(isOn));
    // The three requests are the slow one, the opposite one, and a correction. For `on`: DELETE,
    // POST, then another POST once the late DELETE has succeeded and `wantsPush` is true.
    await waitFor(() => expect(connection.calls).toHaveLength(3));
    await waitFor(() =>
      expect([hasToken(), store.getState().auth.deviceToken]).toEqual([isOn, isOn ? 'phone' : undefined]),
    );
  },
);

test('a phone that was registered after push messages were turned off is unregistered at the next start', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  allowPush();
  const { fetch } = transport;
  let loseAnswer = () => {};
  setTransport(async (input, init) => {
    if (init?.method !== 'POST') return fetch(input, init);
    await new Promise<void>((resolve) => {
      loseAnswer = resolve;
    });
    // The service does register the phone; only the answer is lost.
    await fetch(input, init);
    throw new TypeError('Network request failed');
  });
  await settle(() => store.dispatch(setNotifications(true)));
  store.dispatch(setNotifications(false));
  await waitFor(async () => expect(await storage.getItem('push:deviceToken')).toBeNull());
  await settle(loseAnswer);
  await waitFor(() => expect(hasToken()).toBe(true));

  // The failed POST must first save the token again, since `syncPushChoice` deletes only a token
  // it finds in storage.
  await settle(() => undefined);
  store.dispatch(syncPushChoice());
  await waitFor(() => expect(hasToken()).toBe(false));
});

test('the user’s settings can be changed one by one', async () => {
  const account = connection.world.users.named('collector');
  const { packPublic, chatPushNotification } = account;
  store.dispatch(toggleMentions({ toggle: !chatPushNotification }));
  store.dispatch(patchUserInfo({ packPublic: !packPublic }));
  const changed = { packPublic: !packPublic, chatPushNotification: !chatPushNotification };
  await waitFor(() => expect(account).toMatchObject(changed));
  await waitFor(() => expect(store.getState().screens.nav.LeftDrawer.userInfo.username).toBe('collector'));
});
