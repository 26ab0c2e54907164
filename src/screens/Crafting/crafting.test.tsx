/*
 * Plays through crafting in the rendered app: a test opens a screen, presses buttons by their
 * labels, and compares what is shown with the funds, cards and slots of a simulated service.
 * `startPlan` leads to the screen on which items are chosen, and most crafts go on from there with
 * autofill and the confirmation dialog. Changing the service's data leaves the app with its old
 * state until it asks again, which is how prices and cards become outdated here. Funds have to be
 * put into the store as well if the app should know about them.
 */
import { craftingPlans } from '@service/domains/crafting/plans';
import { SLOT_TYPES, slotsOf } from '@service/domains/crafting/workshop';
import type { CraftingSlot } from '@service/records';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setSeason } from '@/core/app/operations';
import { MAIN_TABS } from '@/core/roots/tabs';
import { setUserFunds } from '@/core/session/slice';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { userItemsChanged } from '@/data/queryHooks';
import type { Funds } from '@/data/records';
import { selectTab, screen as shown } from '@/navigation/navigator';
import { openOverlay } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { analytics } from '@/platform/analytics';
import { HOUR } from '@/platform/time';
import {
  confirmBoostSlot,
  confirmCraftPlan,
  openCrafting,
  showIncompleteRequirements,
} from '@/routes/crafting';
import { FUNDS_TABS } from '@/routes/funds';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, pullDown, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { startSignedIn } from '@/testing/startSignedIn';
import { selectedByRequirement } from './CraftPlanStart/slice';

/**
 * Matches a single copy, whose label ends with a letter and a number, such as ", Common, A7".
 * Piles end with a count, such as ", Common, x3", and don't match because the x is lowercase.
 */
const COPY = /, Common, [A-Z]\d/;

/** Opens crafting, and then the screen on which the items for a plan are chosen. */
async function startPlan(name: string, ...options: Parameters<typeof startSignedIn>) {
  // The options are handed on, so a test can choose which optional fields the service sends.
  const started = await openApp(() => openCrafting(), ...options);
  await press(name);
  await press(/^START/);
  return started;
}

test('stickers can be chosen one by one, the best mint only after a warning', async () => {
  await startPlan('Album Page');
  await press('CONTINUE');
  await press('Stickers, 0/10');
  await press(/^Northwind Sticker, Common, x/);
  const copies = await screen.findAllByRole('button', { name: /^Northwind Sticker, Common, [A-Z]\d/ });
  // With just two copies, choosing the worst leaves one that is both the best and the last. The
  // test expects the warning about the mint in that case.
  expect(copies).toHaveLength(2);
  const [worst, best] = copies;
  if (!worst || !best) throw new Error('No copies');

  await settle(() => fireEvent.press(worst));
  await screen.findByText('DONE (1/10 SELECTED)');
  await settle(() => fireEvent.press(best));
  await screen.findByText(/^This is your best mint/);
  await press('CANCEL');
  // Cancelling the warning must leave the selection as it was.
  expect(screen.getByText('DONE (1/10 SELECTED)')).toBeTruthy();
  // The same copy is pressed again right away, and a cooldown must not swallow the press.
  skipCooldown();
  await settle(() => fireEvent.press(best));
  await press('CONTINUE');
  await press('DONE (2/10 SELECTED)');
  await screen.findByRole('button', { name: 'Stickers, 2/10' });
});

test('the user can open a plan from the Library, fill and clear it, and open the shop from each balance', async () => {
  const { store } = await openApp(() => selectTab(MAIN_TABS, 'LibraryTab'));
  // Shows the season that the plan's cards belong to. Otherwise, the requirement would list cards
  // of another season.
  await settle(() => store.dispatch(setSeason('2022')));
  await press('CRAFTING');
  await press('Uncommon Player');
  await press('START');
  await press('AUTOFILL');
  await press('Common, 5/5');
  // Once the requirement is fulfilled, only chosen items are shown, so that they can be deselected.
  const piles = await screen.findAllByRole('button', { name: /, Common, x\d+\+?$/ });
  const [count, ...others] = screen.getAllByText(/^\d SELECTED$/);
  // There are as many selection counts as piles, so no pile without a chosen copy is listed.
  expect(piles).toHaveLength(1 + others.length);
  await settle(() => fireEvent.press(piles[0] ?? screen.root));
  const copies = await screen.findAllByRole('button', { name: COPY, disabled: false });
  // Inside a pile, the copies that can be pressed are the chosen ones, and there are as many as
  // its count says.
  expect(`${copies.length} SELECTED`).toBe(count?.props.children);
  await press('DONE (5/5 SELECTED)');
  skipCooldown();
  await press('CLEAR SELECTIONS');
  await screen.findByRole('button', { name: 'Common, 0/5' });
  expect(screen.getByRole('button', { name: /^BEGIN CRAFT/ })).toBeDisabled();

  skipCooldown();
  await press('AUTOFILL');
  await screen.findByRole('button', { name: 'Common, 5/5' });
  // Leaving the plan discards the selection, so it is empty when the plan is started again.
  await press('Back');
  await press('START');
  await screen.findByRole('button', { name: 'Common, 0/5' });

  const { silvercoins = 0, craftingcoins = 0, deruduvi = 0 } = store.getState().auth.funds ?? {};
  for (const [balance, activeTab] of [
    [silvercoins, FUNDS_TABS.silvercoins],
    [craftingcoins, FUNDS_TABS.boosts],
    [deruduvi, FUNDS_TABS.deruduvi],
  ] as const) {
    // The balances are found by their text, which has thousands separators, such as "1,500".
    await press(balance.toLocaleString());
    expect(shownScreen()).toMatchObject({ name: 'nuvra.funds.screens.home', props: { activeTab } });
    await press('Close');
  }
});

test('a craft that takes a while starts at the current price, and its plan closes', async () => {
  const { connection, store, user } = await startPlan('Uncommon Player');
  const { funds } = connection.world;
  const { silvercoins, craftingcoins } = funds.of(user.id);
  await press('AUTOFILL');
  await press('Common, 5/5');
  await press('DONE (5/5 SELECTED)');
  // Read before the dialog opens, because the shown screen is still that of the plan. Its key
  // tells the dialog which screen to close once the craft has started.
  const { key, props } = shownScreen();
  const { plan } = props as ScreenProps['nuvra.crafting.screens.CraftPlanStart'];
  const { selected } = store.getState().screens.crafting.CraftPlanStart;
  const entityIdsByRequirement = selectedByRequirement(plan, selected);
  // Opens this dialog directly, with the same plan and items that the screen holds.
  await settle(() => confirmCraftPlan({ plan, entityIdsByRequirement, rootComponentId: key }));

  const [current] = craftingPlans(connection.world);
  // The dialog was opened with the old price, so the service refuses the first press, and the
  // dialog then shows 123.
  if (current) current.silvercoinCost = 123;
  await press('START CRAFT');
  await screen.findAllByText('123');
  skipCooldown();
  // The service carries out the craft, but its response is lost. The app has to find the new slot
  // instead of sending the craft again.
  await connection.dev('fault', { path: 'crafting/plans/1', kind: 'lose', times: 1 });
  await press('START CRAFT');
  await screen.findByRole('button', { name: 'Open, Uncommon Player' });
  expect(shownScreen().name).toBe('nuvra.crafting.screens.Home');
  // 123 was paid exactly once, and no boosts were spent on opening the craft.
  expect(funds.of(user.id)).toMatchObject({ silvercoins: silvercoins - 123, craftingcoins });
});

test('a crafting slot is bought once, even if the first try was refused', async () => {
  const [slotType] = SLOT_TYPES;
  if (!slotType) throw new Error('No slot');
  // Opened as an overlay of its own, so the test doesn't depend on where the crafting screen
  // offers the slot.
  const slotQuestion = shown('nuvra.screens.crafting.ConfirmBuySlot', { slotType });
  const { connection, store, user } = await openApp(() => openOverlay(slotQuestion));
  const { funds } = connection.world;
  const { deruduvi } = funds.of(user.id);
  // The refusal comes with a message, which the toast must show as it is. It applies to one
  // request, so the second press goes through.
  await connection.dev('fault', { path: 'crafting/slot-types/*', error: 'Not now.', times: 1 });
  await press('PURCHASE');
  await waitFor(() => expect(store.getState().notifications).toMatchObject([{ subtitle: 'Not now.' }]));
  skipCooldown();
  await press('PURCHASE');
  await waitFor(() => expect(screen.queryByText('Confirm Slot Purchase')).toBeNull());
  // The refused try must not have cost anything.
  expect(funds.of(user.id).deruduvi).toBe(deruduvi - slotType.nuvcoinCost);
});

test('cards of another season are listed once the user has switched to it', async () => {
  const { store } = await startPlan('Uncommon Player');
  // The plan still asks for cards of 2022, so its cards are now from another season than the one
  // chosen in the app.
  await settle(() => store.dispatch(setSeason('2021')));
  await press('Common, 0/5');
  // The count is optional in this pattern, so it finds a card's tile with or without one.
  const [template] = await screen.findAllByRole('button', { name: /, Common(, x\d+\+?)?$/ });
  if (!template) throw new Error('No cards');
  await settle(() => fireEvent.press(template));
  await screen.findByText(/^These cards are from another season/);
  await press('CHANGE SEASON');
  await press('Season 2022');
  await screen.findAllByRole('button', { name: COPY });
});

test('a requirement shows its season only if it has one', async () => {
  await startPlan('Uncommon Player', { lean: { without: ['CraftingRequirement.theme'] } });
  // Waits until the requirement is shown. Before that, the season would be missing for the wrong
  // reason.
  await screen.findByRole('button', { name: 'Common, 0/5' });
  expect(screen.queryByText(/^SEASON/)).toBeNull();
});

test('with too few silver coins, the dialog says so and the craft can’t be started', async () => {
  const { store } = await startPlan('Uncommon Player');
  const { funds } = store.getState().auth;
  // One coin less than the price of 100. Only the store is changed, so it is the app that has to
  // notice, not the service.
  await settle(() => store.dispatch(setUserFunds({ ...funds, silvercoins: 99 } as Funds)));
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  await screen.findByText('You only have');
  expect(screen.getByRole('button', { name: 'CRAFT NOW' })).toBeDisabled();
});

/**
 * Optional fields that the service leaves out unless a test asks for them. With them, the dialog
 * can show the price of opening and the time before the craft starts.
 */
const PRICE_AND_DURATION = { more: ['CraftingPlan.craftingcoinInstantCost', 'CraftingPlan.duration'] };

/** Opens the confirmation dialog of a craft for a user who has too few boosts to open it. */
async function askWithBoosts(craftingcoins: number, lean: object) {
  const started = await startPlan('Uncommon Player', { lean });
  const { connection, store, user } = started;
  const { funds } = connection.world;
  // `change` takes a difference. To get from 50 boosts to 19, it has to be -31.
  funds.change(user.id, { craftingcoins: craftingcoins - funds.of(user.id).craftingcoins }, 'Spent');
  // The store gets a copy, so that later changes to the service's funds don't reach it unnoticed.
  await settle(() => store.dispatch(setUserFunds({ ...funds.of(user.id) })));
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  await screen.findByText('You don’t have enough boosts to open it right away.');
  return started;
}

// 19 is one boost short of the price of 20. In the second row, the app doesn't know the price, and
// so shows no time either.
test.each([
  ['and when the craft will be ready', 19, PRICE_AND_DURATION, ['Ready in 00:10:00']],
  ['even if the plan doesn’t include the price', 0, {}, []],
])('without enough boosts, the dialog says so, %s, and the craft starts', async (...row) => {
  const [, boosts, lean, readyIn] = row;
  const { connection, user } = await askWithBoosts(boosts, lean);
  // The text consists of several children, which are joined before they are compared.
  expect(screen.queryAllByText(/^Ready in/).map(({ props }) => props.children.join(''))).toEqual(readyIn);
  await press('START CRAFT');
  await screen.findByRole('button', { name: 'Open, Uncommon Player' });
  expect(shownScreen().name).toBe('nuvra.crafting.screens.Home');
  expect(slotsOf(connection.world, user.id)).toHaveLength(1);
  // The craft must be started by itself, not with the request that also opens it.
  expect(connection.calls.join()).not.toContain('open-instant');
});

test('boosts that arrive while a craft starts aren’t spent without asking', async () => {
  const { connection, store, user } = await askWithBoosts(0, PRICE_AND_DURATION);
  const { funds } = connection.world;
  // Keeps the craft under way while the boosts arrive.
  const answer = holdNextAnswer('crafting/plans/1');
  await press('START CRAFT');
  // 50 boosts would be enough for the price of 20. The user agreed to a craft that stays closed,
  // though, so the app has to ask.
  funds.change(user.id, { craftingcoins: 50 }, 'Won');
  await settle(() => store.dispatch(setUserFunds({ ...funds.of(user.id) })));
  await settle(answer);
  await screen.findByText('Confirm Skip');
  // Nothing has been taken before the user answers.
  expect(funds.of(user.id).craftingcoins).toBe(50);
});

test.each([
  ['is free to open', { craftingcoinInstantCost: 0 }],
  ['takes no time', { craftingcoinInstantCost: 0, duration: 0 }],
])('a craft that %s is opened without asking again', async (_, change) => {
  const { connection } = await startPlan('Uncommon Player');
  // Changes the service's plan after the app has loaded it. The app learns that opening is free
  // from the craft itself.
  Object.assign(craftingPlans(connection.world)[0] ?? {}, change);
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  await press('CRAFT NOW');
  // Getting here without answering "Confirm Skip" shows that the user wasn't asked again.
  await screen.findByText('SKIP ANIMATION');
});

test('if the second press finds the first craft ready, a toast says that nothing new was sent, and the user can open it', async () => {
  const { connection, toasts, user } = await startPlan('Uncommon Player');
  const [plan] = craftingPlans(connection.world);
  // In seconds, so the craft is ready almost as soon as the late request arrives.
  if (plan) plan.duration = 0.1;
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  await connection.dev('fault', { path: 'crafting/plans/1', kind: 'late', seconds: 0.1, times: 1 });
  await press('CRAFT NOW');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  // Otherwise, the app might find the craft before the second press.
  await connection.dev('fault', { path: 'crafting/user-slots', kind: 'drop' });
  const end = () => Date.parse(slotsOf(connection.world, user.id)[0]?.end ?? '');
  // Repeats until the craft exists and its end has passed, so that the second press finds it
  // ready.
  await waitFor(() => expect(end()).toBeLessThan(Date.now()));
  // The fault on the slots has no limit. Unless it is removed, the second press couldn't find the
  // first craft either.
  await connection.dev('clear-faults');
  skipCooldown();
  await press('CRAFT NOW');
  await press('OPEN');
  expect(toasts()[1]).toBe(`Craft started successfully: ${notRepeatedText()}`);
  await screen.findByText('SKIP ANIMATION');
  // The one craft has been opened and no second one was started.
  expect(slotsOf(connection.world, user.id)).toEqual([]);
});

/** Adds a craft that will be ready after `readyIn` milliseconds. */
function addCraft({ connection: { world }, user }: Awaited<ReturnType<typeof openApp>>, readyIn: number) {
  const [plan] = craftingPlans(world);
  if (!plan) throw new Error('No plan');
  // A negative `readyIn` makes the craft ready already. The start is always an hour ago, so
  // `readyIn` must be greater than `-HOUR` or equal to it.
  const slot = { id: 99, start: world.clock.date(-HOUR), end: world.clock.date(readyIn), plan };
  (slotsOf(world, user.id) as CraftingSlot[]).push(slot);
  // The same object that the service now holds, so a test can pass it to a dialog.
  return slot;
}

test('a ready craft opens with one press, for free', async () => {
  // Signs in without opening a screen, so the craft is there before the crafting screen first
  // loads.
  const started = await openApp(() => undefined);
  const { connection, user } = started;
  addCraft(started, -HOUR);
  // A copy, because comparing the service's funds with themselves would prove nothing.
  const before = { ...connection.world.funds.of(user.id) };
  await settle(() => openCrafting());
  const answer = holdNextAnswer('crafting/slots/99/open');
  await press('Open, Uncommon Player');
  // While the request is under way, the button can't be pressed a second time.
  expect(screen.getByRole('button', { name: 'Open, Uncommon Player' })).toBeDisabled();
  await settle(answer);
  await screen.findByText('SKIP ANIMATION');
  expect(connection.world.funds.of(user.id)).toEqual(before);
});

test('a craft that becomes ready while its dialog is open can be opened for free', async () => {
  const started = await openApp(() => undefined);
  const { connection, user } = started;
  // Ready in 3 seconds, so the dialog first offers to skip the wait.
  const slot = addCraft(started, 3000);
  const before = { ...connection.world.funds.of(user.id) };
  await settle(() => confirmBoostSlot(slot));
  await screen.findByText('Confirm Skip');
  // The dialog has to change by itself, without a press or a new screen.
  await screen.findByText('Ready to Open');
  expect(screen.queryByText('Confirm Skip')).toBeNull();
  await press('OPEN');
  await screen.findByText('SKIP ANIMATION');
  expect(connection.world.funds.of(user.id)).toEqual(before);
});

test('if the price of a craft has changed, the craft is refused and the dialog shows the new price', async () => {
  const { connection } = await startPlan('Uncommon Player');
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  const [plan] = craftingPlans(connection.world);
  // Changed after the dialog has shown the old price, so the user has agreed to an amount that is
  // no longer right.
  if (plan) plan.silvercoinCost = 123;
  await press('CRAFT NOW');
  expect((await screen.findAllByText('123')).length).toBeGreaterThan(0);
  // The dialog stays usable, so the user can accept the new price.
  expect(screen.getByRole('button', { name: 'CRAFT NOW' })).toBeEnabled();
});

test('if the price of opening a craft has risen, the user is asked again before paying', async () => {
  // Lets the dialog show the price of opening before the craft, so the user agrees to 20.
  const lean = { more: ['CraftingPlan.craftingcoinInstantCost'] };
  const { connection, user } = await startPlan('Uncommon Player', { lean });
  const { funds } = connection.world;
  const { craftingcoins } = funds.of(user.id);
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  await screen.findByText('20');
  const [plan] = craftingPlans(connection.world);
  if (plan) plan.craftingcoinInstantCost = 200;
  await press('CRAFT NOW');
  await screen.findByText('Confirm Skip');
  await screen.findByText('200');
  // The craft has started, but no boosts are taken at the new price until the user agrees to it.
  expect(funds.of(user.id)).toMatchObject({ craftingcoins });
  await press('SKIP');
  await waitFor(() => expect(funds.of(user.id)).toMatchObject({ craftingcoins: craftingcoins - 200 }));
});

test('the price of skipping a craft stays up to date, and SKIP is enabled only if the user can pay it', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  const { world } = connection;
  const [crafted] = craftingPlans(world);
  if (!crafted) throw new Error('No plan');
  // A copy of the plan, so that its price and duration can be changed for this craft alone.
  const plan = { ...crafted, duration: 10, craftingcoinInstantCost: 100 };
  const slot = { id: 99, start: world.clock.date(), end: world.clock.date(10_000), plan };
  (slotsOf(world, user.id) as CraftingSlot[]).push(slot);
  const { funds } = store.getState().auth;
  // 85 boosts are too few for the full price of 100. They suffice once 8.5 of the 10 seconds are
  // left, which is why SKIP is first disabled and then enabled.
  await settle(() => store.dispatch(setUserFunds({ ...funds, craftingcoins: 85 } as Funds)));
  await settle(() => confirmBoostSlot(slot));
  const isSkipEnabled = (disabled: boolean) => screen.findByRole('button', { name: 'SKIP', disabled });
  await isSkipEnabled(true);
  await isSkipEnabled(false);
  // With 8 seconds left, this makes the price 4000, far more than 85.
  plan.craftingcoinInstantCost = 5000;
  await settle(userItemsChanged);
  await isSkipEnabled(true);
});

test('autofill takes the remaining duplicates if others have been sold or listed in the meantime', async () => {
  const { connection, user } = await startPlan('Uncommon Player');
  // Waits until the app has counted the cards, so that the changes below make its numbers
  // outdated.
  await screen.findByText('0/5');
  const { cards } = connection.world.items;
  const [requirement] = craftingPlans(connection.world)[0]?.requirements ?? [];
  // Copied into new arrays, because cards are removed from the service while the piles are gone
  // through.
  const piles = requirement?.entityTemplateIds.map((id) => [...cards.copies(user.id, id)]) ?? [];
  // The largest piles come first, so that the first five are those most likely to have a second
  // copy to put on the market.
  piles.sort((one, other) => other.length - one.length);
  for (const [index, [first, listed, ...sold]] of piles.entries()) {
    if (first) first.status = 'available';
    // For each of the first five cards, one more copy is on the market.
    if (listed && index < 5) listed.status = 'market';
    // The first five piles keep one available copy and one on the market, the others a single
    // copy. The listed copy stays with the user, so the available one counts as a duplicate, which
    // gives exactly the 5 that are needed.
    for (const card of index < 5 ? sold : [listed, ...sold]) if (card) cards.remove(card);
  }
  await press('AUTOFILL');
  await screen.findByText('5/5');
});

test('a card that is chosen for one requirement can’t be chosen for another', async () => {
  const { connection, store } = await openApp(() => undefined);
  const [plan] = craftingPlans(connection.world);
  const [requirement] = plan?.requirements ?? [];
  if (!plan || !requirement) throw new Error('No plan');
  // A second requirement that accepts the same cards. It needs its own id, because the selection
  // is stored by requirement.
  plan.requirements.push({ ...requirement, id: 99, count: 2 });
  await settle(() => store.dispatch(setSeason('2022')));
  await settle(() => openCrafting());
  await press('Uncommon Player');
  await press('START');

  const labels = async (name: RegExp) => {
    const tiles = await screen.findAllByRole('button', { name });
    return tiles.map(({ props }) => props.accessibilityLabel as string);
  };
  await press('Common, 0/5');
  // A pattern without a plus sign, since the exact count is needed below.
  const [pile = ''] = await labels(/, Common, x\d+$/);
  await press(pile);
  const [worst = '', ...others] = await labels(COPY);
  await press(worst);
  await press('DONE (1/5 SELECTED)');
  await press('Common, 0/2');
  // The copy chosen for the first requirement is missing from the pile here, so "x4" becomes "x3".
  await press(pile.replace(/\d+$/, (count) => `${Number(count) - 1}`));
  // The remaining copies are listed in the same order, without the one that was chosen.
  expect(await labels(COPY)).toEqual(others);
  await press('DONE (0/2 SELECTED)');

  await press('AUTOFILL');
  await screen.findByText('2/2');
  const { selected } = store.getState().screens.crafting.CraftPlanStart;
  const ids = Object.values(selected).flatMap((byTemplate) => Object.values(byTemplate).flat());
  // 5 + 2 items are needed. If a copy were used for both requirements, the set would have fewer
  // than 7 ids.
  expect(new Set(ids).size).toBe(7);
});

// `lastAnswer` is the button with which the user agrees to pay the boosts: in the first dialog if
// the price is known by then, otherwise in a second one.
test.each([
  [
    'together with the craft if the plan includes it',
    { more: ['CraftingPlan.craftingcoinInstantCost'] },
    'CRAFT NOW',
  ],
  ['after the craft has started otherwise', {}, 'SKIP'],
])('the user is asked about the price of opening the craft %s', async (_, lean, lastAnswer) => {
  const { connection, user } = await startPlan('Uncommon Player', { lean });
  const { funds } = connection.world;
  const { silvercoins, craftingcoins } = funds.of(user.id);
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  await press('CRAFT NOW');
  if (lastAnswer === 'SKIP') {
    await screen.findByText('Confirm Skip');
    // The silver coins are paid when the craft starts, the boosts only after the second question.
    expect(funds.of(user.id)).toMatchObject({ silvercoins: silvercoins - 100, craftingcoins });
    await press('SKIP');
  }
  await press('SKIP ANIMATION');
  await screen.findByText('Swipe To View Next Item');
  expect(funds.of(user.id)).toMatchObject({
    silvercoins: silvercoins - 100,
    craftingcoins: craftingcoins - 20,
  });
});

const nothing = async () => undefined;
const openAnotherDialog = () => settle(showIncompleteRequirements);
const goToMarket = () => press('GO TO MARKET');
/**
 * Returns a function, so that nothing is pressed until the test reaches that step.
 */
const closeAnd = (goOn: () => Promise<void>) => async () => {
  await press('CLOSE');
  await goOn();
};

// The prize is shown if the user ends up on the plan's screen, even after closing a dialog there.
// Users who have moved on to another screen get a toast, so that the video doesn't interrupt them.
test.each([
  ['closes the dialog', closeAnd(nothing), nothing, true],
  ['closes the dialog and opens another', closeAnd(openAnotherDialog), () => press('CLOSE'), true],
  ['closes the dialog and goes to the market from another', closeAnd(openAnotherDialog), goToMarket, false],
  ['goes to the market from a dialog above the first one', openAnotherDialog, goToMarket, false],
  ['closes the dialog and goes back', closeAnd(() => press('Back')), nothing, false],
  ['closes the dialog and chooses more cards', closeAnd(() => press('Common, 0/5')), nothing, false],
])('a user who %s while the craft is being opened sees the prize or a toast', async (...row) => {
  const [, goOn, goOnAfterwards, isShown] = row;
  const lean = { more: ['CraftingPlan.craftingcoinInstantCost'] };
  const { connection, store } = await startPlan('Uncommon Player', { lean });
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  const answer = holdNextAnswer('open-instant');
  await press('CRAFT NOW');
  // The request must have been sent before the user does anything else, or closing the dialog
  // might come before the craft.
  await waitFor(() => expect(connection.calls.join()).toContain('open-instant'));
  await goOn();
  await settle(answer);
  // Some users leave only after the answer has arrived, while another dialog is still open.
  await goOnAfterwards();
  await waitFor(() => {
    const toasts = store.getState().notifications.map(({ title }) => title);
    const isVideoOnTop = shownScreen().name === 'nuvra.packs.screens.OpenPackAnimation';
    // Compared together, because the user must get either the video or the toast, never both or
    // neither.
    expect([isVideoOnTop, toasts]).toEqual([isShown, isShown ? [] : ['Your craft has been opened']]);
  });
});

// Without a name from the service, the list falls back to a general label.
test.each([
  ['Uncommon Player', {}],
  ['Crafting Slot', { without: ['CraftedPlan.name'] }],
])(
  'an unopened craft is listed above the plans as "%s", and the next craft is a separate one',
  async (name, lean) => {
    const { connection, user } = await startPlan('Uncommon Player', { lean });
    // Runs twice. The string only provides the number of rounds.
    for (const _ of 'ab') {
      await press('AUTOFILL');
      await press(/^BEGIN CRAFT/);
      await press('CRAFT NOW');
      await screen.findByText('Confirm Skip');
      // Declines to pay for opening, which leaves the craft in its slot. The next round must start
      // a new craft instead of finding this one.
      await press('CANCEL');
      skipCooldown();
    }
    expect(slotsOf(connection.world, user.id)).toHaveLength(2);
    await settle(() => openCrafting());
    expect(await screen.findAllByRole('button', { name: `Open, ${name}` })).toHaveLength(2);
  },
);

test('analytics events follow a craft from opening the screen to the prize', async () => {
  // Set up before the app opens, because the first event is sent when crafting opens. The spy
  // still calls the real method.
  const send = jest.spyOn(analytics, 'send');
  await startPlan('Uncommon Player', { lean: { more: ['CraftingPlan.craftingcoinInstantCost'] } });
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  await press('CRAFT NOW');
  await screen.findByText('SKIP ANIMATION');
  // Other events are filtered out, so only the crafting events and their order count.
  expect(send.mock.calls.map(([name]) => name).filter((name) => /craft/i.test(name))).toEqual([
    'crafting_fusionLanding',
    'crafting_tapPlan',
    'crafting_selectCraftingType',
    'crafting_cardSelectionConfirmed',
    'crafting_collected',
    'transaction_craftInstantPurchase',
  ]);
});

test('unopened crafts are listed above the plans, the first one to be ready on top', async () => {
  const { connection, user } = await openApp(() => undefined);
  const { clock } = connection.world;
  const slots = slotsOf(connection.world, user.id) as CraftingSlot[];
  for (const [index, plan] of craftingPlans(connection.world).slice(0, 2).entries()) {
    // The first plan's craft is ready after 1 hour, the second one's after 2.
    slots.push({ id: index + 1, start: clock.date(), end: clock.date((index + 1) * HOUR), plan });
  }
  // Only the user's crafts are refused, so the plans must still appear next to the error.
  await connection.dev('fault', { path: 'crafting/user-slots', kind: 'refuse' });
  await settle(() => openCrafting());
  await screen.findByRole('button', { name: 'Uncommon Player' });
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  const waiting = () =>
    screen.queryAllByRole('button', { name: /^Open, / }).map(({ props }) => props.accessibilityLabel);
  await waitFor(() => expect(waiting()).toEqual(['Open, Uncommon Player', 'Open, Superior Player']));

  // Removes the craft from the service alone. The app shows it until the list is pulled down.
  slots.shift();
  await pullDown();
  await waitFor(() => expect(waiting()).toEqual(['Open, Superior Player']));
});

test('while a craft is sent, its dialog keeps showing what the user has confirmed', async () => {
  const lean = { more: ['CraftingPlan.craftingcoinInstantCost'] };
  const { connection, store, user } = await startPlan('Uncommon Player', { lean });
  const { funds } = connection.world;
  // Leaves exactly the price of the craft, so paying brings the balance to 0.
  funds.change(user.id, { silvercoins: 100 - funds.of(user.id).silvercoins }, 'Spent');
  await settle(() => store.dispatch(setUserFunds({ ...funds.of(user.id) })));
  await press('AUTOFILL');
  await press(/^BEGIN CRAFT/);
  const answer = holdNextAnswer('open-instant');
  await press('CRAFT NOW');
  // The payment has reached the store although the answer to opening is still held. From here on,
  // the user couldn't afford the craft again.
  await waitFor(() => expect(store.getState().auth.funds?.silvercoins).toBe(0));
  expect(screen.getAllByText(/^x\d$/).length).toBeGreaterThan(0);
  // The dialog must not judge the confirmed craft by the new balance.
  expect(screen.queryByText('You only have')).toBeNull();
  await settle(answer);
  await screen.findByText('SKIP ANIMATION');
});

test('the user’s crafts are refetched whenever crafting opens', async () => {
  const { connection } = await openApp(() => openCrafting());
  await screen.findByText('Uncommon Player');
  await press('Close');
  const reads = () => connection.calls.filter((call) => call.startsWith('GET crafting/user-slots')).length;
  // Counted after the first visit, so the comparison shows exactly one more request for the
  // second.
  const before = reads();
  await settle(() => openCrafting());
  await waitFor(() => expect(reads()).toBe(before + 1));
});

// The market button is tried in a second round, because the first checks that the duplicates found
// stay selected after closing the dialog.
test('if there are too few duplicates, autofill selects them and offers to open the market', async () => {
  await startPlan('Album Page');
  await press('CONTINUE');
  await press('AUTOFILL');
  await screen.findByText('Autofill Failed');
  await press('CLOSE');
  await screen.findByText(/^[1-9]\/10$/);
  skipCooldown();
  await press('AUTOFILL');
  await press('GO TO MARKET');
  await screen.findByText('Marketplace');
  // Going to the market also leaves the plan's screen.
  expect(screen.queryByText('REQUIRED ITEMS')).toBeNull();
});

test('without a connection, crafting shows only one error', async () => {
  const { connection } = await openApp(() => undefined);
  // Covers the plans and the user's crafts alike, so both fail to load.
  await connection.dev('fault', { path: 'crafting/*', kind: 'drop' });
  await settle(() => openCrafting());
  // `findByText` fails if the text appears more than once, so this also checks that there is a
  // single error.
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'Uncommon Player' });
});

test('materials that haven’t loaded don’t count as missing', async () => {
  const { connection } = await openApp(() => openCrafting());
  // Set up after the list of plans has been requested, and limited to what belongs to this plan.
  // After two dropped requests the fault is used up, so trying again works without clearing it.
  await connection.dev('fault', { path: 'crafting/plans/1/*', kind: 'drop', times: 2 });
  await press('Uncommon Player');
  await screen.findByText('We couldn’t load this.');
  // Unknown materials must not be treated like an empty collection.
  expect(screen.queryByText('REQUIREMENTS NOT MET')).toBeNull();
  await press('TRY AGAIN');
  await waitFor(() => expect(screen.getByRole('button', { name: 'START' })).toBeEnabled());
});
