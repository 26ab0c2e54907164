/*
 * Tests the user search in the running app: finding users by part of a name, when the message for
 * no results may appear, and what selecting a user does.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openSearch, openUserSearch } from '@/routes/nav';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { leaveEmpty, openApp, press, settle, shownScreen } from '@/testing/openApp';

/**
 * Replaces the whole text of the field, so successive calls don't add up.
 */
const type = (name: string) => fireEvent.changeText(screen.getByLabelText('Who are you looking for?'), name);

test('the search finds users by a part of their name, and says if there are none', async () => {
  await openApp(() => openUserSearch('riv'));
  expect(await screen.findByText('Search Results')).toBeTruthy();

  type('rivzzz');
  expect(await screen.findByText('No one found.')).toBeTruthy();
  expect(screen.queryByText('Search Results')).toBeNull();
  // An empty query has no results to report, so the message must go at once, without waiting for
  // an answer.
  type('');
  expect(screen.queryByText('No one found.')).toBeNull();

  type('carefulcat');
  await press('carefulcat');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.profile.screens.UserProfile'));
});

test('the screen says that no one was found only after the search has finished', async () => {
  const { connection } = await openApp(() => openUserSearch('rivzzz'));
  expect(await screen.findByText('No one found.')).toBeTruthy();
  // Holding back the answer keeps the search unfinished long enough to look at the screen.
  const release = holdNextAnswer('users/search');
  type('riv');
  // Once the request is out, the old empty result is all there is, and it must not count as the
  // answer for `riv`.
  await waitFor(() => expect(connection.calls).toContain('GET users/search?username=riv'));
  expect(screen.queryByText('No one found.')).toBeNull();
  await settle(release);
  expect(await screen.findByText('Search Results')).toBeTruthy();
});

test('selecting a user opens a trade with them, and the signed-in user isn’t listed', async () => {
  await openApp(() => openSearch({ passProps: { directToTrade: true, initialQuery: 'collector' } }));
  leaveEmpty('nuvra.trade.screens.CreateTrade');
  // The query matches the signed-in user, who is filtered out for trades, so nobody is left.
  await screen.findByText('No one found.');
  type('rival');
  await press('rival');
  expect(shownScreen()).toMatchObject({
    name: 'nuvra.trade.screens.CreateTrade',
    props: { otherUser: { username: 'rival' } },
  });
});
