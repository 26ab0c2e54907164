/*
 * Runs the prize wheel inside the whole app, against a test service whose state the tests can read
 * and change. A test opens the app, sets up prizes, faults or held calls, presses buttons by their
 * label, and then compares the screen, the store, the toasts and the recorded calls. Faults and
 * holds have to be in place before the press or the opening that sends the request. That is why
 * many tests start the app with an empty callback and open the wheel later.
 */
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
/**
 * Shared by the helpers below, which read it when they are called, so a test has to open the app
 * before it uses them.
 */
let app: App;

const openWheel = async () => {
  app = await openApp(() => openSpinner());
};
const wheel = () => app.store.getState().screens.home.Home;
const toastSubtitles = () => app.store.getState().notifications.map(({ subtitle }) => subtitle);
const win = (prize: string) => app.connection.dev('next-prize', { user: 'collector', prize });

/** Finds the balance even below the prize's screen. */
const balance = (amount: number) =>
  screen.queryByText(formatFundAmount(amount), { includeHiddenElements: true });

/** Spins on the service, so that the user has to pay for the next spin. */
async function useUpFreeSpin({ connection: { world } }: App) {
  // The turn is written straight into the service's own book, so the app neither sends a spin
  // request nor hears about it until it next asks the service.
  const { spins } = jest.requireActual('@service/domains/spinner/book');
  spins(world).turn(world.users.named('collector').id, 1);
}

test('a free spin ends with its prize, even while something else is loading', async () => {
  await openWheel();
  const track = jest.spyOn(analytics, 'send');
  // Puts a query marked as showing items into the cache, so that there is something to invalidate
  // when the spin ends.
  await queryClient.prefetchQuery({ queryKey: ['items'], queryFn: () => [], meta: SHOWS_ITEMS });
  await win('25 nuvcoins');
  await press('SPIN THE WHEEL');
  // Leaderboards use the same loading counter.
  act(() => void app.store.dispatch({ type: 'nuvramobile/screens/home/home/CHANGE_LOADING', payload: 1 }));
  await screen.findByText("YOU'VE WON");
  expect(screen.getAllByText('25 nuvcoins').length).toBeGreaterThan(0);
  const { user, store, connection } = app;
  // `useSpin` sends this event with spaces in its name, and analytics receives it with
  // underscores.
  expect(track).toHaveBeenCalledWith('Free_Spin_Initiated', { eventData: String(user.id) });
  // The expected amount comes from the service, so the test doesn't depend on how many coins the
  // user starts with.
  const coins = connection.world.funds.of(user.id).deruduvi;
  await waitFor(() => expect(store.getState().auth.funds?.deruduvi).toBe(coins));
  // The prize could have been a card or a pack, so items are refetched.
  expect(queryClient.getQueryState(['items'])?.isInvalidated).toBe(true);
});

test('until the wheel has stopped, neither the balance nor the history gives the prize away', async () => {
  await openWheel();
  await win('1,000 nuvcoins');
  await screen.findByText('SPIN THE WHEEL');
  // Reads the store, while `balance` looks at the screen. The test needs both, because they differ
  // on purpose while the wheel turns.
  const coins = () => app.store.getState().auth.funds?.deruduvi ?? 0;
  const before = coins();
  const spins = wheel().spinHistory.spins?.length ?? 0;
  expect(balance(before)).toBeTruthy();

  // Has to come before the press, or the answer could arrive before the balance event.
  const release = holdNextAnswer('spinner/spin');
  await press('SPIN THE WHEEL');
  // The live event arrives before the response.
  await settle(() => app.store.dispatch({ type: 'balance-change', payload: { balance: before + 1000 } }));
  // The store already has the new amount, but the screen still shows the old one.
  expect(coins()).toBe(before + 1000);
  expect(balance(before)).toBeTruthy();
  await settle(release);
  // No spins left means that the response has been handled. Even then, the balance and the history
  // have to stay as they were.
  await waitFor(() => expect(wheel().spinner.totalLeft).toBe(0));
  expect(balance(before)).toBeTruthy();
  expect(wheel().spinHistory.spins).toHaveLength(spins);

  // The history grows by one only when the timer in `useSpin` reloads the spinner, and from then
  // on the new balance may be seen.
  await waitFor(() => expect(wheel().spinHistory.spins).toHaveLength(spins + 1));
  expect(balance(before + 1000)).toBeTruthy();
});

test('a history that loads late doesn’t give the prize away either', async () => {
  // Opens the app without the wheel, because the wheel asks for the history as soon as it opens
  // and that answer has to be held first.
  app = await openApp(() => undefined);
  const release = holdNextAnswer('spinner/history');
  await settle(() => openSpinner());
  await win('25 nuvcoins');
  await press('SPIN THE WHEEL');
  // The prize has to be in the store before the history is released, so that the late history
  // already contains this spin.
  await waitFor(() => expect(wheel().spinPrize.id).toBeDefined());
  await settle(release);
  await waitFor(() => expect(wheel().spinHistory.spins).toBeDefined());
  const { created = '' } = wheel().spinHistory.spins?.[0] ?? {};
  // Hidden elements count too, because the prize's screen may cover the wheel and its history.
  const row = () =>
    screen.queryByText(formatDate(created, 'MMM Do YYYY - h:mm:ss a'), { includeHiddenElements: true });
  // The spin is in the store but has no row yet. The row follows once the wheel has stopped.
  expect(row()).toBeNull();
  await waitFor(() => expect(row()).toBeTruthy());
});

test('a wheel that is opened again stays gold or silver, and can be spun', async () => {
  await openWheel();
  await screen.findByText('SPIN THE WHEEL');
  const { costType } = wheel().spinDetails;
  await press('Back');
  // Closing the wheel clears its details except for the cost type, so the next visit starts with
  // the right kind of wheel.
  expect(wheel().spinDetails).toEqual({ costType });

  // Spinning works even if the user's spins can't be refetched.
  await app.connection.dev('fault', { path: 'spinner/user', kind: 'drop' });
  await settle(() => openSpinner());
  await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
});

test('a wheel that is closed while it spins sends no more requests', async () => {
  await openWheel();
  await press('SPIN THE WHEEL');
  await press('CONTINUE');
  await press('Back');
  // Requests that are still running have to finish first, or they would change the count taken
  // next.
  await waitFor(() => expect(wheel().loading).toBe(0));
  const sent = app.connection.calls.length;
  // Waits longer than the 4000 ms after which `useSpin` reloads the spinner. The timer is cleared
  // when the wheel closes, so no call may be added.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 4200)));
  expect(app.connection.calls).toHaveLength(sent);
});

test('a wheel below another one can be spun once the upper one is closed', async () => {
  await openWheel();
  await screen.findByText('SPIN THE WHEEL');
  // Both wheels have the same screen name, so only the key tells them apart.
  const lower = shownScreen().key;
  // A link can open a second wheel.
  await settle(() => openSpinner());
  expect(shownScreen().key).not.toBe(lower);
  // Like the swipe on iPhones, this only closes the upper wheel.
  await settle(() => pop(shownScreen().key));
  expect(shownScreen().key).toBe(lower);
  await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
});

test('a prize waits until the wheel is visible again', async () => {
  await openWheel();
  const release = holdNextAnswer('spinner/spin');
  await press('SPIN THE WHEEL');
  await settle(() => app.store.dispatch(openDeeplink({ url: 'nuvra://csgo/2022/packs' })));
  await settle(release);
  // Gives the prize time to open over the packs screen, which it must not do.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 3500)));
  expect(shownScreen().name).toBe('nuvra.packs.screens.home');
  await settle(() => selectTab(MAIN_TABS, 'HomeTab'));
  // The button belongs to the prize, so finding it here shows that the prize opened after the
  // return to Home.
  await press('CONTINUE');
  // The prize doesn't open a second time.
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerModal');
});

test('a wheel that failed to load can be loaded again', async () => {
  app = await openApp(() => undefined);
  // Fails just one request, so the first load breaks and the retry gets through.
  await app.connection.dev('fault', { path: 'spinner', kind: 'drop', times: 1 });
  await settle(() => openSpinner());
  await press('TRY AGAIN');
  await screen.findByText('SPIN THE WHEEL');
});

test('a won card that failed to load can be loaded again', async () => {
  await openWheel();
  await win('Common card');
  // Without `times`, the fault lasts until it is cleared, so automatic retries can't load the card
  // before the button is pressed.
  await app.connection.dev('fault', { path: 'card-template', kind: 'drop' });
  await press('SPIN THE WHEEL');
  await screen.findByRole('button', { name: 'TRY AGAIN' });
  await app.connection.dev('clear-faults');
  await press('TRY AGAIN');
  const { catalogue } = app.connection.world;
  // The service picks the card, so its title is looked up by the template id that the app
  // received.
  const { title } = catalogue.cardTemplate(wheel().spinPrize.cards?.[0]?.cardTemplateId ?? 0);
  await screen.findByText(title);
});

test('several won cards are swiped away one by one, and then the wheel is back', async () => {
  await openWheel();
  await win('Three cards');
  await press('SPIN THE WHEEL');
  await screen.findByText('1 of 3');
  await press('Next item');
  await screen.findByText('2 of 3');
  await press('Next item');
  // The last card has no counter, so the test checks that the prize is still open. The third swipe
  // then moves past the last card and closes it.
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerPrize');
  await press('Next item');
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerModal');
});

test('the history says if it is empty or failed to load', async () => {
  app = await openApp(() => undefined);
  // The user has no spins in this category, so the retry ends with the empty text instead of rows.
  await settle(() => app.store.dispatch(setStoreCategory(2)));
  await app.connection.dev('fault', { path: 'spinner/history', times: 1 });
  await settle(() => openSpinner());
  await screen.findByText('We couldn’t load this.');
  await press('TRY AGAIN');
  await screen.findByText('No spins yet');
});

test('a refused spin shows the reason, and the wheel can be spun again', async () => {
  await openWheel();
  await app.connection.dev('fault', { path: 'spinner/spin', error: 'The wheel is stuck.', times: 1 });
  await press('SPIN THE WHEEL');
  // The button has its label back, so the refusal has ended the spinning state without a prize.
  await screen.findByText('SPIN THE WHEEL');
  expect(toastSubtitles()).toEqual(['The wheel is stuck.']);
  expect(screen.queryByText("YOU'VE WON")).toBeNull();
});

test('if the phone’s clock is ahead, a free spin is refused once per visit, and then one can be bought', async () => {
  // The service's clock runs a day behind the phone's. The app therefore thinks that the free spin
  // is due again, while the service still counts the one used below.
  app = await openApp(() => undefined, { now: () => Date.now() - DAY });
  await useUpFreeSpin(app);
  await settle(() => openSpinner());
  await press('SPIN THE WHEEL');
  // The refusal teaches the app that nothing is free, so it offers a purchase. This lasts for the
  // visit only: after reopening, the free spin is tried once more.
  await screen.findByRole('button', { name: /^BUY A SPIN/ });
  await press('Back');
  await settle(() => openSpinner());
  // The wheel's button was pressed a moment ago, and without this the next press could be ignored
  // as a double tap.
  skipCooldown();
  await press('SPIN THE WHEEL');
  await press('BUY A SPIN');
  await screen.findByText("YOU'VE WON");
  // One refusal for each of the two visits. The bought spin adds none.
  expect(toastSubtitles()).toEqual(Array(2).fill('You have no spins left.'));
});

test('a prize that opens after the user has left the wheel closes by itself', async () => {
  await openWheel();
  await press('Back');
  // Stands for a prize that arrives late: there is no wheel below it any more, so it has to lead
  // back to the root of Home.
  await settle(() => openSpinnerPrize([]));
  await waitFor(() => expect(shownScreen().name).toBe(HOME_ROOT));
});

test('a spin that has become more expensive isn’t bought, but offered at the new price', async () => {
  app = await openApp(() => undefined);
  await useUpFreeSpin(app);
  const { wheels } = jest.requireActual('@service/domains/spinner/wheels');
  await settle(() => openSpinner());
  await screen.findByText('10');
  // The price rises on the service after the app has loaded and shown 10, so the app's price is
  // out of date when the button is pressed.
  wheels(app.connection.world)(1).cost = 12;
  await press('BUY A SPIN');
  await screen.findByText('12');
  expect(toastSubtitles()).toEqual(['The price has changed.']);
  // The new price has to be noticed before the order is sent, since an order would already cost
  // the user coins.
  expect(app.connection.calls.join()).not.toContain('buy-spin');
});

test('if the user leaves the wheel before the prize is shown, a toast shows it', async () => {
  await openWheel();
  await win('25 nuvcoins');
  await screen.findByText('SPIN THE WHEEL');
  // Taken now, because the link below puts another screen on top and `shownScreen` would then
  // return that one.
  const { key } = shownScreen();
  const release = holdNextAnswer('spinner/spin');
  await press('SPIN THE WHEEL');
  await settle(() => app.store.dispatch(openDeeplink({ url: 'nuvra://csgo/2022/packs' })));
  await settle(release);
  await waitFor(() => expect(wheel().spinPrize.id).toBeDefined());
  // The wheel still exists below the packs, so the prize keeps waiting for it. Only removing the
  // wheel turns the prize into a toast.
  expect(toastSubtitles()).toEqual([]);
  await settle(() => pop(key));
  await waitFor(() => expect(toastSubtitles()).toEqual(['25 nuvcoins']));
});

test.each(['refuse', 'drop'])(
  'a bought spin that failed is offered again for free (fault: %s)',
  async (kind) => {
    app = await openApp(() => undefined);
    await useUpFreeSpin(app);
    const { world } = app.connection;
    const { id } = world.users.named('collector');
    const before = world.funds.of(id).deruduvi;
    // Affects the spin but not the purchase before it, so the user has paid and still has a spin
    // left.
    await app.connection.dev('fault', { path: 'spinner/spin', kind, times: 1 });

    await settle(() => openSpinner());
    await press('BUY A SPIN');
    await screen.findByText('SPIN THE WHEEL');
    // The price of 10 was taken once. The label without a price shows that the next try uses the
    // spin already paid for.
    expect(world.funds.of(id).deruduvi).toBe(before - 10);
  },
);

test.each([
  ['and the wheel spins', 0, "YOU'VE WON"],
  ['and offered to the user if the purchase can’t be checked', 1, 'SPIN THE WHEEL'],
])('a spin is paid only once if the response is lost, %s', async (_, failedChecks, shown) => {
  // With no failed check, the app finds out by itself that the purchase went through and spins.
  // With one failed check, it can't know, so the user gets the button and presses it.
  app = await openApp(() => undefined);
  await useUpFreeSpin(app);
  const { world, calls, dev } = app.connection;
  const { id } = world.users.named('collector');
  const before = world.funds.of(id).deruduvi;
  // A prize without coins, so that the balance at the end differs from the one before by the price
  // alone.
  await win('10 boosts');
  await settle(() => openSpinner());
  await screen.findByRole('button', { name: 'BUY A SPIN' });
  // The service carries out the purchase, but its answer never reaches the app.
  await dev('fault', { path: 'spinner/buy-spin', kind: 'lose', times: 1 });
  if (failedChecks) {
    // The first request succeeds: it counts the user's spins before the purchase.
    await dev('fault', { path: 'spinner/user', kind: 'slow', seconds: 0, times: 1 });
    // Comes into effect after the fault above has been used up, so it hits the check that follows
    // the lost purchase.
    await dev('fault', { path: 'spinner/user', kind: 'drop', times: failedChecks });
  }
  await press('BUY A SPIN');
  await screen.findByText(shown);
  if (failedChecks) await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
  expect(world.funds.of(id).deruduvi).toBe(before - 10);
  // A second order would charge the user twice, so the app must check the purchase and not repeat
  // it.
  expect(calls.filter((call) => call.includes('buy-spin'))).toHaveLength(1);
});

test('a spin whose response was lost still shows its prize', async () => {
  await openWheel();
  await win('25 nuvcoins');
  await screen.findByText('SPIN THE WHEEL');
  // The app needs to know the earlier spins first. Otherwise it couldn't tell the lost spin from
  // an older one in the history.
  await waitFor(() => expect(wheel().spinHistory.spins).toBeDefined());
  await app.connection.dev('fault', { path: 'spinner/spin', kind: 'lose', times: 1 });
  await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
  expect(screen.getAllByText('25 nuvcoins').length).toBeGreaterThan(0);
});

test.each([
  ['finds the first spin', undefined],
  ['can’t check the first spin', { path: 'spinner/history', kind: 'drop', times: 1 }],
])(
  'after a second spin before the first response, the wheel can be used again if the app %s',
  async (_, fault) => {
    await openWheel();
    await screen.findByText('SPIN THE WHEEL');
    // Holds the first spin only. The second one, sent from the reopened wheel, isn't held.
    const spin = holdNextCall('spinner/spin');
    await press('SPIN THE WHEEL');
    await press('Back');
    await settle(() => openSpinner());
    await screen.findByText('SPIN THE WHEEL');
    await waitFor(() => expect(wheel().spinHistory.spins).toBeDefined());
    // Set after the history has loaded, so it catches the later request that looks for the missing
    // spin, not the one from opening the wheel.
    const heldCheck = holdNextCall('spinner/history');
    if (fault) await app.connection.dev('fault', fault);
    await press('SPIN THE WHEEL');
    await settle(spin);
    await waitFor(() => expect(toastSubtitles()).toHaveLength(1));
    await settle(heldCheck);
    // The wheel isn't stuck in its spinning state, and it knows that the free spin is gone. The
    // finished check must not add a second toast either.
    await screen.findByRole('button', { name: 'BUY A SPIN' });
    expect(toastSubtitles()).toHaveLength(1);
  },
);

test('an earlier prize that the history didn’t show yet isn’t announced', async () => {
  await openWheel();
  await screen.findByText('SPIN THE WHEEL');
  // The user spins on another phone.
  await useUpFreeSpin(app);
  await app.connection.dev('fault', { path: 'spinner/spin', kind: 'refuse', times: 1 });
  await press('SPIN THE WHEEL');
  await waitFor(() => expect(toastSubtitles()).toEqual(['Something went wrong.']));
  // The refused spin won nothing. The newer entry in the history comes from the other phone and
  // must not be taken for its prize.
  expect(wheel().spinPrize).toEqual({});
});

test('a spin that was bought while the user left the wheel waits until they are back', async () => {
  app = await openApp(() => undefined);
  await useUpFreeSpin(app);
  // Keeps the purchase open while the user leaves and returns.
  const release = holdNextAnswer('spinner/buy-spin');
  await settle(() => openSpinner());
  await press('BUY A SPIN');
  await press('Back');
  // In the meantime, the user can't buy a second spin.
  await settle(() => openSpinner());
  // The running purchase is kept in the store, not in the screen, so the newly opened wheel is
  // busy too.
  await screen.findByText('SPINNING');
  await settle(release);
  // The wheel that ordered the spin is closed, so `spinBought` returned false and nothing was
  // spun. The user starts the spin with this press.
  await press('SPIN THE WHEEL');
  await screen.findByText("YOU'VE WON");
  expect(app.connection.calls.filter((call) => call.includes('buy-spin'))).toHaveLength(1);
});

test('a bought spin isn’t used up if the user doesn’t come back', async () => {
  app = await openApp(() => undefined);
  await useUpFreeSpin(app);
  const release = holdNextAnswer('spinner/buy-spin');
  await settle(() => openSpinner());
  await press('BUY A SPIN');
  await press('Back');
  await settle(release);
  // Shows that the purchase has arrived in the app. Checking the calls any earlier would prove
  // nothing.
  await waitFor(() => expect(wheel().spinner.totalLeft).toBe(1));
  expect(app.connection.calls).not.toContainEqual(expect.stringMatching('POST spinner/spin'));
});

test('after a bought spin, the next one isn’t free, even if the service doesn’t count them', async () => {
  // The service leaves these fields out of its answers, so the app has to work out by itself that
  // the bought spin is used up.
  app = await openApp(undefined, { lean: { without: ['SpinnerUserState.totalLeft', 'SpinnerItem.images'] } });
  await useUpFreeSpin(app);
  await win('25 nuvcoins');
  await settle(() => openSpinner());
  await press('BUY A SPIN');
  await screen.findByText("YOU'VE WON");
  await press('CONTINUE');
  await screen.findByRole('button', { name: 'BUY A SPIN' });
});

test('a spin is only bought if the user can afford it, and the exact price is enough', async () => {
  app = await openApp(() => undefined);
  await useUpFreeSpin(app);
  const { world, calls } = app.connection;
  const { id } = world.users.named('collector');
  const setCoins = async (deruduvi: number) => {
    // The service changes funds by a difference, so the target is turned into one: from 25 coins
    // to 9 is a change of -16. The app then has to fetch the result, because `useSpin` compares
    // the price with the balance in the store.
    world.funds.change(id, { deruduvi: deruduvi - world.funds.of(id).deruduvi }, 'Meanwhile');
    await settle(() => app.store.dispatch(fetchUserFunds()));
    await waitFor(() => expect(app.store.getState().auth.funds?.deruduvi).toBe(deruduvi));
  };
  const orders = () => calls.filter((call) => call.startsWith('POST spinner/buy-spin'));
  // Without a price in the settings, the default price applies.
  app.store.dispatch(SET_SETTINGS({}));
  // One coin below the default price of 10, so the app refuses without sending an order.
  await setCoins(9);
  await settle(() => openSpinner());
  await press('BUY A SPIN');
  expect(toastSubtitles()).toEqual(["You can't afford an extra spin"]);
  expect(orders()).toEqual([]);

  // Exactly the price, which has to pass.
  await setCoins(10);
  skipCooldown();
  await press('BUY A SPIN');
  await waitFor(() => expect(orders()).toHaveLength(1));
});

test.each([
  ['on Home', openSpinner],
  ['in the store', openSpinnerModal],
])('“back” closes a wheel that was opened %s', async (_, open) => {
  // The wrapper calls `open` without arguments, whatever `openApp` passes to its callback.
  await openApp(() => open());
  expect(shownScreen().name).toBe('nuvra.screens.Home.SpinnerModal');
  await goBack();
  expect(shownScreen().name).toBe(HOME_ROOT);
});

test('a quest that is completed at the wheel shows once the user has left it', async () => {
  await openWheel();
  const { connection, store, user } = app;
  // A second client asks the service for a quest whose reward can be claimed, so the test uses a
  // real record and stops with an error if there is none.
  const me = await signIn(connection.service);
  const { achievements } = (await me.get<UserAchievements>(`achievements/${user.id}/user?categoryId=1`)).data;
  const quest = achievements.find(({ progress }) => progress.claimAvailable);
  if (!quest) throw new Error('No reward waits');
  await settle(() => store.dispatch(showFullScreenAchievement(quest)));
  // The achievement has to wait in its queue, as it would otherwise cover the wheel.
  expect(screen.queryByText('COLLECT REWARD')).toBeNull();
  await press('Back');
  await screen.findByText('COLLECT REWARD');
});

test('a wheel under maintenance has no button', async () => {
  app = await openApp(() => undefined);
  // Unlike a dropped request, which leads to a retry button, this error message makes the wheel
  // show its maintenance text.
  await app.connection.dev('fault', { path: 'spinner', error: 'Down for maintenance' });
  await settle(() => openSpinner());
  await screen.findByText('UNDERGOING MAINTENANCE');
  expect(screen.queryByRole('button', { name: 'SPIN THE WHEEL' })).toBeNull();
});
