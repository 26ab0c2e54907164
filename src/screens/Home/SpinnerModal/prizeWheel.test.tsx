import { signIn } from '@service/testClient';
import { act, screen, waitFor } from '@testing-library/react-native';
import { formatFundAmount } from '@/components/shell/formatFundAmount';
import { setStoreCategory } from '@/core/app/operations';
import { SET_SETTINGS } from '@/core/app/slice';
import { openDeeplink } from '@/core/links/middleware';
import { showFullScreenAchievement } from '@/core/liveEvents/achievementQueue';
import { MAIN_TABS } from '@/core/roots/tabs';
import { fetchUserFunds } from '@/core/session/operations';
import { queryClient } from '@/data/queryClient';
import type { UserAchievements } from '@/data/records';
import { SHOWS_ITEMS } from '@/data/userItems';
import { pop, selectTab } from '@/navigation/navigator';
import { analytics } from '@/platform/analytics';
import { formatDate } from '@/platform/dates';
import { DAY } from '@/platform/time';
import { HOME_ROOT, openSpinner, openSpinnerModal, openSpinnerPrize } from '@/routes/home';
import { holdNextAnswer, holdNextCall } from '@/testing/holdNextAnswer';
import { goBack, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

type App = Awaited<ReturnType<typeof openApp>>;
let app: App;

const openWheel = async () => {
  app = await openApp(() => openSpinner());
};
const wheel = () => app.store.getState().screens.home.Home;
const said = () => app.store.getState().notifications.map(({ subtitle }) => subtitle);
const win = (prize: string) => app.connection.dev('next-prize', { user: 'collector', prize });

/** The prize's screen may lie above it. */
const balance = (amount: number) =>
  screen.queryByText(formatFundAmount(amount), { includeHiddenElements: true });

/** The free spin is gone, so that the next one costs something. */
async function takeFreeSpin({ connection: { world } }: App) {
  const { spins } = jest.requireActual('@service/domains/spinner/book');
  spins(world).turn(world.users.named('collector').id, 1);
}

test('a free spin ends at its prize, even while something else is loading', async () => {
  await openWheel();
  const track = jest.spyOn(analytics, 'send');
  await queryClient.prefetchQuery({ queryKey: ['items'], queryFn: () => [], meta: SHOWS_ITEMS });
  await win('25 nuvcoins');
  await press('SPIN THE WHEEL');
  // Leaderboards count in the same counter.
  act(() => void app.store.dispatch({ type: 'nuvramobile/screens/home/home/CHANGE_LOADING', payload: 1 }));
  await screen.findByText("YOU'VE WON");
  expect(screen.getAllByText('25 nuvcoins').length).toBeGreaterThan(0);
  const { user, store, connection } = app;
  expect(track).toHaveBeenCalledWith('Free_Spin_Initiated', { eventData: String(user.id) });
  const coins = connection.world.funds.of(user.id).deruduvi;
  await waitFor(() => expect(store.getState().auth.funds?.deruduvi).toBe(coins));
  // Cards and packs are prizes too.
  expect(queryClient.getQueryState(['items'])?.isInvalidated).toBe(true);
});

test('until the wheel has stopped, neither balance nor history tells the prize', async () => {
  await openWheel();
  await win('1,000 nuvcoins');
  await screen.findByText('SPIN THE WHEEL');
  const coins = () => app.store.getState().auth.funds?.deruduvi ?? 0;
  const before = coins();
  const spins = wheel().spinHistory.spins?.length ?? 0;
  expect(balance(before)).toBeTruthy();

  const answer = holdNextAnswer('spinner/spin');
  await press('SPIN THE WHEEL');
  // The live event comes before the answer.
  await settle(() => app.store.dispatch({ type: 'balance-change', payload: { balance: before + 1000 } }));
  expect(coins()).toBe(before + 1000);
  expect(balance(before)).toBeTruthy();
  await settle(answer);
  await waitFor(() => expect(wheel().spinner.totalLeft).toBe(0));
  expect(balance(before)).toBeTruthy();
  expect(wheel().spinHistory.spins).toHaveLength(spins);

  await waitFor(() => expect(wheel().spinHistory.spins).toHaveLength(spins + 1));
  expect(balance(before + 1000)).toBeTruthy();
});

test('a history that comes late does not tell the prize either', async () => {
  app = await openApp(() => undefined);
  const answer = holdNextAnswer('spinner/history');
  await settle(() => openSpinner());
  await win('25 nuvcoins');
  await press('SPIN THE WHEEL');
  await waitFor(() => expect(wheel().spinPrize.id).toBeDefined());
  await settle(answer);
  await waitFor(() => expect(wheel().spinHistory.spins).toBeDefined());
  const { created = '' } = wheel().spinHistory.spins?.[0] ?? {};
  const row = () =>
    screen.queryByText(formatDate(created, 'MMM Do YYYY - h:mm:ss a'), { includeHiddenElements: true });
  expect(row()).toBeNull();
  await waitFor(() => expect(row()).toBeTruthy());
});

test('a wheel that is opened again keeps its metal, and its spin ends at the prize', async () => {
  await openWheel();
  await screen.findByText('SPIN THE WHEEL');
  const { costType } = wheel().spinDetails;
  await press('Back');
  expect(wheel().spinDetails).toEqual({ costType });

  // Even if the user's spins can't be read anew.
  await app.connection.dev('fault', { path: 'spinner/user', kind: 'drop' });
  await settle(() => openSpinner());
  await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
});

test('a wheel that is left while it turns asks for nothing more', async () => {
  await openWheel();
  await press('SPIN THE WHEEL');
  await press('CONTINUE');
  await press('Back');
  await waitFor(() => expect(wheel().loading).toBe(0));
  const sent = app.connection.calls.length;
  await settle(() => new Promise((resolve) => setTimeout(resolve, 4200)));
  expect(app.connection.calls).toHaveLength(sent);
});

test('a wheel beneath another one can be turned when that has gone', async () => {
  await openWheel();
  await screen.findByText('SPIN THE WHEEL');
  const lower = shownScreen().key;
  // As a link does.
  await settle(() => openSpinner());
  expect(shownScreen().key).not.toBe(lower);
  // An iPhone's swipe takes away no more than this one.
  await settle(() => pop(shownScreen().key));
  expect(shownScreen().key).toBe(lower);
  await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
});

test('a prize waits until the wheel is in sight again', async () => {
  await openWheel();
  const answer = holdNextAnswer('spinner/spin');
  await press('SPIN THE WHEEL');
  await settle(() => app.store.dispatch(openDeeplink({ url: 'nuvra://csgo/2022/packs' })));
  await settle(answer);
  await settle(() => new Promise((resolve) => setTimeout(resolve, 3500)));
  expect(shownScreen().name).toBe('nuvra.packs.screens.home');
  await settle(() => selectTab(MAIN_TABS, 'HomeTab'));
  await press('CONTINUE');
  // Once.
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerModal');
});

test('a wheel that could not be loaded can be asked for again', async () => {
  app = await openApp(() => undefined);
  await app.connection.dev('fault', { path: 'spinner', kind: 'drop', times: 1 });
  await settle(() => openSpinner());
  await press('TRY AGAIN');
  await screen.findByText('SPIN THE WHEEL');
});

test('a won card that could not be loaded can be asked for again', async () => {
  await openWheel();
  await win('Common card');
  await app.connection.dev('fault', { path: 'card-template', kind: 'drop' });
  await press('SPIN THE WHEEL');
  await screen.findByRole('button', { name: 'TRY AGAIN' });
  await app.connection.dev('clear-faults');
  await press('TRY AGAIN');
  const { catalogue } = app.connection.world;
  const { title } = catalogue.cardTemplate(wheel().spinPrize.cards?.[0]?.cardTemplateId ?? 0);
  await screen.findByText(title);
});

test('several won cards are swiped away one after the other, and then the wheel is back', async () => {
  await openWheel();
  await win('Three cards');
  await press('SPIN THE WHEEL');
  await screen.findByText('1 of 3');
  await press('Next item');
  await screen.findByText('2 of 3');
  await press('Next item');
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerPrize');
  await press('Next item');
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerModal');
});

test('a history that is empty or does not come says so', async () => {
  app = await openApp(() => undefined);
  await settle(() => app.store.dispatch(setStoreCategory(2)));
  await app.connection.dev('fault', { path: 'spinner/history', times: 1 });
  await settle(() => openSpinner());
  await screen.findByText('We couldn’t load this.');
  await press('TRY AGAIN');
  await screen.findByText('No spins yet');
});

test('a refused spin says why and gives the wheel back', async () => {
  await openWheel();
  await app.connection.dev('fault', { path: 'spinner/spin', error: 'The wheel is stuck.', times: 1 });
  await press('SPIN THE WHEEL');
  await screen.findByText('SPIN THE WHEEL');
  expect(said()).toEqual(['The wheel is stuck.']);
  expect(screen.queryByText("YOU'VE WON")).toBeNull();
});

test('by a clock that runs ahead a free spin is refused once a visit, and then one can be bought', async () => {
  app = await openApp(() => undefined, { now: () => Date.now() - DAY });
  await takeFreeSpin(app);
  await settle(() => openSpinner());
  await press('SPIN THE WHEEL');
  await screen.findByRole('button', { name: /^BUY A SPIN/ });
  await press('Back');
  await settle(() => openSpinner());
  skipCooldown();
  await press('SPIN THE WHEEL');
  await press('BUY A SPIN');
  await screen.findByText("YOU'VE WON");
  expect(said()).toEqual(Array(2).fill('You have no spins left.'));
});

test('a prize that opens after its wheel has been left closes by itself', async () => {
  await openWheel();
  await press('Back');
  await settle(() => openSpinnerPrize([]));
  await waitFor(() => expect(shownScreen().name).toBe(HOME_ROOT));
});

test('a spin that costs more by now than was shown is not bought, but offered anew', async () => {
  app = await openApp(() => undefined);
  await takeFreeSpin(app);
  const { wheels } = jest.requireActual('@service/domains/spinner/wheels');
  await settle(() => openSpinner());
  await screen.findByText('10');
  wheels(app.connection.world)(1).cost = 12;
  await press('BUY A SPIN');
  await screen.findByText('12');
  expect(said()).toEqual(['The price has changed.']);
  expect(app.connection.calls.join()).not.toContain('buy-spin');
});

test('whoever leaves the wheel before its prize is shown is told of it', async () => {
  await openWheel();
  await win('25 nuvcoins');
  await screen.findByText('SPIN THE WHEEL');
  const { key } = shownScreen();
  const answer = holdNextAnswer('spinner/spin');
  await press('SPIN THE WHEEL');
  await settle(() => app.store.dispatch(openDeeplink({ url: 'nuvra://csgo/2022/packs' })));
  await settle(answer);
  await waitFor(() => expect(wheel().spinPrize.id).toBeDefined());
  expect(said()).toEqual([]);
  await settle(() => pop(key));
  await waitFor(() => expect(said()).toEqual(['25 nuvcoins']));
});

test.each(['refuse', 'drop'])('a bought spin is offered free when its turn failed: %s', async (kind) => {
  app = await openApp(() => undefined);
  await takeFreeSpin(app);
  const { world } = app.connection;
  const { id } = world.users.named('collector');
  const before = world.funds.of(id).deruduvi;
  await app.connection.dev('fault', { path: 'spinner/spin', kind, times: 1 });

  await settle(() => openSpinner());
  await press('BUY A SPIN');
  await screen.findByText('SPIN THE WHEEL');
  expect(world.funds.of(id).deruduvi).toBe(before - 10);
});

test.each([
  ['and its spin turns', 0, "YOU'VE WON"],
  ['and if nobody can tell, its spin is offered', 1, 'SPIN THE WHEEL'],
])('a spin whose purchase lost its answer is paid once, %s', async (_, silences, shown) => {
  app = await openApp(() => undefined);
  await takeFreeSpin(app);
  const { world, calls, dev } = app.connection;
  const { id } = world.users.named('collector');
  const before = world.funds.of(id).deruduvi;
  await win('10 boosts');
  await settle(() => openSpinner());
  await screen.findByRole('button', { name: 'BUY A SPIN' });
  await dev('fault', { path: 'spinner/buy-spin', kind: 'lose', times: 1 });
  if (silences) {
    // The user's spins are counted before the order.
    await dev('fault', { path: 'spinner/user', kind: 'slow', seconds: 0, times: 1 });
    await dev('fault', { path: 'spinner/user', kind: 'drop', times: silences });
  }
  await press('BUY A SPIN');
  await screen.findByText(shown);
  if (silences) await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
  expect(world.funds.of(id).deruduvi).toBe(before - 10);
  expect(calls.filter((call) => call.includes('buy-spin'))).toHaveLength(1);
});

test('a spin whose answer was lost shows its prize all the same', async () => {
  await openWheel();
  await win('25 nuvcoins');
  await screen.findByText('SPIN THE WHEEL');
  await waitFor(() => expect(wheel().spinHistory.spins).toBeDefined());
  await app.connection.dev('fault', { path: 'spinner/spin', kind: 'lose', times: 1 });
  await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
  expect(screen.getAllByText('25 nuvcoins').length).toBeGreaterThan(0);
});

test.each([
  ['and sees it', undefined],
  ['in vain', { path: 'spinner/history', kind: 'drop', times: 1 }],
])('whoever spins again before the answer gets the wheel back: the app looks for it %s', async (_, fault) => {
  await openWheel();
  await screen.findByText('SPIN THE WHEEL');
  const spin = holdNextCall('spinner/spin');
  await press('SPIN THE WHEEL');
  await press('Back');
  await settle(() => openSpinner());
  await screen.findByText('SPIN THE WHEEL');
  await waitFor(() => expect(wheel().spinHistory.spins).toBeDefined());
  const look = holdNextCall('spinner/history');
  if (fault) await app.connection.dev('fault', fault);
  await press('SPIN THE WHEEL');
  await settle(spin);
  await waitFor(() => expect(said()).toHaveLength(1));
  await settle(look);
  await screen.findByRole('button', { name: 'BUY A SPIN' });
  expect(said()).toHaveLength(1);
});

test('a prize that the history didn’t show yet is not announced again', async () => {
  await openWheel();
  await screen.findByText('SPIN THE WHEEL');
  // On another phone.
  await takeFreeSpin(app);
  await app.connection.dev('fault', { path: 'spinner/spin', kind: 'refuse', times: 1 });
  await press('SPIN THE WHEEL');
  await waitFor(() => expect(said()).toEqual(['Something went wrong.']));
  expect(wheel().spinPrize).toEqual({});
});

test('a spin that was bought while its buyer left is not turned unseen, but waits', async () => {
  app = await openApp(() => undefined);
  await takeFreeSpin(app);
  const answer = holdNextAnswer('spinner/buy-spin');
  await settle(() => openSpinner());
  await press('BUY A SPIN');
  await press('Back');
  // Nobody buys a second one meanwhile.
  await settle(() => openSpinner());
  await screen.findByText('SPINNING');
  await settle(answer);
  await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
  expect(app.connection.calls.filter((call) => call.includes('buy-spin'))).toHaveLength(1);
});

test('a bought spin waits for a buyer who doesn’t come back', async () => {
  app = await openApp(() => undefined);
  await takeFreeSpin(app);
  const answer = holdNextAnswer('spinner/buy-spin');
  await settle(() => openSpinner());
  await press('BUY A SPIN');
  await press('Back');
  await settle(answer);
  await waitFor(() => expect(wheel().spinner.totalLeft).toBe(1));
  expect(app.connection.calls).not.toContainEqual(expect.stringMatching('POST spinner/spin'));
});

test('after a bought spin the next one costs something, even if nobody counts them', async () => {
  app = await openApp(undefined, { lean: { without: ['SpinnerUserState.totalLeft', 'SpinnerItem.images'] } });
  await takeFreeSpin(app);
  await win('25 nuvcoins');
  await settle(() => openSpinner());
  await press('BUY A SPIN');
  await screen.findByText("YOU'VE WON");
  await press('CONTINUE');
  await screen.findByRole('button', { name: 'BUY A SPIN' });
});

test('whoever cannot pay is told so, and nothing is bought; the exact price is enough', async () => {
  app = await openApp(() => undefined);
  await takeFreeSpin(app);
  const { world, calls } = app.connection;
  const { id } = world.users.named('collector');
  const setCoins = async (deruduvi: number) => {
    world.funds.change(id, { deruduvi: deruduvi - world.funds.of(id).deruduvi }, 'Meanwhile');
    await settle(() => app.store.dispatch(fetchUserFunds()));
    await waitFor(() => expect(app.store.getState().auth.funds?.deruduvi).toBe(deruduvi));
  };
  const orders = () => calls.filter((call) => call.startsWith('POST spinner/buy-spin'));
  // Settings that don't tell the price mean the usual one.
  app.store.dispatch(SET_SETTINGS({}));
  await setCoins(9);
  await settle(() => openSpinner());
  await press('BUY A SPIN');
  expect(said()).toEqual(["You can't afford an extra spin"]);
  expect(orders()).toEqual([]);

  await setCoins(10);
  skipCooldown();
  await press('BUY A SPIN');
  await waitFor(() => expect(orders()).toHaveLength(1));
});

test.each([
  ['on Home', openSpinner],
  ['in the store', openSpinnerModal],
])('“back” leaves a wheel that was opened %s', async (_, open) => {
  await openApp(() => open());
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerModal');
  await goBack();
  expect(shownScreen().name).toBe(HOME_ROOT);
});

test('a quest that is completed at the wheel waits until the wheel has been left', async () => {
  await openWheel();
  const { connection, store, user } = app;
  const me = await signIn(connection.service);
  const { achievements } = (await me.get<UserAchievements>(`achievements/${user.id}/user?categoryId=1`)).data;
  const quest = achievements.find(({ progress }) => progress.claimAvailable);
  if (!quest) throw new Error('No reward waits');
  await settle(() => store.dispatch(showFullScreenAchievement(quest)));
  expect(screen.queryByText('COLLECT REWARD')).toBeNull();
  await press('Back');
  await screen.findByText('COLLECT REWARD');
});

test('a wheel under maintenance has no button', async () => {
  app = await openApp(() => undefined);
  await app.connection.dev('fault', { path: 'spinner', error: 'Down for maintenance' });
  await settle(() => openSpinner());
  await screen.findByText('UNDERGOING MAINTENANCE');
  expect(screen.queryByRole('button', { name: 'SPIN THE WHEEL' })).toBeNull();
});
