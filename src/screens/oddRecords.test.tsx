import { screen } from '@testing-library/react-native';
import { fromScreens } from '@/core/fromScreens';
import { changeTabs } from '@/core/roots';
import { MAIN_TABS } from '@/core/roots/tabs';
import { selectTab } from '@/navigation/navigator';
import { setTransport, transport } from '@/platform/http';
import { openGlobalLeaderboard } from '@/routes/leaderboard';
import { showAlerts, showFollowing, showTransactions } from '@/routes/nav';
import { settle, showRoot } from '@/testing/openApp';
import { startSignedIn } from '@/testing/startSignedIn';

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

/** Adds malformed records to the beginning of every list of records. */
function addMalformedRecords(data: unknown): unknown {
  if (Array.isArray(data)) return data.some(isRecord) ? [null, 'odd', {}, { id: 1 }, ...data] : data;
  if (!isRecord(data)) return data;
  return Object.fromEntries(
    Object.entries(data as object).map(([name, field]) => [name, addMalformedRecords(field)]),
  );
}

/** Opens the tabs, with a service whose responses are modified by `change`. */
async function openWith(change: (data: unknown, url: string) => unknown) {
  const { store, user } = await startSignedIn();
  const originalFetch = transport.fetch;
  setTransport(async (input, init) => {
    const { data, ...envelope } = await (await originalFetch(input, init)).json();
    return Response.json({ ...envelope, data: change(data, String(input)) });
  });
  await showRoot(() => changeTabs(user));
  await settle(() => store.dispatch(fromScreens.preloadSections()));
}

const expectShown = async (text: string) =>
  expect((await screen.findAllByText(text, { includeHiddenElements: true })).length).toBeGreaterThan(0);

// Records that can't be rendered are logged as errors.
beforeAll(() => void jest.spyOn(console, 'error').mockImplementation(() => undefined));

test.each<[place: string, open: () => void, shown: string[]]>([
  [
    'the Home tab',
    () => undefined,
    ['Loadout (CSGO)', 'Weekend Pack', 'MY LEADERBOARDS', 'First purchase', 'Starter Bundle'],
  ],
  ['the Library tab', () => selectTab(MAIN_TABS, 'LibraryTab'), ['Loadout', 'Teams']],
  [
    'the Play tab',
    () => selectTab(MAIN_TABS, 'GameTab'),
    ['Play 3 matches', 'Masters League', 'Your Rosters'],
  ],
  ['the Packs tab', () => selectTab(MAIN_TABS, 'PacksTab'), ['Season 2022 Pack']],
  ['the Trading tab', () => selectTab(MAIN_TABS, 'TradingTab'), ['has sent an offer']],
  ['the alerts', showAlerts, ['TOKENIZING COMPLETE']],
  ['the transactions', showTransactions, ['Bought pack']],
  ['the followers', showFollowing, ['silent_harbor']],
  ['the leaderboard', openGlobalLeaderboard, ['hidden_lantern']],
])('malformed records don’t break %s', async (_, open, shown) => {
  await openWith(addMalformedRecords);
  await settle(open);
  for (const text of shown) await expectShown(text);
  expect(screen.queryByText('We couldn’t load this.')).toBeNull();
});

test('if an event’s pack can’t be loaded, the other events and the rest of the Home tab still show', async () => {
  await openWith((data, url) => (url.includes('packs/template/4/') ? null : data));
  for (const text of ['Golden Wheel', 'MY LEADERBOARDS']) await expectShown(text);
});
