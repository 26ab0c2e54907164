import { act, screen, waitFor } from '@testing-library/react-native';
import { Linking, Platform } from 'react-native';
import { changeTabs } from '@/core/roots';
import { queryClient } from '@/data/queryClient';
import type { PackTemplate } from '@/data/records';
import { storage } from '@/platform/storage';
import { fetchFollowing } from '@/screens/Nav/shared';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import { watchFront } from '@/testing/watchFront';
import { EventAction } from './events/EventAction';
import { homeSlice } from './slice';

const HOUR = 3_600_000;

afterEach(() => jest.restoreAllMocks());

// First, because an app is opened by a link only once.
test('the link that opened the app is followed once, also when the tabs are built anew', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('nuvra://csgo/2020/spinner');
  const { user } = await openApp();
  await screen.findByText('Prize Wheel');
  await settle(() => changeTabs(user));
  await screen.findByText('Content Calendar');
  expect(screen.queryByText('Prize Wheel')).toBeNull();
});

test('does not wait for ever for a block that is late, but says that more is to come', async () => {
  const { user } = await openApp();
  await screen.findByText('First purchase');
  const answer = holdNextAnswer('achievements/');
  queryClient.clear();
  await settle(() => changeTabs(user));
  await waitFor(() => expect(screen.getByText('MY LEADERBOARDS')).toBeVisible());
  expect(screen.queryByText('First purchase')).toBeNull();
  expect(screen.getByRole('progressbar')).toBeVisible();
  await settle(answer);
  await screen.findByText('First purchase');
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('only a return to the front renews the session', async () => {
  const change = watchFront();
  const { connection } = await openApp();
  const renewals = () => connection.calls.filter((call) => call.startsWith('POST auth/refresh-jwt')).length;
  await waitFor(() => expect(renewals()).toBeGreaterThan(0));
  const before = renewals();
  await change('inactive', 'active', 'background', 'inactive', 'active', 'active');
  expect(renewals()).toBe(before + 2);
});

test('Android asks about push messages until there is an answer', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { user } = await openApp();
  await screen.findByText('Notification Permission');
  await press('No');
  await waitFor(async () => expect(await storage.getItem('check:NotificationPopUp')).toBe('true'));
  await settle(() => changeTabs(user));
  await screen.findByText('Content Calendar');
  expect(screen.queryByText('Notification Permission')).toBeNull();
});

test('an event goes when its time is up', async () => {
  const outOfSight = { includeHiddenElements: true };
  const change = watchFront();
  await openApp();
  await screen.findByText('Last Call', outOfSight);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + HOUR);
  await change('background', 'active');
  await waitFor(() => expect(screen.queryByText('Last Call', outOfSight)).toBeNull());
  // A ring of few events shows them more than once.
  screen.getAllByText('Weekend Pack', outOfSight);
});

test('a pack on sale is offered for what it costs now', async () => {
  const { connection, store } = await startSignedIn();
  const [template] = connection.world.catalogue.packTemplates;
  if (!template) throw new Error('No pack');
  const pack = { ...template, costType: 'usd', cost: 20, saleCost: 15, sale: true, inventoryCount: 1 };
  renderScreen(<EventAction type="pack" pack={pack as PackTemplate} />, store);
  expect(screen.getByText('$15.00')).toBeTruthy();
});

test('followers are counted once they have been read', async () => {
  const { store } = await openApp();
  await screen.findByText('MY LEADERBOARDS');
  expect(screen.queryByText('Followers')).toBeNull();
  for (const list of ['following', 'followers'] as const) store.dispatch(fetchFollowing(list));
  await screen.findByText('Followers');
});

test('the counter that the splash screen waits for never falls below zero', async () => {
  const { store } = await openApp(() => undefined);
  const loading = () => store.getState().screens.home.Home.loading;
  const add = (payload: number) =>
    act(() => void store.dispatch({ type: `${homeSlice.name}/CHANGE_LOADING`, payload }));
  add(-1);
  add(1);
  expect(loading()).toBe(1);
  add(-1);
  expect(loading()).toBe(0);
});
