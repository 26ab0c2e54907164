/*
 * Tests the Home tab mostly through the whole app: its opening link, loaders, permissions, events,
 * and the buttons that lead to other screens. `openApp` starts the app, and the `connection` it
 * returns records the requests and gives access to the data behind the answers. Tests then press
 * buttons, replace the events in the store or move the clock, and check the text, the shown screen
 * or the recorded calls. The first test depends on its place, since the app remembers that it has
 * followed its link.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking, Platform } from 'react-native';
import { changeTabs } from '@/core/roots';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import type { PackTemplate } from '@/data/records';
import { leave } from '@/navigation/navigator';
import { impact } from '@/platform/haptics';
import { storage } from '@/platform/storage';
import { HOUR, MINUTE } from '@/platform/time';
import { HOME_ROOT } from '@/routes/home';
import { ACHIEVEMENTS_TABS } from '@/screens/Achievements/shared';
import { fetchFollowing } from '@/screens/Nav/shared';
import { setDate } from '@/testing/clock';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { mockAppState } from '@/testing/mockAppState';
import { leaveEmpty, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import { contentCalendarSlice } from '../ContentCalendar/slice';
import { EventAction } from './events/EventAction';
import { openEvent } from './events/openEvent';
import { homeSlice } from './slice';

jest.mock('@/platform/haptics', () => ({ impact: jest.fn() }));

// Without this, a replaced `Date.now` or a fake clock would carry over into the next test.
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * Puts events straight into the store with the slice's own action type, so no request is involved.
 */
const showEvents = (store: AppStore, events: object[]) =>
  store.dispatch({
    type: `${contentCalendarSlice.name}/SET_CALENDAR_DATA`,
    payload: { events, themes: {} },
  });

// Keep this test first: the app follows the link that opened it only once.
test('the link that opened the app is followed only once, even if the tabs are rebuilt', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('nuvra://csgo/2020/spinner');
  const { user } = await openApp();
  await screen.findByText('Prize Wheel');
  // `getInitialURL` would still give the same link here, so following it a second time would bring
  // the Prize Wheel back.
  await settle(() => changeTabs(user));
  await screen.findByText('Content Calendar');
  expect(screen.queryByText('Prize Wheel')).toBeNull();
});

test('Home doesn’t wait for a slow block, but shows a loader until it arrives', async () => {
  const { user } = await openApp();
  await screen.findByText('First purchase');
  // The order matters: the answer is held first, then the cache is emptied, and the rebuilt tabs
  // then ask for the achievements again and have to wait.
  const release = holdNextAnswer('achievements/');
  queryClient.clear();
  await settle(() => changeTabs(user));
  // The rest of Home is visible while the answer is still held back.
  await waitFor(() => expect(screen.getByText('MY LEADERBOARDS')).toBeVisible());
  expect(screen.queryByText('First purchase')).toBeNull();
  expect(screen.getByRole('progressbar')).toBeVisible();
  await settle(release);
  await screen.findByText('First purchase');
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('only a return to the foreground renews the session', async () => {
  const change = mockAppState();
  const { connection } = await openApp();
  const renewals = () => connection.calls.filter((call) => call.startsWith('POST auth/refresh-jwt')).length;
  // The start of the app renews the session too, so the count is taken after that.
  await waitFor(() => expect(renewals()).toBeGreaterThan(0));
  const before = renewals();
  // 'active' follows another state twice here, which gives the two renewals. The last 'active'
  // follows an 'active' and adds none.
  await change('inactive', 'active', 'background', 'inactive', 'active', 'active');
  expect(renewals()).toBe(before + 2);
});

test.each([
  ['No', 'false'],
  ['Yes', 'true'],
])('Android asks about push messages until the user has answered "%s"', async (label, isWanted) => {
  // Tests run as an iPhone unless told otherwise, and `restoreAllMocks` puts the platform back
  // afterward.
  jest.replaceProperty(Platform, 'OS', 'android');
  const { user } = await openApp();
  await screen.findByText('Notification Permission');
  await press(label);
  await waitFor(async () => expect(await storage.getItem('notificationPermission')).toBe(isWanted));
  expect(screen.queryByText('Notification Permission')).toBeNull();
  // Rebuilding the tabs gives the question a second chance to appear; the stored answer must
  // prevent that, whether it was yes or no.
  await settle(() => changeTabs(user));
  await screen.findByText('Content Calendar');
  expect(screen.queryByText('Notification Permission')).toBeNull();
});

test('on iPhones, the system asks about push messages, and selecting a tab vibrates', async () => {
  const system = jest.requireMock('expo-notifications/build/NotificationPermissions');
  // With the permission not granted yet, the app has a reason to ask.
  jest.spyOn(system, 'getPermissionsAsync').mockResolvedValue({ granted: false });
  const ask = jest.spyOn(system, 'requestPermissionsAsync');
  await openApp();
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  expect(screen.queryByText('Notification Permission')).toBeNull();

  leaveEmpty('nuvra.collection.screens.newHome');
  // Showing the first tab at the start must not vibrate, only the press that follows.
  expect(impact).not.toHaveBeenCalled();
  await settle(() => fireEvent.press(screen.getByTestId('COLLECTION_TAB_BAR_BUTTON')));
  expect(impact).toHaveBeenCalledTimes(1);
});

test('the events are refetched when one begins', async () => {
  const change = mockAppState();
  const { connection, store } = await openApp();
  await screen.findByText('Content Calendar');
  const { events } = store.getState().screens.home.ContentCalendar;
  // The events begin in 20 seconds. The clock later jumps by 30, so they have begun, yet less than
  // a minute has passed since they were fetched.
  const start = new Date(Date.now() + MINUTE / 3).toISOString();
  await settle(() =>
    showEvents(
      store,
      events.map((event) => ({ ...event, start })),
    ),
  );
  // Empties the recorded calls in place, so that the calendar request from the start can't satisfy
  // the check below.
  connection.calls.length = 0;
  // Events that were fetched less than a minute ago are only refetched if one has begun.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MINUTE / 2);
  await change('background', 'active');
  expect(connection.calls).toContainEqual(expect.stringMatching(/^GET calendar/));
});

test.each([
  ['spinner', false, 'nuvra.screens.Home.SpinnerModal'],
  ['crafting', false, 'nuvra.crafting.screens.Home'],
  ['iap', false, 'nuvra.funds.screens.home'],
  ['iap', true, 'nuvra.packs.screens.viewPack'],
  ['pack', true, 'nuvra.packs.screens.viewPack'],
  ['pack', false, 'nuvra.packs.screens.home'],
] as const)('an event of the type "%s" (with a pack: %s) opens %s', async (type, hasPack, name) => {
  // The expected screen is the one left empty, since only its name matters here.
  const { connection } = await openApp(() => leaveEmpty(name));
  // Taking the first item of an empty list gives undefined, which stands for an event without a
  // pack.
  const [pack] = hasPack ? connection.world.catalogue.packTemplates : [];
  await settle(() => openEvent({ type }, pack as PackTemplate | undefined, HOME_ROOT));
  expect(shownScreen().name).toBe(name);
});

test('an event disappears when its time is up', async () => {
  // Slides of the carousel can be hidden from accessibility, and the queries would skip them by
  // default.
  const outOfSight = { includeHiddenElements: true };
  const change = mockAppState();
  // At the start of a month, the event would belong to the month before.
  setDate(new Date('2026-05-15T12:00:00Z'));
  await openApp();
  await screen.findByText('Autumn Finals', outOfSight);
  // The selection keeps an event until an hour after its end. This jump carries 'Autumn Finals'
  // past that point, while 'Weekend Pack' stays.
  jest.setSystemTime(Date.now() + HOUR);
  await change('background', 'active');
  await waitFor(() => expect(screen.queryByText('Autumn Finals', outOfSight)).toBeNull());
  // With so few events, the carousel repeats them.
  screen.getAllByText('Weekend Pack', outOfSight);
});

/** Opens Home and waits until it has faded in: before that, nothing can be pressed. */
async function openHome() {
  const started = await openApp();
  await waitFor(() => expect(screen.getByText('MY LEADERBOARDS')).toBeVisible());
  return started;
}

test('if only rewards are left this month, Home offers the best of their packs', async () => {
  const { connection, store } = await openHome();
  const best = connection.world.catalogue.packTemplates.find(({ name }) => name.includes('Diamond Pack'));
  // Both rewards began an hour ago and last another hour, so they are live whenever the test runs.
  const [start, end] = [-HOUR, HOUR].map((time) => new Date(Date.now() + time).toISOString());
  // Only the first ID of an event counts. This reward therefore asks for pack 1, and the second
  // one is needed to load the best pack.
  const properties = { pack_template_ids: [1, best?.id] };
  const reward = { id: 1, type: 'reward', title: 'Hunt', visible: true, start, end, properties };
  const other = { ...reward, id: 2, properties: { pack_template_ids: [best?.id] } };
  await settle(() => showEvents(store, [reward, other]));
  // The button's label goes on after these words, so the pattern fixes just its beginning.
  await press(/^BEST PACK/);
  expect(shownScreen()).toMatchObject({
    name: 'nuvra.packs.screens.viewPack',
    props: { packTemplateId: best?.id },
  });
});

test('Home opens the user’s profile and leaderboards, the challenges, the quests and the library', async () => {
  const { connection, store, user } = await openHome();
  // Home prefetches the circuits.
  expect(connection.calls).toContainEqual(expect.stringMatching(/^GET ultimate-team\/circuits/));
  const ways = [
    ['My Profile', 'nuvra.profile.screens.UserProfile', { userId: user.id }],
    ['MY LEADERBOARDS', 'nuvra.profile.screens.Home', {}],
    ['Challenge PVP', 'nuvra.game.screens.PVPChallenges', { initialTab: 0 }],
    ['Quests', 'nuvra.screens.achievements.Home', {}],
    ['LIBRARY', 'nuvra.collection.screens.newHome', {}],
  ] as const;
  // Leaves the target screens empty, as the test checks only their names and props.
  leaveEmpty(...ways.map(([, name]) => name));
  for (const [label, name, props] of ways) {
    await press(label);
    expect(shownScreen()).toMatchObject({ name, props });
    // Closes the screen again so that the next button on Home can be pressed. The library comes
    // last and stays open.
    if (name !== 'nuvra.collection.screens.newHome') await settle(() => leave(shownScreen().key));
  }
  // The chosen tab is kept in the store and isn't among the props, so it needs its own check.
  expect(store.getState().screens.achievements.Home.activeTab).toBe(ACHIEVEMENTS_TABS.achievements);
});

test('a pack on sale is offered at its sale price', async () => {
  const { connection, store } = await startSignedIn();
  const [template] = connection.world.catalogue.packTemplates;
  // Stops with a clear message if the catalogue is empty, and tells TypeScript that the template
  // exists.
  if (!template) throw new Error('No pack');
  // The two prices differ, so '$15.00' proves that `saleCost` was used and not `cost`.
  const pack = { ...template, costType: 'usd', cost: 20, saleCost: 15, sale: true, inventoryCount: 1 };
  renderScreen(<EventAction type="pack" pack={pack as PackTemplate} />, store);
  expect(screen.getByText('$15.00')).toBeTruthy();
});

test('the number of followers shows once it has loaded', async () => {
  const { store } = await openApp();
  await screen.findByText('MY LEADERBOARDS');
  expect(screen.queryByText('Followers')).toBeNull();
  // Nothing has shown the label up to here; it appears after both lists are requested.
  for (const list of ['following', 'followers'] as const) store.dispatch(fetchFollowing(list));
  await screen.findByText('Followers');
});

test('the loading counter that the splash screen waits for never falls below zero', async () => {
  const { store } = await openApp(() => undefined);
  const loading = () => store.getState().screens.home.Home.loading;
  // `act` lets React finish the updates that follow from the dispatch.
  const add = (payload: number) =>
    act(() => void store.dispatch({ type: `${homeSlice.name}/CHANGE_LOADING`, payload }));
  // At 0, this step must change nothing, so the next one gives 1. A counter that went to -1 would
  // only get back to 0.
  add(-1);
  add(1);
  expect(loading()).toBe(1);
  add(-1);
  expect(loading()).toBe(0);
});
