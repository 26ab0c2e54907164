import { screen, waitFor } from '@testing-library/react-native';
import { screen as shown } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { HOUR, MINUTE } from '@/platform/time';
import type { CalendarEntry } from '@/routes/home';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { watchFront } from '@/testing/watchFront';

afterEach(() => jest.restoreAllMocks());

test('another month is read for itself and leaves that of the Home tab alone', async () => {
  const { connection, store } = await openApp(() => openModal(shown('nuvra.screens.Home.ContentCalendar')));
  await screen.findByRole('button', { name: 'Weekend Pack' });
  const month = store.getState().screens.home.ContentCalendar;
  await press('Next month');
  await screen.findByRole('button', { name: /^UPCOMING/ });
  expect(store.getState().screens.home.ContentCalendar).toBe(month);

  await connection.dev('fault', { path: 'calendar/*', kind: 'drop', times: 2 });
  skipCooldown();
  await press('Next month');
  await press('TRY AGAIN');
});

test('an event that begins while the calendar is open moves to those that go on', async () => {
  const change = watchFront();
  await openApp(() => openModal(shown('nuvra.screens.Home.ContentCalendar')));
  await press(/^UPCOMING/);
  await screen.findByRole('button', { name: 'Double Bonus' });
  // No longer: a new token would draw everything anew.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5 * MINUTE);
  await change('background', 'active');
  expect(screen.queryByRole('button', { name: 'Double Bonus' })).toBeNull();
  await press(/^ACTIVE/);
  await screen.findByRole('button', { name: 'Double Bonus' });
});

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

test("an article's pack can't be ordered again while it is being bought", async () => {
  const { connection } = await openArticleOfPack();
  const answer = holdNextAnswer('packs/buy');
  await press(/^BUY NOW/);
  expect(screen.getByRole('button', { name: /^BUY NOW/ })).toBeDisabled();
  await settle(answer);
  await waitFor(() => expect(screen.getByRole('button', { name: /^BUY NOW/ })).toBeEnabled());
  expect(connection.calls.filter((call) => call.startsWith('POST packs/buy'))).toHaveLength(1);
});

test('a pack that another phone has bought since is not taken for the one whose order was lost', async () => {
  const { connection, store, user } = await openArticleOfPack();
  await screen.findByRole('button', { name: /^BUY NOW/ });
  connection.world.items.addPack(1, user.id);
  await connection.dev('fault', { path: 'packs/buy', kind: 'drop', times: 1 });
  await press(/^BUY NOW/);
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  expect(store.getState().notifications[0]?.subtitle).toMatch(/may still go through/);
});
