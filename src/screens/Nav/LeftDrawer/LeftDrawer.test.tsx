/*
 * Tests the drawer inside the whole app, with a test service behind it and with push messages and
 * the image picker mocked. The tests change the service's records or the phone's permissions
 * directly, then send the app to the background and back to make it notice. What they check is the
 * store, the service's records and the calls to the mocks, besides the text on the screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { changeTabs } from '@/core/roots';
import { backNavigation } from '@/navigation/backNavigation';
import { setDrawerOpen } from '@/navigation/navigator';
import { CHAT_INVITE_URL, SITE_URL, SOCIAL_URL } from '@/platform/config';
import { pickSquareImage } from '@/platform/imagePicker';
import {
  getPushPermissions,
  pushRegistration,
  requestPushPermissions,
  unregisterFromPush,
} from '@/platform/push';
import { showAlerts, showTransactions } from '@/routes/nav';
import { mockAppState } from '@/testing/mockAppState';
import { leaveEmpty, openApp, press, settle, showRoot } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { startSignedIn } from '@/testing/startSignedIn';

jest.mock('@/platform/push');
// In tests, files work as in a browser, but there is no user to pick one.
jest.mock('@/platform/imagePicker', () => ({
  ...jest.requireActual('@/platform/imagePicker.web'),
  pickSquareImage: jest.fn(),
}));

/**
 * Gives the same answer to a request for permission and to a later check, as a real phone would.
 * Only `alert` varies between the tests.
 */
function phoneAllows(alert: boolean) {
  const permissions = { alert, badge: false, sound: false };
  jest.mocked(requestPushPermissions).mockResolvedValue(permissions);
  jest.mocked(getPushPermissions).mockResolvedValue(permissions);
}

// Clearing the mocks forgets their calls but keeps their answers, so the permission has to be set
// again after a test that ended with another one.
beforeEach(() => {
  jest.clearAllMocks();
  phoneAllows(true);
});

const openMenu = () => openApp(() => setDrawerOpen(true));

test('a name changed on another phone shows at the next start, and when the app returns to the foreground', async () => {
  const change = mockAppState();
  const { connection, store, user } = await startSignedIn();
  const account = connection.world.users.get(user.id);
  const expectName = async (username: string) => {
    // This test never opens the drawer, so the name has to be looked up among the hidden elements.
    expect(await screen.findByText(`@${username}`, { includeHiddenElements: true })).toBeTruthy();
    expect(store.getState().auth.user?.username).toBe(username);
  };
  leaveEmpty('nuvra.home.screens.home');
  // This edits the service's own record, so the app can learn the name only by asking the service
  // again.
  account.username = 'champion';
  await showRoot(() => changeTabs(user));
  await expectName('champion');

  account.username = 'veteran';
  await change('background', 'active');
  await expectName('veteran');
});

test('push messages can be turned on and off, and start once the phone’s settings allow them', async () => {
  const change = mockAppState();
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  // The mock hands over a device token at once. The token then shows up in the service's record of
  // the user, where the test can see it come and go.
  jest.mocked(pushRegistration.start).mockImplementation(({ setDeviceToken }) => setDeviceToken('phone'));
  const { connection, user } = await openMenu();
  const tokens = () => connection.world.users.get(user.id).pushTokens.map(({ token }) => token);
  const switchTo = async (isOn: boolean) => {
    const push = await screen.findByRole('switch', { name: 'Push Notifications' });
    await settle(() => fireEvent(push, 'valueChange', isOn));
    expect(push.props.value).toBe(isOn);
  };

  await switchTo(true);
  await waitFor(() => expect(tokens()).toEqual(['phone']));
  expect(screen.getByRole('switch', { name: 'Chat Notifications', disabled: false })).toBeTruthy();
  expect(openSettings).not.toHaveBeenCalled();
  await switchTo(false);
  await waitFor(() => expect(tokens()).toEqual([]));

  phoneAllows(false);
  await switchTo(true);
  await waitFor(() => expect(openSettings).toHaveBeenCalledTimes(1));
  // Resets the counts, so the calls expected below come from the next return to the foreground.
  // The phone still denies the permission, because clearing keeps the mocked answers.
  jest.clearAllMocks();
  await change('background', 'active');
  expect(unregisterFromPush).toHaveBeenCalledTimes(1);
  expect(pushRegistration.start).not.toHaveBeenCalled();

  phoneAllows(true);
  // The app returns twice, but push may start just once: the second return finds it already
  // running.
  await change('background', 'active', 'background', 'active');
  expect(pushRegistration.start).toHaveBeenCalledTimes(1);
  expect(unregisterFromPush).toHaveBeenCalledTimes(1);

  await switchTo(false);
  // Once the user has switched push off, no return may start it, whatever the phone allows. The
  // count therefore stays at the 1 from before.
  for (const isAllowed of [false, true]) {
    phoneAllows(isAllowed);
    await change('background', 'active');
  }
  expect(pushRegistration.start).toHaveBeenCalledTimes(1);
});

test('the user can pick a new avatar, cancel, or open the settings if the photos aren’t accessible', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const { store, user } = await openMenu();
  const avatar = () => store.getState().auth.user?.avatar;
  const choose = () => {
    skipCooldown();
    return press('Change Avatar');
  };

  // The picker gives undefined when the user cancels, and then no notification may appear.
  jest.mocked(pickSquareImage).mockResolvedValueOnce(undefined);
  await choose();
  expect(store.getState().notifications).toEqual([]);

  jest.mocked(pickSquareImage).mockRejectedValueOnce(new Error('No photos for this app'));
  await choose();
  // Tapping the error notification follows its link, which leads to the settings of the phone.
  await settle(async () => fireEvent.press(await screen.findByText(/No photos for this app/)));
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(avatar()).toBe(user.avatar);

  const image = { uri: 'file:///p.jpg', mime: 'image/jpeg', base64: '/9j/4A==' } as const;
  jest.mocked(pickSquareImage).mockResolvedValueOnce(image);
  await choose();
  await screen.findByText('Successfully changed avatar.');
  await waitFor(() => expect(avatar()).not.toBe(user.avatar));
});

test('the menu opens the web pages about the app', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  await openMenu();
  await settle(() => fireEvent.press(screen.getByRole('link', { name: 'Social network' })));
  await settle(() => fireEvent.press(screen.getByRole('link', { name: 'Chat server' })));
  await press('Privacy Policy');
  await press('Terms and Conditions');
  // Each call has one argument, so flattening the calls gives the addresses in the order of the
  // presses. An extra or missing call would fail the comparison too.
  expect(open.mock.calls.flat()).toEqual([
    SOCIAL_URL,
    CHAT_INVITE_URL,
    `${SITE_URL}/privacy-policy`,
    `${SITE_URL}/terms-and-conditions`,
  ]);
});

test('if one modal has opened another, the close button closes both', async () => {
  await openMenu();
  await settle(showTransactions);
  await settle(showAlerts);
  // The three steps are the open drawer, the transactions and the alerts. Closing must remove both
  // modals and leave the drawer, so one step remains.
  expect(backNavigation.countSteps()).toBe(3);
  await press('Close');
  expect(backNavigation.countSteps()).toBe(1);
});
