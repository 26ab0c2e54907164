/*
 * Tests when Home loads its data again: after failed requests, on a return to the foreground, and
 * when a new month begins. Faults and changes are made directly in the service behind
 * `connection`, so the app can learn of them only by asking again. The recorded calls also show
 * that nothing is requested without need.
 */
import { spins } from '@service/domains/spinner/book';
import { screen, waitFor } from '@testing-library/react-native';
import { fromScreens } from '@/core/fromScreens';
import { changeTabs } from '@/core/roots';
import { MAIN_TABS } from '@/core/roots/tabs';
import { queryClient } from '@/data/queryClient';
import { selectTab } from '@/navigation/navigator';
import { liveSocket } from '@/platform/liveSocket';
import { setDate } from '@/testing/clock';
import { mockAppState } from '@/testing/mockAppState';
import { leaveEmpty, openApp, settle, showRoot } from '@/testing/openApp';
import { startSignedIn } from '@/testing/startSignedIn';
import { homeSection } from '../section';
import { preloadHomeData, reloadHomeData } from '../shared';
import { getSpinnerTimeForUser } from './slice';

// An open socket or a fake clock would otherwise outlive its test.
afterEach(() => {
  liveSocket.close();
  jest.useRealTimers();
});

test.each(['refuse', 'drop'])(
  'data that couldn’t load at the start loads when Home is shown (fault: %s)',
  async (kind) => {
    const { connection, store, jwt } = await startSignedIn();
    // Calls the visibility handler of the Home screen directly, without rendering anything.
    const show = () => homeSection.screens.Home?.onScreenVisibility?.(store.dispatch, store.getState);
    // One flag for each path that gets a fault below, in the same order.
    const shown = () => {
      const { home, funds, game } = store.getState().screens;
      return [
        home.Home.spinner.nextSpin !== undefined,
        home.ContentCalendar.events.length > 0,
        funds.Home.funds.length > 0,
        game.PVPChallenges.activeChallenges.items !== undefined,
      ];
    };
    // This test signs in without opening the app, so it fills in this entry itself.
    fromScreens.reloadHomeData = reloadHomeData;
    const paths = ['spinner/user', 'calendar/*', 'iaps', 'ultimate-team/*'];
    for (const path of paths) await connection.dev('fault', { path, kind });
    store.dispatch(preloadHomeData({ jwt }));
    await waitFor(() => expect(store.getState().app.hasFailedRequests).toBe(true));
    // The faults may be lifted only after the first attempts have ended; a late one could
    // otherwise succeed and hide a missing retry.
    await waitFor(() => expect(store.getState().screens.game.PVPChallenges.loading).toBe(0));
    expect(shown()).toEqual([false, false, false, false]);

    await connection.dev('clear-faults');
    show();
    await waitFor(() => expect(shown()).toEqual([true, true, true, true]));
    // Requests still running would blur the next check, which expects a second showing to send
    // none.
    await waitFor(() => expect(store.getState().app.loading).toBe(0));

    // Everything has loaded now.
    connection.calls.length = 0;
    show();
    expect(connection.calls).toEqual([]);
  },
);

test('changes made on another phone show when the app returns to the foreground', async () => {
  const change = mockAppState();
  const { connection, store, user } = await openApp();
  store.dispatch(getSpinnerTimeForUser());
  const { props } = await screen.findByRole('button', { name: /^MY PACKS, \d+$/ });
  // The count stands at the end of the label: 'MY PACKS, 3' gives 3.
  const count = Number(props.accessibilityLabel.split(', ').at(-1));
  await screen.findByRole('button', { name: 'FREE SPIN!' });
  // No live event reports these changes.
  connection.world.items.addPack(1, user.id);
  connection.world.funds.of(user.id).usd = 12;
  // Uses up the free spin, so its button has to disappear.
  spins(connection.world).turn(user.id, 1);
  // The return to the foreground is the only thing that prompts the app to ask again.
  await change('background', 'active');
  await screen.findByRole('button', { name: `MY PACKS, ${count + 1}` });
  await screen.findByText('$12');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'FREE SPIN!' })).toBeNull());
});

test('a block that failed to load is retried when Home is shown again', async () => {
  const { connection, user } = await startSignedIn();
  await connection.dev('fault', { path: 'achievements/*' });
  await showRoot(() => changeTabs(user));
  const failed = () =>
    queryClient
      .getQueryCache()
      .getAll()
      .filter(({ state }) => state.status === 'error');
  // Waits until the failure is stored in the query cache, so that the fault is lifted after the
  // attempt and not during it.
  await waitFor(() => expect(failed()).not.toEqual([]));
  expect(screen.queryByText('First purchase')).toBeNull();
  await connection.dev('clear-faults');
  leaveEmpty('nuvra.collection.screens.newHome');
  // Home has to be left first, since it is shown again only when the user comes back from another
  // tab.
  for (const tab of ['LibraryTab', 'HomeTab']) await settle(() => selectTab(MAIN_TABS, tab));
  await screen.findByText('First purchase');
});

test('the events are refetched when the app returns to the foreground, and when a month begins', async () => {
  const change = mockAppState();
  // Ten minutes before the end of February, so that a small step of the clock reaches the next
  // month.
  setDate(new Date('2026-02-28T23:50:00Z'));
  const { connection } = await openApp();
  const months = () => connection.calls.filter((call) => call.startsWith('GET calendar'));
  await waitFor(() => expect(months()).toEqual(['GET calendar/2026/2?categoryId=1']));

  // Still February: the return to the foreground alone must cause the second request.
  jest.setSystemTime(Date.parse('2026-02-28T23:55:00Z'));
  await change('background', 'active');
  await waitFor(() => expect(months()).toHaveLength(2));
  jest.setSystemTime(Date.parse('2026-03-01T00:01:00Z'));
  // The app was already active, so here the new month is what causes the request.
  await change('active');
  await waitFor(() => expect(months().at(-1)).toBe('GET calendar/2026/3?categoryId=1'));
  // Rules out extra requests, such as another one for February.
  expect(months()).toHaveLength(3);
});
