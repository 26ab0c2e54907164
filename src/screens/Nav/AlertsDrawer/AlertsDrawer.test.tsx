import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';
import { setTransport } from '@/platform/http';
import { showAlerts } from '@/routes/nav';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import AlertsDrawer from './index';
import { alertsList, updateSeenAlerts } from './slice';

let connection: Connection;
let store: AppStore;
const list = () => alertsList.read(store.getState());
const idsOfUser = () => connection.world.alerts.of(store.getState().auth.user?.id ?? 0).map(({ id }) => id);
const requests = () => connection.calls.filter((call) => call.startsWith('GET alerts'));

beforeEach(async () => {
  ({ connection, store } = await startSignedIn());
});

async function loadMore() {
  const { pages } = list();
  store.dispatch(alertsList.loadMore());
  await waitFor(() => expect(list().pages).toBe(pages + 1));
}

async function expectAll() {
  while (list().hasMore) await loadMore();
  const { items = [] } = list();
  expect(items.map(({ id }) => Number(id)).sort()).toEqual(idsOfUser().sort());
}

test('marking alerts as seen refetches them without changing how many are listed', async () => {
  await loadMore();
  await loadMore();
  const sizes: (number | undefined)[] = [];
  store.subscribe(() => sizes.push(list().items?.length));
  store.dispatch(updateSeenAlerts());
  await waitFor(() => expect(store.getState().screens.nav.AlertsDrawer.unseen).toBe(0));
  await waitFor(() => expect(list().asked).toBeUndefined());
  expect(new Set(sizes)).toEqual(new Set([list().items?.length]));
  expect(list().pages).toBe(2);
  await expectAll();
});

test('a response without data counts as failed', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  setTransport(async () => Response.json({ success: true, data: null }));
  store.dispatch(alertsList.load());
  await waitFor(() => expect(list()).toMatchObject({ asked: undefined, failed: 'list' }));
  report.mockRestore();
});

test('a page that failed is loaded again, whether it was refused or lost', async () => {
  await loadMore();
  for (const kind of ['refuse', 'drop']) {
    await connection.dev('fault', { path: 'alerts', kind, times: 1 });
    store.dispatch(alertsList.loadMore());
    await waitFor(() => expect(list().failed).toBe('more'));
    expect(list().pages).toBe(1);
  }
  await expectAll();
  expect(list().failed).toBeUndefined();
});

test('only the response to the last request counts, and a page is requested only once', async () => {
  await loadMore();
  const release = holdNextAnswer('alerts?');
  store.dispatch(alertsList.loadMore());
  store.dispatch(alertsList.load());
  store.dispatch(alertsList.loadMore());
  await waitFor(() => expect(list().asked).toBeUndefined());
  const { items } = list();
  release();
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(requests()).toEqual([1, 2, 1].map((page) => `GET alerts?categoryId=1&page=${page}`));
  expect(list()).toMatchObject({ items, pages: 1 });
});

test('a page without a list counts as empty', async () => {
  ({ connection, store } = await startSignedIn({ lean: { without: ['GET alerts.alerts'] } }));
  renderScreen(<AlertsDrawer />, store);
  expect(await screen.findByText('Nothing to see here!')).toBeTruthy();
});

test('alerts of unknown types are left out, and the list is empty if there are no others', async () => {
  const { alerts } = connection.world;
  const userId = store.getState().auth.user?.id ?? 0;
  const hidden = Array.from({ length: 40 }, () => alerts.add(userId, 'eth-card-trade-enabled', {}));
  const { unmount } = renderScreen(<AlertsDrawer />, store);
  expect((await screen.findAllByText('PACK OPENED')).length).toBeGreaterThan(0);
  unmount();

  jest.spyOn(alerts, 'of').mockReturnValue(hidden);
  renderScreen(<AlertsDrawer />, store);
  expect(await screen.findByText('Nothing to see here!')).toBeTruthy();
});

test('if the first page fails to load, the user can try again', async () => {
  await connection.dev('fault', { path: 'alerts', times: 1 });
  renderScreen(<AlertsDrawer />, store);
  expect(await screen.findByText('We couldn’t load this.')).toBeTruthy();
  expect(screen.queryByText('Nothing to see here!')).toBeNull();

  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect((await screen.findAllByText('PACK OPENED')).length).toBeGreaterThan(0);

  // If a later refetch fails, the loaded alerts stay visible.
  await connection.dev('fault', { path: 'alerts', times: 1 });
  await act(async () => store.dispatch(alertsList.load()));
  expect((await screen.findAllByText('We couldn’t load this.')).length).toBeGreaterThan(0);
  expect(screen.getAllByText('PACK OPENED').length).toBeGreaterThan(0);
  await act(async () => undefined);
});

test('opening the alerts again marks them as seen', async () => {
  ({ connection, store } = await openApp(showAlerts));
  const unseen = () => store.getState().screens.nav.AlertsDrawer.unseen;
  await screen.findAllByText('PACK OPENED');
  const before = unseen();
  expect(before).toBeGreaterThan(0);
  await press('Close');
  await settle(showAlerts);
  await waitFor(() => expect(unseen()).toBeLessThan(before));
});
