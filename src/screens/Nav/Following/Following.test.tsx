/*
 * Tests the screen with the followed users and the followers against a test service that can be
 * told to drop or refuse requests. Faults are set before the requests that should hit them,
 * because the screen starts loading as soon as it opens. The tests then recover by the button, by
 * the recovery signal or by a visit to a profile.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { showFollowing } from '@/routes/nav';
import { goBack, leaveEmpty, openApp, press, settle, shownScreen, turnTo } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

test('a list that failed to load isn’t shown as empty, and can be loaded again', async () => {
  const { connection, user } = await openApp(() => undefined);
  await connection.dev('fault', { path: `followers/${user.id}`, kind: 'drop', times: 2 });
  showFollowing();
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'rival' });
  expect(screen.queryByText('We couldn’t load this.')).toBeNull();
  // This message is for a list that has loaded and has no users, so it mustn't remain once the
  // retry has brought some.
  await waitFor(() => expect(screen.queryByText('No data available.')).toBeNull());
});

test('a list that failed to load is retried when the service is back', async () => {
  const { connection, user } = await openApp(() => undefined);
  await connection.dev('fault', { path: `followers/${user.id}`, kind: 'drop', times: 2 });
  await settle(showFollowing);
  await screen.findByText('We couldn’t load this.');
  await settle(notifyServiceRecovered);
  await screen.findByRole('button', { name: 'rival' });
});

test('a list that failed to load can still be loaded again after the user has opened a profile', async () => {
  const { connection, user } = await openApp(() => undefined);
  await connection.dev('fault', { path: `followers/${user.id}`, kind: 'refuse', times: 1 });
  await settle(showFollowing);
  await screen.findByText('We couldn’t load this.');
  // One refusal leaves the other list loaded, so this tab still offers a profile to open, although
  // both tabs share the error.
  await turnTo('FOLLOWERS');
  await press('rival');
  await screen.findByText('Follows you');
  await goBack();
  await turnTo('FOLLOWING');
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'rival' });
});

test('an error disappears once the lists have loaded again', async () => {
  const { connection, user } = await openApp(showFollowing);
  const visitProfile = async () => {
    skipCooldown();
    await press('rival');
    await screen.findByText('Follows you');
    await goBack();
  };
  // Set after the lists have loaded, so the refusal hits the reload that a profile visit causes.
  // The first visit uses it up and shows the error. The second visit reloads without a fault and
  // must remove the error, with no press on TRY AGAIN.
  await connection.dev('fault', { path: `followers/${user.id}`, kind: 'refuse', times: 1 });
  await visitProfile();
  await screen.findByText('We couldn’t load this.');
  await visitProfile();
  await waitFor(() => expect(screen.queryByText('We couldn’t load this.')).toBeNull());
});

test('followers are in the second tab, and open their profile', async () => {
  const { store } = await openApp(showFollowing);
  leaveEmpty('nuvra.profile.screens.UserProfile');
  const { following, followers } = store.getState().screens.nav.Search;
  // A follower whom the user doesn't follow appears in the second list alone, so finding the name
  // proves which tab is shown.
  const stranger = followers?.find(({ id }) => !following?.some((user) => user.id === id));
  const name = stranger?.username ?? '';
  expect(screen.queryByRole('button', { name })).toBeNull();
  await turnTo('FOLLOWERS');
  await press(name);
  expect(shownScreen().props).toEqual({ userId: stranger?.id });
});
