/*
 * Runs the app against a simulated service and checks what becomes of PVP challenges that are
 * accepted, declined, withdrawn, watched or skipped. The tests press buttons as a user would, then
 * compare the shown screen, the store and the service's own records. Failures are produced with
 * faults, a replaced transport or an answer that is held back. Such a setup has to be in place
 * before the press whose request it should hit.
 */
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

/**
 * Opens the screen and waits for an ACCEPT button, so the incoming list has loaded before a test
 * reads it. `lists`, `toasts` and `orders` are functions because they must read the current state
 * at each call, for example inside `waitFor`.
 */
async function openChallenges(...options: Parameters<typeof startSignedIn>) {
  const app = await openApp(() => openPvpChallenges(), ...options);
  const { store, connection } = app;
  await screen.findAllByRole('button', { name: 'ACCEPT' });
  return {
    ...app,
    book: challengeBook(connection.world),
    lists: () => store.getState().screens.game.PVPChallenges,
    toasts: () => store.getState().notifications.map(({ subtitle }) => subtitle),
    // `^POST` matters here: requests that read a list with `status=accepted` contain “accept” too,
    // and must not be counted.
    orders: () => connection.calls.filter((call) => /^POST .*accept/.test(call)).length,
  };
}

/** Presses the button on the first of several cards. */
function pressFirst(name: string) {
  skipCooldown();
  return press(name, 0);
}

/**
 * Accepts the first challenge and bans two maps. Its sender has already banned Quarry, so that
 * button must be disabled, while Cable Car and Relay have to be free in the test data.
 */
async function lockIn() {
  await pressFirst('ACCEPT');
  expect(await screen.findByRole('button', { name: 'Quarry' })).toBeDisabled();
  for (const name of ['Cable Car', 'Relay', 'LOCK IN BANS']) await press(name);
}

test('accepting a challenge opens its match, and “back” returns to the list', async () => {
  const { book, connection, lists } = await openChallenges();
  // Read before accepting, because the challenge leaves this list afterwards.
  const [challenge] = lists().incomingChallenges.items ?? [];
  await lockIn();
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  // The match can change the user's place, so the weekly leaderboard entry is requested as well.
  expect(connection.calls.join()).toMatch(/leaderboards\/1\/pvp\/user\/\d+\?type=week/);
  // Swiping back on an iPhone would lead to the bans, which have already been used.
  expect(shownScreen().options.get().canGoBack).toBe(false);
  // The challenge read above was still open, so the id of its match has to come from the service's
  // record.
  const { gameId } = book.get(challenge?.id ?? 0);
  expect(shownScreen().props).toMatchObject({ breakdown: { id: gameId } });
  // Other screens show how many challenges there are, so the list must be refetched.
  await waitFor(() => expect(lists().incomingChallenges.items).not.toContainEqual(challenge));
  await goBack();
  expect(shownScreen().name).toBe(LIST);
});

test('a challenge can be accepted even if the service doesn’t say which maps its sender has banned', async () => {
  // With these fields left out, the app can't know that Quarry is taken. That rules out `lockIn`,
  // which expects its button to be disabled.
  const without = ['Challenge.user1BannedMapIds', 'Challenge.user2BannedMapIds'];
  await openChallenges({ lean: { without } });
  await pressFirst('ACCEPT');
  await screen.findByText(/Your opponent has already banned two maps/);
  for (const name of ['Cable Car', 'Relay', 'LOCK IN BANS']) await press(name);
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
});

test('a match whose response was lost is found at the next try, and not played again', async () => {
  const { book, connection, lists, toasts, orders } = await openChallenges();
  // Add more than a page of newer challenges that have been played.
  const { maker, other } = book.get(lists().incomingChallenges.items?.[0]?.id ?? 0);
  // A page holds 20 challenges, so these 20 newer ones fill the first page, and a search that
  // stopped there would miss the match. They have the same two users as the challenge itself.
  for (let count = 0; other && count < 20; count += 1) book.play(book.add(maker, other, ''), other);
  // The match is played, but its response is lost, and so is the request that checks for it.
  await connection.dev('fault', { path: ACCEPT, kind: 'lose', times: 1 });
  // This path is that of the list, in which the app looks for the match when the accept request
  // gets no answer.
  await connection.dev('fault', { path: 'ultimate-team/pvp/challenges', kind: 'drop', times: 1 });
  await lockIn();
  await waitFor(() => expect(toasts().join()).toContain('It may still go through'));
  // The user stays on the bans, where the same button starts the next try.
  expect(shownScreen().name).toBe(BANS);
  skipCooldown();
  await press('LOCK IN BANS');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  // Two presses, but one accept request: the second press found the match in the list instead of
  // ordering it again.
  expect(orders()).toBe(1);
});

test('a match that was played before the service went down is found at the next try', async () => {
  const { toasts } = await openChallenges();
  // Kept for two uses: the replacement below passes requests on to them, and they are put back
  // before the second try.
  const { fetch, openSocket } = transport;
  const down = () => Response.json({ success: false, data: null, error: 'Closed.' }, { status: 503 });
  // The request goes out first and only its answer is swapped. The service has therefore played
  // the match, although the app sees a 503.
  setTransport(async (input, init) => {
    const response = await fetch(input, init);
    // The list of accepted challenges fails too, so the app can't find the match yet.
    return /accept\?|status=accepted/.test(String(input)) ? down() : response;
  }, openSocket);
  await lockIn();
  await waitFor(() => expect(toasts()).toEqual(['Closed.']));
  setTransport(fetch, openSocket);
  // Gives pending work the time to finish, so that a match opening late would be noticed by the
  // next check.
  await settle(() => undefined);
  expect(shownScreen().name).toBe(BANS);
  skipCooldown();
  await press('LOCK IN BANS');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
});

test.each([
  ['INCOMING', 'DECLINE', 'You have declined this PVP challenge.'],
  ['OUTGOING', 'WITHDRAW', 'Your PVP challenge has been withdrawn.'],
])('on the %s tab, %s removes a challenge', async (tab, button, toast) => {
  const { book, toasts } = await openChallenges();
  // Only the start of the title is matched, because the tab bar can show a count with it.
  await turnTo(new RegExp(`^${tab}`));
  // Counted before the press, so the test doesn't depend on how many challenges the test data has.
  const before = (await screen.findAllByRole('button', { name: button })).length;
  const open = book.all().length;
  await pressFirst(button);
  await waitFor(() => expect(screen.queryAllByRole('button', { name: button })).toHaveLength(before - 1));
  expect(toasts()).toEqual([toast]);
  expect(book.all()).toHaveLength(open - 1);
});

test('accepting a challenge that has been withdrawn in the meantime returns to the list', async () => {
  const { book, lists, toasts } = await openChallenges();
  const [challenge] = lists().incomingChallenges.items ?? [];
  await pressFirst('ACCEPT');
  // Happens after the bans have opened and before they are locked in, in the name of the sender,
  // `user1`. The app still believes that the challenge is open.
  book.remove(challenge?.id ?? 0, challenge?.user1.id ?? 0);
  for (const name of ['Cable Car', 'Relay', 'LOCK IN BANS']) await press(name);
  await waitFor(() => expect(shownScreen().name).toBe(LIST));
  expect(toasts()).toEqual(['This challenge no longer exists.']);
  await waitFor(() => expect(lists().incomingChallenges.items).not.toContainEqual(challenge));
});

test('withdrawing a challenge too late says that it has already been accepted', async () => {
  const { book, toasts, user } = await openChallenges();
  // Looks for a challenge that the user has sent to a particular opponent and that hasn't been
  // played.
  const challenge = book
    .all()
    .find(({ maker, other, gameId }) => maker.user.id === user.id && other && !gameId);
  await turnTo(/^OUTGOING/);
  await screen.findAllByRole('button', { name: 'WITHDRAW' });
  // The list must be on the screen before this line, or the challenge would no longer have a
  // WITHDRAW button. It also has to be the first card, since that is the one pressed next.
  if (challenge?.other) book.accept(challenge, { ...challenge.other, bannedMapIds: [] });
  await pressFirst('WITHDRAW');
  await waitFor(() => expect(toasts()).toEqual(['It’s already been accepted.']));
});

test('after a refusal, a toast gives the service’s reason and the list is refetched', async () => {
  const { book, lists, toasts, user } = await openChallenges();
  const [challenge] = lists().incomingChallenges.items ?? [];
  // Declines the challenge at the service without telling the app, so the press that follows is
  // refused.
  book.decline(challenge?.id ?? 0, user.id);
  await pressFirst('DECLINE');
  await waitFor(() => expect(toasts()).toEqual(['This challenge no longer exists.']));
  // The test data has two incoming challenges, so one is left.
  await waitFor(() => expect(lists().incomingChallenges.items).toHaveLength(1));
  // A failed request has to clear this too, or the buttons of the other challenges would stay
  // disabled.
  expect(lists().actingOn).toBeUndefined();
});

test('a match that fails to load can still be watched later', async () => {
  const { connection, lists, toasts } = await openChallenges();
  const waiting = lists().activeChallenges.items?.length;
  await connection.dev('fault', { path: 'ultimate-team/pvp/games/*', error: 'Not now.', times: 1 });
  // Opening the screen has already requested these lists. Without an empty log, the check for a
  // refetch would pass at once.
  connection.calls.length = 0;
  await pressFirst('WATCH');
  await waitFor(() => expect(toasts()).toEqual(['Not now.']));
  // The lists are refetched, because the user may have watched the match on another phone.
  await waitFor(() => expect(connection.calls.join()).toContain('sent=true&status=accepted'));
  // The match never opened, so it must not count as seen and stays among the active ones.
  expect(lists().activeChallenges.items).toHaveLength(waiting ?? 0);
  await pressFirst('WATCH');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
});

test.each([
  ['WATCH', MATCHUP],
  ['SKIP', RESULT],
])('%s moves a match from the active challenges to the closed ones', async (button, screenName) => {
  const { connection, lists } = await openChallenges();
  const [challenge] = lists().activeChallenges.items ?? [];
  await pressFirst(button);
  await waitFor(() => expect(shownScreen().name).toBe(screenName));
  expect(shownScreen().props).toMatchObject({ breakdown: { id: challenge?.gameId } });
  // Being seen is what separates the two lists, so both have to be refetched before the match
  // changes places.
  await waitFor(() => expect(lists().challengeHistory.items?.map(({ id }) => id)).toContain(challenge?.id));
  expect(lists().activeChallenges.items?.map(({ id }) => id)).not.toContain(challenge?.id);
  expect(connection.calls.join()).toMatch(/pvp\/user\/\d+\?type=week/);
});

test('a match opens even if the response to marking it as seen is lost', async () => {
  const { connection, lists } = await openChallenges();
  // The service does mark the match as seen and only its answer is lost, so the match must still
  // open and leave the active list.
  await connection.dev('fault', { path: 'ultimate-team/pvp/challenges/*', kind: 'lose', times: 1 });
  await pressFirst('WATCH');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  await waitFor(() => expect(lists().activeChallenges.items).toHaveLength(1));
});

test.each([
  ['has closed the screen', 'Close'],
  ['has opened the search for an opponent', 'SEND CHALLENGE'],
])('a match that loads after the user %s isn’t marked as seen', async (_, button) => {
  const { book, lists } = await openChallenges();
  const [challenge] = lists().activeChallenges.items ?? [];
  // Keeps back the answer with the match until `respond` is called, which gives the user time to
  // leave the list.
  const respond = holdNextAnswer('ultimate-team/pvp/games/');
  await pressFirst('WATCH');
  await press(button);
  await settle(respond);
  await waitFor(() => expect(lists().actingOn).toBeUndefined());
  // Marking the match as seen would take a further request, so this waits a moment before checking
  // that none has changed the record.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(book.get(challenge?.id ?? 0).isSeen).toBe(false);
});

test('an old match that loads after the user has opened the search for an opponent doesn’t open below it', async () => {
  const { lists } = await openChallenges();
  await turnTo(/^CLOSED/);
  const respond = holdNextAnswer('ultimate-team/pvp/games/');
  await pressFirst('REPLAY BATTLE');
  await press('SEND CHALLENGE');
  await settle(respond);
  await waitFor(() => expect(lists().actingOn).toBeUndefined());
  // Closes the search for an opponent. A match that had opened below it would now be the shown
  // screen.
  await goBack();
  expect(shownScreen().name).toBe(LIST);
});

test('a reload adds new challenges to a list and keeps all pages that were loaded', async () => {
  const { book, lists, store } = await openChallenges();
  const { maker, other } = book.get(lists().incomingChallenges.items?.[0]?.id ?? 0);
  const count = () => lists().incomingChallenges.items?.length;
  // Two challenges are there already, so 22 exist after this loop: 20 on the first page and 2 on
  // the second.
  for (let more = 0; more < 20; more += 1) book.add(maker, other, '');
  await settle(() => store.dispatch(incomingChallenges.load()));
  await waitFor(() => expect(count()).toBe(20));
  await settle(() => store.dispatch(incomingChallenges.loadMore()));
  await waitFor(() => expect(count()).toBe(22));
  book.add(maker, other, '');
  // One more makes 23. A reload that fetched just the first page would leave 20.
  await settle(() => store.dispatch(reloadOpenChallenges()));
  await waitFor(() => expect(count()).toBe(23));
});

test('a match that was loaded twice, because a new one pushed it onto the next page, is shown once', async () => {
  const { lists, store } = await openChallenges();
  const active = lists().activeChallenges;
  const { SET_ACTIVE_CHALLENGES } = pvpChallengesSlice.actions;
  const count = () => screen.getAllByRole('button', { name: 'WATCH' }).length;
  const before = count();
  // Puts every match into the store twice. The reducer keeps the list as it is, so it's up to the
  // strip to show each id once.
  const items = [...(active.items ?? []), ...(active.items ?? [])];
  await settle(() => store.dispatch(SET_ACTIVE_CHALLENGES({ ...active, items })));
  expect(count()).toBe(before);
});

test('lists that fail to load say so, and load at the next try', async () => {
  // Opens nothing yet, because the fault must be set before the lists load for the first time.
  const { connection } = await openApp(() => {});
  // Without `times`, the fault lasts until it's cleared. All lists share this path, so none of
  // them loads.
  await connection.dev('fault', { path: 'ultimate-team/pvp/challenges', kind: 'refuse', error: 'Later.' });
  await settle(() => openPvpChallenges());
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults', {});
  await press('TRY AGAIN');
  await screen.findAllByRole('button', { name: 'ACCEPT' });
});

test('after the user has watched an old match again, all loaded pages of closed challenges are still there', async () => {
  const { lists, store } = await openChallenges();
  const count = () => lists().challengeHistory.items?.length;
  await turnTo(/^CLOSED/);
  await screen.findAllByRole('button', { name: 'VIEW SUMMARY' });
  await settle(() => store.dispatch(challengeHistory.loadMore()));
  // More than 20 items means that the second page has arrived.
  await waitFor(() => expect(count()).toBeGreaterThan(20));
  const before = count();
  await pressFirst('VIEW SUMMARY');
  await waitFor(() => expect(shownScreen().name).toBe(RESULT));
  await goBack();
  expect(shownScreen().name).toBe(LIST);
  // Leaves time for a reload that would cut the history back to its first page. Without the wait,
  // the count could be compared too early.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(count()).toBe(before);
});
