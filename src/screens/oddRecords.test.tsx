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

/** Every list of records begins with some that are none, or tell next to nothing. */
function withOddOnes(data: unknown): unknown {
  if (Array.isArray(data)) return data.some(isRecord) ? [null, 'odd', {}, { id: 1 }, ...data] : data;
  if (!isRecord(data)) return data;
  return Object.fromEntries(
    Object.entries(data as object).map(([name, field]) => [name, withOddOnes(field)]),
  );
}

/** The service answers otherwise than it should, and the tabs open. */
async function openWith(change: (data: unknown, url: string) => unknown) {
  const { store, user } = await startSignedIn();
  const answer = transport.fetch;
  setTransport(async (input, init) => {
    const { data, ...envelope } = await (await answer(input, init)).json();
    return Response.json({ ...envelope, data: change(data, String(input)) });
  });
  await showRoot(() => changeTabs(user));
  await settle(() => store.dispatch(fromScreens.preloadSections()));
}

const expectShown = async (text: string) =>
  expect((await screen.findAllByText(text, { includeHiddenElements: true })).length).toBeGreaterThan(0);

// What cannot be drawn is reported.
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
])('odd records take nothing away from %s', async (_, open, shown) => {
  await openWith(withOddOnes);
  await settle(open);
  for (const text of shown) await expectShown(text);
  expect(screen.queryByText('We couldn’t load this.')).toBeNull();
});

test('an event whose pack tells nothing of itself leaves the others, and Home', async () => {
  await openWith((data, url) => (url.includes('packs/template/4/') ? null : data));
  for (const text of ['Golden Wheel', 'MY LEADERBOARDS']) await expectShown(text);
});
