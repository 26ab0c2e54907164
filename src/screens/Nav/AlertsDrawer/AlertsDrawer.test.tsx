import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { login } from '@/core/session/slice';
import { storage } from '@/platform/storage';
import { sections } from '@/screens/sections';
import { renderScreen } from '@/testing/renderScreen';
import { startService } from '@/testing/startService';
import AlertsDrawer from './index';
import { fetchAlerts, fetchNextAlerts, updateSeenAlerts } from './slice';

let online: ReturnType<typeof startService>;
let store: ReturnType<typeof buildScreenRegistry>;
const alerts = () => store.getState().screens.nav.AlertsDrawer;
const loadedIds = () => alerts().alertPages.flatMap((page) => page.map(({ id }) => id));
const idsOfUser = () => online.world.alerts.of(store.getState().auth.user?.id ?? 0).map(({ id }) => id);

beforeEach(async () => {
  await storage.clear();
  online = startService();
  store = buildScreenRegistry(sections);
  const session = await online.signIn();
  store.dispatch(login({ ...session, tokenExpires: new Date(Date.now() + 3_600_000).toUTCString() }));
  await waitFor(() => expect(store.getState().auth.jwt).toBeTruthy());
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
    await online.dev('fault', { path: 'alerts', kind, times: 1 });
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
  await online.dev('fault', { path: 'alerts', times: 1 });
  renderScreen(<AlertsDrawer />, store);
  expect(await screen.findByText('This could not be loaded.')).toBeTruthy();
  expect(screen.queryByText('Nothing to see here!')).toBeNull();

  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect((await screen.findAllByText('GIFT RECEIVED')).length).toBeGreaterThan(0);

  // Later on, the alerts that are known stay beside the message.
  await online.dev('fault', { path: 'alerts', times: 1 });
  act(() => store.dispatch(fetchAlerts()));
  expect(await screen.findByText('This could not be loaded.')).toBeTruthy();
  expect(screen.getAllByText('GIFT RECEIVED').length).toBeGreaterThan(0);
  await act(async () => undefined);
});
