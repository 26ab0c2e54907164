/*
 * Follows links through the real store and router, and checks which navigation commands result.
 * The commands that open tabs, screens and modals are mocked, so that `opened` can list their
 * calls as short strings. Each test starts signed out, in the first category. Tests that need
 * replaced tabs or a loaded circuit sign in first.
 */
import { waitFor } from '@testing-library/react-native';
import { SET_CATEGORY } from '@/core/app/slice';
import { login } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { dismissAllModals, push, selectTab, setRoot, showModal } from '@/navigation/navigator';
import type { Connection } from '@/testing/startService';
import { startSignedOut } from '@/testing/startSignedOut';
import { openDeeplink } from './middleware';

// Only these commands are replaced. The rest of the navigator stays real, because the router also
// uses other functions of it.
jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  push: jest.fn(),
  setRoot: jest.fn(),
  selectTab: jest.fn(),
  showModal: jest.fn(),
  dismissAllModals: jest.fn(),
}));

let connection: Connection;
let store: AppStore;

/** What a link has opened: tabs by id, pushed screens and modals by screen name and props. */
const opened = () => [
  ...jest.mocked(selectTab).mock.calls.map(([, tab]) => tab),
  ...jest
    .mocked(push)
    .mock.calls.map(([from, { name, props }]) => `${from} > ${name} ${JSON.stringify(props)}`),
  ...jest.mocked(showModal).mock.calls.map(([{ screens }]) => {
    // A modal is given a list of screens. The first one is what the user sees.
    const [shown] = screens;
    return `${shown?.name} ${JSON.stringify(shown?.props)}`;
  }),
];

async function follow(url: string) {
  store.dispatch(openDeeplink({ url }));
  // The router closes modals for invalid links too, so this also works for links that open
  // nothing. It handles the rest of the link in the same run, so only what waits for a response is
  // still to come.
  await waitFor(() => expect(dismissAllModals).toHaveBeenCalled());
}

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation();
  ({ connection, store } = await startSignedOut());
});

// Ids must be positive integers: 'packs/7' opens a pack, 'packs/-7' nothing. Section names are
// case-sensitive, so 'Packs' is unknown. The slash at the end of 'packs/' adds an empty part, so
// the link no longer ends with the section and doesn't select its tab. Links to 'streamers' also
// switch the category, but with nobody signed in, the tabs aren't replaced and `setRoot` plays no
// part here.
test.each([
  ['nuvra://', []],
  ['nuvra://csgo/2022/packs', ['PacksTab']],
  ['nuvra://csgo/2022/Packs', []],
  ['nuvra://csgo/2022/packs/', []],
  ['nuvra://csgo/2022/packs/owned', ['nuvra.packs.screens.OwnedPacks {}']],
  ['nuvra://csgo/2022/packs/7', ['nuvra.packs.screens.viewPack {"packTemplateId":7}']],
  ['nuvra://csgo/2022/packs/-7', []],
  ['nuvra://csgo/2022/funds', ['nuvra.funds.screens.home {"activeTab":1}']],
  ['nuvra://csgo/2022/funds/silvercoins', ['nuvra.funds.screens.home {"activeTab":2}']],
  ['nuvra://csgo/2022/funds/toString', ['nuvra.funds.screens.home {"activeTab":1}']],
  ['nuvra://csgo/2022/market/card', []],
  ['nuvra://csgo/2022/market/coin/4', []],
  [
    'nuvra://csgo/2022/market/card/4',
    ['nuvra.screens.market.ViewTemplateListings {"type":"card","templateId":4}'],
  ],
  ['nuvra://csgo/2022/trades', ['TradingTab']],
  ['nuvra://csgo/2022/trades/12', ['nuvra.trade.screens.ViewTrade {"tradeId":12}']],
  ['nuvra://csgo/2022/trades/twelve', []],
  ['nuvra://csgo/2022/collections/0', []],
  [
    'nuvra://csgo/2022/collections/3',
    [
      'LibraryTab',
      'nuvra.collection.screens.newHome > nuvra.collection.screens.ViewCollection {"collectionId":3}',
    ],
  ],
  ['nuvra://csgo/2022/spinner', ['HomeTab', 'nuvra.home.screens.home > nuvra.screens.Home.SpinnerModal {}']],
  ['nuvra://csgo/2022/achievements', ['HomeTab', 'nuvra.screens.achievements.Home {}']],
  ['nuvra://csgo/2022/leaderboards', ['MainTabs > nuvra.screens.leaderboard.home {}']],
  ['nuvra://csgo/2022/user/amber', ['nuvra.nav.screens.Search {"initialQuery":"amber"}']],
  ['nuvra://user/', ['nuvra.nav.screens.Search {"initialQuery":""}']],
  ['nuvra://qr', ['nuvra.nav.screens.RedeemCard {}']],
  ['nuvra://csgo/2022/game/rosters', ['GameTab', 'nuvra.screens.rosters.Home {}']],
  ['nuvra://csgo/2022/game/pvp', ['GameTab', 'GameTab > nuvra.game.screens.ChallengeChat {}']],
  ['nuvra://csgo/2022/game/challenges', ['GameTab', 'nuvra.game.screens.PVPChallenges {}']],
  ['nuvra://csgo/2022/game/open-battles', ['GameTab', 'nuvra.game.screens.PVPOpenBattles {}']],
  // Only the first category has the Play tab, which battles open in.
  ['nuvra://streamers/2022/game/pve', []],
  ['nuvra://streamers/2022/game/rosters', ['nuvra.screens.rosters.Home {}']],
  // Links can't name this category, so the tabs of the first one are used.
  ['nuvra://diz/2022/packs', ['PacksTab']],
])('the link %s opens the right screens', async (url, expected) => {
  await follow(url);
  expect(opened()).toEqual(expected);
});

async function signIn() {
  const session = await connection.signIn();
  // The token is valid for another hour (3,600,000 ms), so it doesn't expire during a test.
  store.dispatch(login({ ...session, tokenExpires: new Date(Date.now() + 3_600_000).toUTCString() }));
}

// Category 4 has the same tabs as the link’s category.
test.each([1, 4])('a link out of category %d replaces the tabs, then opens a screen', async (category) => {
  await signIn();
  // Sets only the category in the state. `setCategory` would also store it and send requests.
  store.dispatch(SET_CATEGORY(category));
  await follow('nuvra://streamers/2021/packs');
  // The empty object matches any fourth tab, but the number of tabs must be exactly four.
  expect(jest.mocked(setRoot).mock.lastCall?.[0]).toMatchObject({
    drawer: { center: { tabs: [{ id: 'HomeTab' }, { id: 'LibraryTab' }, { id: 'PacksTab' }, {}] } },
  });
  // Jest numbers the calls of all mocks in one sequence. The calls of `setRoot` are listed first,
  // so the list is sorted only if the tabs were replaced before one was selected: [3, 5] passes,
  // [5, 3] fails.
  const order = [setRoot, selectTab].flatMap((command) => jest.mocked(command).mock.invocationCallOrder);
  expect(order).toEqual([...order].sort((a, b) => a - b));

  // A link within the category keeps the tabs, with the screens that are open on them.
  await waitFor(() => expect(store.getState().app.category).toBe(2));
  await follow('nuvra://streamers/2021/trades');
  // Still the one call from the first link.
  expect(setRoot).toHaveBeenCalledTimes(1);
});

test('a linked circuit opens above the battles once it has loaded', async () => {
  await signIn();
  await follow('nuvra://csgo/2022/game/pve/circuit/1');
  // The battles open at once, but the circuit only after its response, so wait for both calls.
  await waitFor(() =>
    expect(jest.mocked(push).mock.calls).toMatchObject([
      ['GameTab', { name: 'nuvra.screens.game.PVEBattles' }],
      [
        'nuvra.screens.game.PVEBattles',
        { name: 'nuvra.screens.game.SelectPVECircuit', props: { circuitSource: { id: 1 } } },
        { ifOnTop: true },
      ],
    ]),
  );
});

test('a link switches the season only together with the category', async () => {
  await follow('nuvra://csgo/2019/packs');
  // The season is still the number from the initial state, not the link's 2019.
  expect(store.getState().app).toMatchObject({ category: 1, season: 2021 });
  expect(connection.calls).toEqual([]);

  await follow('nuvra://streamers/2021/packs');
  await waitFor(() => expect(store.getState().app).toMatchObject({ category: 2, season: '2021' }));
  // The settings are the only request, because `setCategory` preloads the sections only for a
  // signed-in user.
  expect(connection.calls).toEqual(['GET settings/ios?categoryId=2']);
});

test('a redemption code is opened but never logged', async () => {
  await follow('nuvra://qr/SECRET-CODE');
  expect(opened()).toEqual(['nuvra.nav.screens.RedeemCard {"code":"SECRET-CODE"}']);
  // Looks for a part of the code, so that a shortened code in the log would fail too.
  expect(JSON.stringify(jest.mocked(console.info).mock.calls)).not.toContain('SECRET');
});
