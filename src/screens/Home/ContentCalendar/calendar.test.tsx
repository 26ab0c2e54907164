/*
 * Runs the calendar and its article screen inside the whole app against a simulated service. Tests
 * open a screen through openApp, press what a user would press, and then look at the screen shown,
 * the store or the list of requests that the connection has recorded. The clock is set before each
 * test, since the sections and the first month depend on the current time. Mocks and timers are
 * put back afterwards, so that a spied Date.now or openURL doesn't reach the next test.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { pop, screen as shown } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { HOUR, MINUTE } from '@/platform/time';
import type { CalendarEntry } from '@/routes/home';
import { setDate } from '@/testing/clock';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { mockAppState } from '@/testing/mockAppState';
import { leaveEmpty, openApp, press, pullDown, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

// In the middle of a month, so that upcoming events are in the same month.
beforeEach(() => void setDate(new Date(2026, 4, 10, 12)));
// Some tests replace Date.now and Linking.openURL with spies, which would otherwise outlive the
// test that made them.
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('each month shows its days and events, and each event opens what it is about', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  await openApp(() => openModal(shown('nuvra.screens.Home.ContentCalendar')));
  leaveEmpty('nuvra.packs.screens.home', 'nuvra.screens.Home.SpinnerModal');
  // Closes the screen that an event opened, so that the calendar is on top again for the next
  // press.
  const leave = async () => {
    await settle(() => pop(shownScreen().key));
    skipCooldown();
  };

  // The day's label is its number followed by the types of its events. The 10th is the day that
  // the clock is set to.
  await press('Show days');
  await screen.findByLabelText('10, pack, spinner');
  await press(/^UPCOMING/);
  await press('Winter Finals');
  expect(shownScreen().name).toBe('nuvra.packs.screens.home');
  await leave();
  // The events take different branches of openCalendarEntry: Winter Finals leads to the store,
  // Crafting Days has content and so leads to its article rather than to the crafting screen, and
  // Diamond Hunt has an external link.
  await press('Crafting Days');
  expect(shownScreen()).toMatchObject({
    name: 'nuvra.screens.Home.Article',
    props: { item: { title: 'Crafting Days' } },
  });
  await leave();
  await press('Diamond Hunt');
  expect(open).toHaveBeenLastCalledWith(expect.stringMatching(/\/social$/));

  // The open section is kept when the month changes, so UPCOMING is still open here and PAST has
  // to be pressed to show April's events.
  await press('Previous month');
  await screen.findByText('April 2026');
  await press(/^PAST/);
  await screen.findByRole('button', { name: 'Founders Week' });
  // Goes from April through May to June. A step counts from the month on screen, so each month has
  // to appear before the next press.
  for (const month of ['May 2026', 'June 2026']) {
    skipCooldown();
    await press('Next month');
    await screen.findByText(month);
  }
  await screen.findByLabelText('11, spinner');
  skipCooldown();
  await press('Hide days');
  expect(screen.queryByLabelText('11, spinner')).toBeNull();
  skipCooldown();
  // PAST has stayed open since April, so June's upcoming events are hidden until this press.
  await press(/^UPCOMING/);
  await press('Lucky Monday');
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerModal');
});

test('showing another month leaves the events on the Home tab unchanged', async () => {
  const { connection, store } = await openApp(() => openModal(shown('nuvra.screens.Home.ContentCalendar')));
  await screen.findByRole('button', { name: 'Weekend Pack' });
  // Counts the calendar requests so far. Only the difference matters, because opening the app and
  // the calendar has already made some.
  const reads = () => connection.calls.filter((call) => call.startsWith('GET calendar')).length;
  const before = reads();
  await pullDown();
  expect(reads()).toBe(before + 1);

  const month = store.getState().screens.home.ContentCalendar;
  await press('Next month');
  await screen.findByRole('button', { name: /^UPCOMING/ });
  // Compares by identity: the slice's reducers return a new object, so even writing equal data
  // into the slice would fail here.
  expect(store.getState().screens.home.ContentCalendar).toBe(month);

  // Drops the next two calendar requests, so that the following month fails to load and offers a
  // retry.
  await connection.dev('fault', { path: 'calendar/*', kind: 'drop', times: 2 });
  skipCooldown();
  await press('Next month');
  await press('TRY AGAIN');
});

test('an event that begins while the calendar is open moves to the active ones', async () => {
  const change = mockAppState();
  const { connection } = await openApp(() => openModal(shown('nuvra.screens.Home.ContentCalendar')));
  await press(/^UPCOMING/);
  await screen.findByRole('button', { name: 'Double Bonus' });
  // Only a few minutes: a renewed session token would re-render everything.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5 * MINUTE);
  // Empties the recorded list in place, so that the check below counts only requests made after
  // the app's return to the foreground.
  connection.calls.length = 0;
  await change('background', 'active');
  // The calendar is refetched, because the event's pack may have changed.
  expect(connection.calls.some((call) => call.startsWith('GET calendar'))).toBe(true);
  // UPCOMING is still the open section, so a missing button means that the event has left that
  // list, not that the list is closed.
  expect(screen.queryByRole('button', { name: 'Double Bonus' })).toBeNull();
  await press(/^ACTIVE/);
  await screen.findByRole('button', { name: 'Double Bonus' });
});

/** The aspect ratio of an element, or of its nearest ancestor that has one. */
const shapeOf = ({ props, parent }: ReactTestInstance): unknown =>
  StyleSheet.flatten(props.style)?.aspectRatio ?? (parent && shapeOf(parent));

test("an article's links open outside the app, and its images keep their aspect ratio", async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  // Covers the three cases at once: a link, an image with a URL and an image without one.
  const content = 'Read [more](https://example.com/more).\n\n![The wheel](/art/wheel.png)\n\n![The prize]()';
  const item = { type: 'spinner', content } as CalendarEntry;
  await openApp(() => openModal(shown('nuvra.screens.Home.Article', { item })));
  await settle(() => fireEvent.press(screen.getByRole('link', { name: 'more' })));
  expect(open).toHaveBeenLastCalledWith('https://example.com/more');

  // An image without a URL shows its alternative text.
  screen.getByText('The prize');
  const image = screen.getByLabelText('The wheel');
  screen.getByRole('progressbar');
  // The image reports its size only once it has loaded, and until then a progress indicator stands
  // in its place.
  fireEvent(image, 'load', { nativeEvent: { source: { width: 300, height: 450 } } });
  expect(screen.queryByRole('progressbar')).toBeNull();
  // 300 by 450 gives 2 / 3. The ratio may be set on a wrapper, which is why shapeOf also searches
  // the ancestors.
  expect(shapeOf(image)).toBe(2 / 3);
  // An error replaces the image with its alternative text. The ratio has to go as well: shapeOf
  // gives null when it reaches the root without finding one.
  fireEvent(image, 'error', { nativeEvent: {} });
  screen.getByText('The wheel');
  // The alternative text takes the height that it needs.
  expect(shapeOf(image)).toBeNull();
});

/**
 * Opens the article of a pack event that starts in an hour, and waits for its heading. The heading
 * is found as one text although part of it is emphasized.
 */
async function openArticleOfPack() {
  const item = {
    type: 'pack',
    start: new Date(Date.now() + HOUR).toISOString(),
    content: '# Harbour *Open*\n\n- One **night** only',
    properties: { pack_template_ids: [1] },
  } as unknown as CalendarEntry;
  const started = await openApp(() => openModal(shown('nuvra.screens.Home.Article', { item })));
  await screen.findByText('Harbour Open');
  return started;
}

test("an article's pack can't be bought again while it is being bought", async () => {
  const { connection } = await openArticleOfPack();
  // Keeps the answer to the order back, so that the state in between can be observed: the button
  // is disabled until the release.
  const release = holdNextAnswer('packs/buy');
  await press(/^BUY NOW/);
  expect(screen.getByRole('button', { name: /^BUY NOW/ })).toBeDisabled();
  await settle(release);
  await waitFor(() => expect(screen.getByRole('button', { name: /^BUY NOW/ })).toBeEnabled());
  expect(connection.calls.filter((call) => call.startsWith('POST packs/buy'))).toHaveLength(1);
});

test('a pack bought on another phone isn’t mistaken for one whose order was lost', async () => {
  const { connection, store, user } = await openArticleOfPack();
  await screen.findByRole('button', { name: /^BUY NOW/ });
  // Adds the pack on the service without a request from this app, as a purchase on another phone
  // would. The app's own order is then dropped.
  connection.world.items.addPack(1, user.id);
  await connection.dev('fault', { path: 'packs/buy', kind: 'drop', times: 1 });
  await press(/^BUY NOW/);
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  // The user now owns such a pack, but that doesn't prove that this order went through, so the
  // message has to leave the outcome open.
  expect(store.getState().notifications[0]?.subtitle).toMatch(/may still go through/);
});
