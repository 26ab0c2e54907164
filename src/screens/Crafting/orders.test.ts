/*
 * Drives whole craft-and-open orders through the app's store against a service whose records the
 * tests can read and change, then compares what the service has taken with what the user is told.
 * `prepare` signs in, picks a plan and fitting cards, and returns helpers that share one store,
 * one service and one list of outcomes. A typical test arranges a fault or a change in the
 * service's world, calls `craft`, waits for an outcome or a notice, and then checks `spent`. Where
 * a test crafts again after a failure, it first waits for `isIdle`, so that the first try has
 * settled.
 */
import { craftingPlans } from '@service/domains/crafting/plans';
import { slotsOf } from '@service/domains/crafting/workshop';
import type { CraftingSlot } from '@service/records';
import { waitFor } from '@testing-library/react-native';
import type { CraftingPlan } from '@/data/records';
import { setTransport, transport } from '@/platform/http';
import { MINUTE } from '@/platform/time';
import { startSignedIn } from '@/testing/startSignedIn';
import { craftPlanInstant } from './ConfirmCraftInstant/craftPlanInstant';
import { autofill } from './CraftPlanStart/autofill';
import { resetSelected, toggleSelectItem } from './CraftPlanStart/slice';
import { setBegun } from './Home/slice';

/**
 * The price of one craft that is opened at once. `boosts` are crafting coins and double as the
 * default opening price; `cards` is also how many cards `prepare` hands in.
 */
const CRAFT = { silver: 100, boosts: 20, cards: 5 };

async function prepare(...options: Parameters<typeof startSignedIn>) {
  const { connection, store, user } = await startSignedIn(...options);
  const { funds, items } = connection.world;
  // Asks the service directly with the signed-in user's token, and unwraps `data` from the answer.
  const call = async <Data>(path: string): Promise<Data> => {
    const { jwt = '' } = store.getState().auth;
    const request = new Request(`http://localhost:4000/api/v1/${path}`, { headers: { 'X-User-JWT': jwt } });
    return (await (await connection.service.fetch(request)).json()).data;
  };
  const { plans } = await call<{ plans: CraftingPlan[] }>('crafting/plans?categoryId=1');
  const plan = plans.find(({ name }) => name === 'Uncommon Player');
  const [requirement] = plan?.requirements ?? [];
  // Ends the setup here if the plan is missing, and narrows both values for the closures below.
  if (!plan || !requirement) throw new Error('No plan');

  const given = items.cards
    .of(user.id)
    .filter(
      (card) => card.status === 'available' && requirement.entityTemplateIds.includes(card.cardTemplateId),
    )
    .slice(0, CRAFT.cards);
  // The baseline for `spent`. Spreading the funds fixes the balances at this moment, so later
  // changes to the record can't shift it.
  const start = { ...funds.of(user.id), cards: items.cards.of(user.id).length };
  const outcomes: string[] = [];
  return {
    connection,
    store,
    user,
    requirement,
    given,
    /** The ids of all chosen items. */
    selected: () =>
      Object.values(store.getState().screens.crafting.CraftPlanStart.selected)
        .flatMap((byTemplate) => Object.values(byTemplate))
        .flat(),
    // Doesn't wait for the order; tests watch `outcomes` or `notices` instead. Every call hands in
    // the same plan and the same cards, so a second call is the user trying again.
    craft: (openingPrice: number | undefined = CRAFT.boosts) =>
      void store.dispatch(
        craftPlanInstant({
          plan,
          entityIdsByRequirement: { [requirement.id]: given.map(({ id }) => id) },
          openingPrice,
          onStarted: () => outcomes.push('started'),
          onOpened: () => outcomes.push('opened'),
          onGone: () => outcomes.push('gone'),
        }),
      ),
    outcomes,
    /** What the service has taken and given since the start. */
    spent: () => {
      // Positive numbers were taken, and a card that was won offsets one that was handed in: 5
      // cards used and 1 received gives 4.
      const now = funds.of(user.id);
      return {
        silver: start.silvercoins - now.silvercoins,
        boosts: start.craftingcoins - now.craftingcoins,
        cards: start.cards - items.cards.of(user.id).length,
      };
    },
    // Compares the app's own balance with the service's, and retries because the app may learn of
    // it later.
    knowsBalance: () => waitFor(() => expect(store.getState().auth.funds).toEqual(funds.of(user.id))),
    // Title and subtitle are joined, so a pattern with `^` checks the title, while one without may
    // match the subtitle.
    notices: () => store.getState().notifications.map(({ title, subtitle }) => `${title}: ${subtitle}`),
    isIdle: () => waitFor(() => expect(store.getState().screens.crafting.Home.loading).toBe(0)),
  };
}

const NOTHING = { silver: 0, boosts: 0, cards: 0 };
/**
 * The craft is paid for but not opened: 100 silver and 5 cards are gone, no boosts.
 */
const CRAFTED = { ...CRAFT, boosts: 0 };
/** The prize is a card too. */
const OPENED = { ...CRAFT, cards: CRAFT.cards - 1 };

const PLAN = 'crafting/plans/1';
const SLOTS = 'crafting/user-slots';
/**
 * The star has to cover the slot's id and the action behind it, as in
 * `crafting/slots/7/open-instant`.
 */
const OPENING = 'crafting/slots/*';
/** In front of a fault: this call still finds its way. */
const READ: [string, string, number] = [SLOTS, 'slow', 0];

// `first` is what has been spent after the first try, and `outcome` is the single outcome after at
// most two. For a refused opening, the first try spends 100 silver and 5 cards. The second opens
// the waiting craft for 20 boosts, so the total is 100, 20 and 4 cards, not 200 silver.
test.each<
  [
    what: string,
    faults: [path: string, kind: string, seconds?: number][],
    first: object,
    notice: RegExp | undefined,
    outcome: string,
  ]
>([
  ['a craft', [], OPENED, undefined, 'opened'],
  ['a refused craft', [[PLAN, 'refuse']], NOTHING, /^Failed to craft plan: Something went wrong/, 'opened'],
  ['an order that never arrives', [[PLAN, 'drop']], NOTHING, /Nothing has changed/, 'opened'],
  ['a craft whose answer is lost', [[PLAN, 'lose']], OPENED, undefined, 'opened'],
  [
    'a refused opening',
    [[OPENING, 'refuse']],
    CRAFTED,
    /^Failed to craft plan instantly: Something/,
    'opened',
  ],
  ['an opening that never arrives', [[OPENING, 'drop']], CRAFTED, /Nothing has changed/, 'opened'],
  ['an opening whose answer is lost', [[OPENING, 'lose']], OPENED, /in your library/, 'gone'],
  [
    'a craft whose answer and slot are lost',
    [[PLAN, 'lose'], READ, [SLOTS, 'drop']],
    CRAFTED,
    /nothing is paid for twice/,
    'opened',
  ],
  ['a craft whose slot is lost', [READ, [SLOTS, 'drop']], CRAFTED, /^Your craft waits for you/, 'opened'],
  [
    'an opening whose answer and slot are lost',
    [[OPENING, 'lose'], READ, READ, [SLOTS, 'drop']],
    OPENED,
    /nothing is paid for twice/,
    'gone',
  ],
])('%s, tried until it succeeds, happens once', async (_, faults, first, notice, outcome) => {
  const { connection, craft, isIdle, spent, notices, outcomes, knowsBalance } = await prepare();
  // The order matters, since each fault is used up by one call. Two `READ`s before a drop let two
  // reads of the slots through and lose the third.
  for (const [path, kind, seconds] of faults) {
    await connection.dev('fault', { path, kind, seconds, times: 1 });
  }
  craft();
  await waitFor(() => expect([...outcomes, ...notices()]).not.toEqual([]));
  await isIdle();
  expect(spent()).toEqual(first);
  expect(notices()).toEqual(notice ? [expect.stringMatching(notice)] : []);

  // Tries again only if the first try ended without an outcome. After 'gone' or 'opened', another
  // call would be a new craft.
  if (outcomes.length === 0) {
    craft();
    await waitFor(() => expect(outcomes).toHaveLength(1));
  }
  expect([outcomes, spent()]).toEqual([[outcome], OPENED]);
  await knowsBalance();
});

test.each([
  ['with the craft', []],
  ['for a craft that waits', [[OPENING, 'refuse']]],
])('an opening that was agreed to %s is not paid for at a higher price', async (_, faults) => {
  const { connection, craft, isIdle, notices, outcomes, spent } = await prepare();
  for (const [path, kind] of faults) await connection.dev('fault', { path, kind, times: 1 });
  // In the second case, a first try leaves a paid craft waiting, whose opening was agreed to at
  // 20.
  if (faults.length > 0) {
    craft();
    await waitFor(() => expect(notices()).toHaveLength(1));
    await isIdle();
  }
  const [plan] = craftingPlans(connection.world);
  // Raises the price in the service only, so the next `craft()` still offers 20. The opening must
  // fail without taking boosts, and `craft(200)` then opens the same craft: 100 silver once, 200
  // boosts.
  if (plan) plan.craftingcoinInstantCost = 200;
  craft();
  await waitFor(() => expect(notices().at(-1)).toMatch(/^The price has changed/));
  await isIdle();
  expect([outcomes, spent()]).toEqual([[], CRAFTED]);
  craft(200);
  await waitFor(() => expect(outcomes).toEqual(['opened']));
  expect(spent()).toEqual({ ...OPENED, boosts: 200 });
});

test.each(['refuse', 'drop'])(
  'after a craft that failed (%s) one from another phone does not take the place of the next',
  async (kind) => {
    const { connection, user, craft, isIdle, notices, outcomes, spent } = await prepare();
    const { world } = connection;
    await connection.dev('fault', { path: PLAN, kind, times: 1 });
    craft();
    await waitFor(() => expect(notices()).toHaveLength(1));
    await isIdle();
    const [plan] = craftingPlans(world);
    const [start, end] = [world.clock.date(), world.clock.date(MINUTE)];
    // Looks like a craft of the same plan that has just been started. The next try must pay for
    // its own craft and open that one, leaving 99 as the only slot.
    if (plan) (slotsOf(world, user.id) as CraftingSlot[]).push({ id: 99, start, end, plan });
    craft();
    await waitFor(() => expect(outcomes).toEqual(['opened']));
    expect([spent(), slotsOf(world, user.id).map(({ id }) => id)]).toEqual([OPENED, [99]]);
  },
);

test('a craft that has waited since an earlier start is not taken for what a lost order has made', async () => {
  const { connection, store, craft, isIdle, notices, outcomes, spent } = await prepare();
  await connection.dev('fault', { path: OPENING, times: 1 });
  craft();
  await waitFor(() => expect(notices()).toHaveLength(1));
  await isIdle();
  // Marks a new start. Without it, the next call would open the waiting craft, as second tries do
  // above, and never send the order that is to be dropped.
  store.dispatch(setBegun());
  await connection.dev('fault', { path: PLAN, kind: 'drop', times: 1 });
  craft();
  await waitFor(() => expect(notices()).toHaveLength(2));
  expect([notices()[1], outcomes]).toEqual([expect.stringMatching(/Nothing has changed/), []]);
  // Only the first craft has been paid for: 100 silver, not 200.
  expect(spent()).toEqual(CRAFTED);
});

test('another plan’s craft from another phone is not taken for what a lost order has made', async () => {
  // Only a slot that tells its plan can be told from others.
  const { connection, user, craft, isIdle, notices, outcomes, spent } = await prepare({
    lean: { more: ['CraftedPlan.id'] },
  });
  const { world } = connection;
  await connection.dev('fault', { path: PLAN, kind: 'drop', times: 1 });
  craft();
  await waitFor(() => expect(notices()).toHaveLength(1));
  await isIdle();
  // Takes the second plan, so that slot 99 differs from the user's craft by its plan.
  const [, plan] = craftingPlans(world);
  const [start, end] = [world.clock.date(), world.clock.date(MINUTE)];
  const slots = slotsOf(world, user.id) as CraftingSlot[];
  if (plan) slots.push({ id: 99, start, end, plan });
  craft();
  await waitFor(() => expect(outcomes).toEqual(['opened']));
  expect([spent(), slotsOf(world, user.id).map(({ id }) => id)]).toEqual([OPENED, [99]]);
});

test('an order that was given up after a long wait may still come through, and is not repeated', async () => {
  const { craft, isIdle, notices, outcomes, spent } = await prepare();
  const send = transport.fetch;
  let comesLate: (() => Promise<unknown>) | undefined;
  setTransport((input, init) => {
    // Holds back only the first order. Once `comesLate` is set, every request passes, including a
    // repeated order.
    if (comesLate || !String(input).includes(PLAN)) return send(input, init);
    // Drops the signal, because the app's own abort would otherwise cancel the late delivery too.
    comesLate = () => send(input, { ...init, signal: undefined });
    return Promise.reject(Object.assign(new Error('Aborted'), { name: 'AbortError' }));
  });
  craft();
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(/nothing is paid for twice/)]));
  await isIdle();
  // The order reaches the service between the two tries, so the second has to find that craft and
  // open it instead of paying again.
  await comesLate?.();
  craft();
  await waitFor(() => expect(outcomes).toEqual(['opened']));
  expect(spent()).toEqual(OPENED);
});

test('what was sold meanwhile leaves the selection when the craft is refused, and ends the question', async () => {
  const { connection, store, craft, given, selected, outcomes } = await prepare();
  for (const card of given) {
    store.dispatch(toggleSelectItem({ requirementId: 1, templateId: card.cardTemplateId, itemId: card.id }));
  }
  const [sold] = given;
  // Changes the card in the service only; the app's selection still holds all 5 until the refusal.
  if (sold) sold.status = 'market';
  craft();
  await waitFor(() => expect(selected()).toHaveLength(CRAFT.cards - 1));
  expect(selected()).not.toContain(sold?.id);
  expect(outcomes).toEqual(['gone']);
  // The refused order must not be sent again by itself.
  expect(connection.calls.filter((call) => call.startsWith(`POST ${PLAN}`))).toHaveLength(1);
});

test('what is chosen for the next plan while a craft is on its way stays', async () => {
  const { store, craft, selected, outcomes } = await prepare();
  craft();
  // Runs right after `craft()` with nothing awaited, so the order is still under way. Its success
  // must not clear item 7.
  store.dispatch(resetSelected());
  store.dispatch(toggleSelectItem({ requirementId: 2, templateId: 1, itemId: 7 }));
  await waitFor(() => expect(outcomes).toEqual(['opened']));
  expect(selected()).toEqual([7]);
});

test.each([
  ['has begun anew', resetSelected(), []],
  ['holds a choice of the user’s', toggleSelectItem({ requirementId: 2, templateId: 1, itemId: 7 }), [7]],
])('what autofill has asked for is dropped once the selection %s', async (_, change, left) => {
  const { connection, store, requirement, given, selected } = await prepare();
  const templates = [{ id: given[0]?.cardTemplateId ?? 0, userCount: 4 }];
  const recount = async () => ({ data: [{ requirement, templates, owned: 4 }], isError: false });
  store.dispatch(autofill({ recount, onIncomplete: () => {} }));
  store.dispatch(change);
  // Waits for the request first, because a `loading` of 0 alone would also hold if autofill had
  // never asked.
  await waitFor(() => expect(connection.calls.join()).toContain('crafting/user-cards/'));
  await waitFor(() => expect(store.getState().screens.crafting.CraftPlanStart.loading).toBe(0));
  expect(selected()).toEqual(left);
});

test('a phone whose clock is minutes off pays the right price', async () => {
  // Three minutes ahead, a running craft could look ready, and ready crafts are opened for 0. The
  // full 20 boosts must still be paid.
  const { craft, outcomes, spent } = await prepare({ now: () => Date.now() + 3 * MINUTE });
  craft();
  await waitFor(() => expect(outcomes).toEqual(['opened']));
  expect(spent()).toEqual(OPENED);
});
