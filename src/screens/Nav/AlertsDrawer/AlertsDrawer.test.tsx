import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';
import { renderScreen } from '@/testing/renderScreen';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import AlertsDrawer from './index';
import { fetchAlerts, fetchNextAlerts, updateSeenAlerts } from './slice';

let connection: Connection;
let store: AppStore;
const alerts = () => store.getState().screens.nav.AlertsDrawer;
const loadedIds = () => alerts().alertPages.flatMap((page) => page.map(({ id }) => id));
const idsOfUser = () => connection.world.alerts.of(store.getState().auth.user?.id ?? 0).map(({ id }) => id);

beforeEach(async () => {
  ({ connection, store } = await startSignedIn());
});

async function loadPages(count: number) {
  store.dispatch(fetchAlerts());
  for (let page = 1; page <= count; page++) {
    await waitFor(() => expect(alerts().alertPages).toHaveLength(page));
    if (page < count) store.dispatch(fetchNextAlerts());
  }
}

async function loadTheRest() {
  while (!alerts().endReached) {
    const { length } = alerts().alertPages;
    store.dispatch(fetchNextAlerts());
    await waitFor(() => expect(alerts().alertPages.length).toBeGreaterThan(length));
  }
}

test('marking alerts as seen starts the list again without leaving any out', async () => {
  await loadPages(2);
  store.dispatch(updateSeenAlerts());
  await waitFor(() => expect(alerts().alertPages).toHaveLength(1));
  expect(alerts().unseen).toBe(0);
  await loadTheRest();
  expect(loadedIds()).toEqual(idsOfUser());
});

test('a page that failed comes again, be it refused or lost on the way', async () => {
  await loadPages(1);
  for (const kind of ['refuse', 'drop']) {
    await connection.dev('fault', { path: 'alerts', kind, times: 1 });
    store.dispatch(fetchNextAlerts());
    await waitFor(() => expect(alerts().failedPage).toBe(2));
    store.dispatch(fetchNextAlerts());
    await waitFor(() => expect(alerts().failedPage).toBeUndefined());
    store.dispatch(fetchAlerts());
    await waitFor(() => expect(alerts().alertPages).toHaveLength(1));
  }
  await loadTheRest();
  expect(loadedIds()).toEqual(idsOfUser());
});

test('a first page that fails says so and can be tried again', async () => {
  await connection.dev('fault', { path: 'alerts', times: 1 });
  renderScreen(<AlertsDrawer />, store);
  expect(await screen.findByText('This could not be loaded.')).toBeTruthy();
  expect(screen.queryByText('Nothing to see here!')).toBeNull();

  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect((await screen.findAllByText('GIFT RECEIVED')).length).toBeGreaterThan(0);

  // Later on, the alerts that are known stay beside the message.
  await connection.dev('fault', { path: 'alerts', times: 1 });
  act(() => store.dispatch(fetchAlerts()));
  expect(await screen.findByText('This could not be loaded.')).toBeTruthy();
  expect(screen.getAllByText('GIFT RECEIVED').length).toBeGreaterThan(0);
  await act(async () => undefined);
});
