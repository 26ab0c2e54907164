import { challengeBook } from '@service/domains/game/challenges';
import { screen, waitFor } from '@testing-library/react-native';
import { setTransport, transport } from '@/platform/http';
import { openPvpChallenges } from '@/routes/game';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { goBack, openApp, press, settle, shownScreen, turnTo } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { startSignedIn } from '@/testing/startSignedIn';
import { challengeHistory, incomingChallenges, pvpChallengesSlice, reloadOpenChallenges } from './slice';

const LIST = 'nuvra.game.screens.PVPChallenges';
const BANS = 'nuvra.screens.game.SelectMapBans';
const MATCHUP = 'nuvra.screens.game.BattleMatchup';
const RESULT = 'nuvra.screens.game.PostGameResult';
const ACCEPT = 'ultimate-team/pvp/challenges/*';

async function openChallenges(...options: Parameters<typeof startSignedIn>) {
  const app = await openApp(() => openPvpChallenges(), ...options);
  const { store, connection } = app;
  await screen.findAllByRole('button', { name: 'ACCEPT' });
  return {
    ...app,
    book: challengeBook(connection.world),
    lists: () => store.getState().screens.game.PVPChallenges,
    toasts: () => store.getState().notifications.map(({ subtitle }) => subtitle),
    orders: () => connection.calls.filter((call) => /^POST .*accept/.test(call)).length,
  };
}

/** Of several cards the first. */
function pressFirst(name: string) {
  skipCooldown();
  return press(name, 0);
}

async function lockIn() {
  await pressFirst('ACCEPT');
  expect(await screen.findByRole('button', { name: 'Quarry' })).toBeDisabled();
  for (const name of ['Cable Car', 'Relay', 'LOCK IN BANS']) await press(name);
}

test('whoever accepts plays at once, and “back” leads to the list', async () => {
  const { book, connection, lists } = await openChallenges();
  const [challenge] = lists().incomingChallenges.items ?? [];
  await lockIn();
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  expect(connection.calls.join()).toMatch(/leaderboards\/1\/pvp\/user\/\d+\?type=week/);
  // An iPhone's swipe would lead to the spent bans.
  expect(shownScreen().options.get().canGoBack).toBe(false);
  const { gameId } = book.get(challenge?.id ?? 0);
  expect(shownScreen().props).toMatchObject({ breakdown: { id: gameId } });
  // Other pages count them.
  await waitFor(() => expect(lists().incomingChallenges.items).not.toContainEqual(challenge));
  await goBack();
  expect(shownScreen().name).toBe(LIST);
});

test('a challenge can be accepted even if nobody tells what its sender has banned', async () => {
  const without = ['Challenge.user1BannedMapIds', 'Challenge.user2BannedMapIds'];
  await openChallenges({ lean: { without } });
  await pressFirst('ACCEPT');
  for (const name of ['Cable Car', 'Relay', 'LOCK IN BANS']) await press(name);
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
});

test('a match whose answers were lost is found, and not played again', async () => {
  const { book, connection, lists, toasts, orders } = await openChallenges();
  // More than a page of younger ones has been played before.
  const { maker, other } = book.get(lists().incomingChallenges.items?.[0]?.id ?? 0);
  for (let count = 0; other && count < 20; count += 1) book.play(book.add(maker, other, ''), other);
  // The match is played, but neither that nor the look for it is answered.
  await connection.dev('fault', { path: ACCEPT, kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'ultimate-team/pvp/challenges', kind: 'drop', times: 1 });
  await lockIn();
  await waitFor(() => expect(toasts().join()).toContain('It may still go through'));
  expect(shownScreen().name).toBe(BANS);
  skipCooldown();
  await press('LOCK IN BANS');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  expect(orders()).toBe(1);
});

test('a match that was played before the service went down is found at the next try', async () => {
  const { toasts } = await openChallenges();
  const { fetch, openSocket } = transport;
  const down = () => Response.json({ success: false, data: null, error: 'Closed.' }, { status: 503 });
  setTransport(async (input, init) => {
    const answer = await fetch(input, init);
    // Nor does anybody tell of the played ones.
    return /accept\?|status=accepted/.test(String(input)) ? down() : answer;
  }, openSocket);
  await lockIn();
  await waitFor(() => expect(toasts()).toEqual(['Closed.']));
  setTransport(fetch, openSocket);
  await settle(() => undefined);
  expect(shownScreen().name).toBe(BANS);
  skipCooldown();
  await press('LOCK IN BANS');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
});

test.each([
  ['INCOMING', 'DECLINE', 'You have declined this PVP challenge.'],
  ['OUTGOING', 'WITHDRAW', 'Your PVP challenge has been withdrawn.'],
])('who looks at %s and presses %s is rid of a challenge', async (tab, button, told) => {
  const { book, toasts } = await openChallenges();
  await turnTo(new RegExp(`^${tab}`));
  const before = (await screen.findAllByRole('button', { name: button })).length;
  const open = book.all().length;
  await pressFirst(button);
  await waitFor(() => expect(screen.queryAllByRole('button', { name: button })).toHaveLength(before - 1));
  expect(toasts()).toEqual([told]);
  expect(book.all()).toHaveLength(open - 1);
});

test('a challenge that has been withdrawn meanwhile leads back to the list', async () => {
  const { book, lists, toasts } = await openChallenges();
  const [challenge] = lists().incomingChallenges.items ?? [];
  await pressFirst('ACCEPT');
  book.remove(challenge?.id ?? 0, challenge?.user1.id ?? 0);
  for (const name of ['Cable Car', 'Relay', 'LOCK IN BANS']) await press(name);
  await waitFor(() => expect(shownScreen().name).toBe(LIST));
  expect(toasts()).toEqual(['This challenge no longer exists.']);
  await waitFor(() => expect(lists().incomingChallenges.items).not.toContainEqual(challenge));
});

test('whoever withdraws a challenge too late hears that it has been accepted', async () => {
  const { book, toasts, user } = await openChallenges();
  const challenge = book
    .all()
    .find(({ maker, other, gameId }) => maker.user.id === user.id && other && !gameId);
  await turnTo(/^OUTGOING/);
  await screen.findAllByRole('button', { name: 'WITHDRAW' });
  if (challenge?.other) book.accept(challenge, { ...challenge.other, bannedMapIds: [] });
  await pressFirst('WITHDRAW');
  await waitFor(() => expect(toasts()).toEqual(['It’s already been accepted.']));
});

test('a refusal is told in the service’s words, and the list read again', async () => {
  const { book, lists, toasts, user } = await openChallenges();
  const [challenge] = lists().incomingChallenges.items ?? [];
  book.decline(challenge?.id ?? 0, user.id);
  await pressFirst('DECLINE');
  await waitFor(() => expect(toasts()).toEqual(['This challenge no longer exists.']));
  await waitFor(() => expect(lists().incomingChallenges.items).toHaveLength(1));
  expect(lists().actingOn).toBeUndefined();
});

test('a match that can’t be had is told of, and waits to be watched', async () => {
  const { connection, lists, toasts } = await openChallenges();
  const waiting = lists().activeChallenges.items?.length;
  await connection.dev('fault', { path: 'ultimate-team/pvp/games/*', error: 'Not now.', times: 1 });
  connection.calls.length = 0;
  await pressFirst('WATCH');
  await waitFor(() => expect(toasts()).toEqual(['Not now.']));
  // It may have ended on another phone.
  await waitFor(() => expect(connection.calls.join()).toContain('sent=true&status=accepted'));
  expect(lists().activeChallenges.items).toHaveLength(waiting ?? 0);
  await pressFirst('WATCH');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
});

test.each([
  ['WATCH', MATCHUP],
  ['SKIP', RESULT],
])('%s: a match that was awaited is then among the closed ones', async (button, place) => {
  const { connection, lists } = await openChallenges();
  const [challenge] = lists().activeChallenges.items ?? [];
  await pressFirst(button);
  await waitFor(() => expect(shownScreen().name).toBe(place));
  expect(shownScreen().props).toMatchObject({ breakdown: { id: challenge?.gameId } });
  await waitFor(() => expect(lists().challengeHistory.items?.map(({ id }) => id)).toContain(challenge?.id));
  expect(lists().activeChallenges.items?.map(({ id }) => id)).not.toContain(challenge?.id);
  expect(connection.calls.join()).toMatch(/pvp\/user\/\d+\?type=week/);
});

test('a match is watched even if nobody answers that it has been seen', async () => {
  const { connection, lists } = await openChallenges();
  await connection.dev('fault', { path: 'ultimate-team/pvp/challenges/*', kind: 'lose', times: 1 });
  await pressFirst('WATCH');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  await waitFor(() => expect(lists().activeChallenges.items).toHaveLength(1));
});

test.each([
  ['has left', 'Close'],
  ['looks for somebody', 'SEND CHALLENGE'],
])('a match that comes after the user %s waits to be watched', async (_, elsewhere) => {
  const { book, lists } = await openChallenges();
  const [challenge] = lists().activeChallenges.items ?? [];
  const arrive = holdNextAnswer('ultimate-team/pvp/games/');
  await pressFirst('WATCH');
  await press(elsewhere);
  await settle(arrive);
  await waitFor(() => expect(lists().actingOn).toBeUndefined());
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(book.get(challenge?.id ?? 0).isSeen).toBe(false);
});

test('news of a challenge reach a list of several pages without cutting it short', async () => {
  const { book, lists, store } = await openChallenges();
  const { maker, other } = book.get(lists().incomingChallenges.items?.[0]?.id ?? 0);
  const count = () => lists().incomingChallenges.items?.length;
  for (let more = 0; more < 20; more += 1) book.add(maker, other, '');
  await settle(() => store.dispatch(incomingChallenges.load()));
  await waitFor(() => expect(count()).toBe(20));
  await settle(() => store.dispatch(incomingChallenges.loadMore()));
  await waitFor(() => expect(count()).toBe(22));
  book.add(maker, other, '');
  await settle(() => store.dispatch(reloadOpenChallenges()));
  await waitFor(() => expect(count()).toBe(23));
});

test('a match that a new one pushes onto the next page is listed once', async () => {
  const { lists, store } = await openChallenges();
  const active = lists().activeChallenges;
  const { SET_ACTIVE_CHALLENGES } = pvpChallengesSlice.actions;
  const count = () => screen.getAllByRole('button', { name: 'WATCH' }).length;
  const before = count();
  const items = [...(active.items ?? []), ...(active.items ?? [])];
  await settle(() => store.dispatch(SET_ACTIVE_CHALLENGES({ ...active, items })));
  expect(count()).toBe(before);
});

test('lists that could not be read say so, and are read at the next try', async () => {
  const { connection } = await openApp(() => {});
  await connection.dev('fault', { path: 'ultimate-team/pvp/challenges', kind: 'refuse', error: 'Later.' });
  await settle(() => openPvpChallenges());
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults', {});
  await press('TRY AGAIN');
  await screen.findAllByRole('button', { name: 'ACCEPT' });
});

test('whoever watches an old match again finds the closed ones as far as they had read them', async () => {
  const { lists, store } = await openChallenges();
  const count = () => lists().challengeHistory.items?.length;
  await turnTo(/^CLOSED/);
  await screen.findAllByRole('button', { name: 'VIEW SUMMARY' });
  await settle(() => store.dispatch(challengeHistory.loadMore()));
  await waitFor(() => expect(count()).toBeGreaterThan(20));
  const before = count();
  await pressFirst('VIEW SUMMARY');
  await waitFor(() => expect(shownScreen().name).toBe(RESULT));
  await goBack();
  expect(shownScreen().name).toBe(LIST);
  await settle(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(count()).toBe(before);
});
