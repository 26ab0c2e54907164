/*
 * Sends crafts to a simulated service without rendering the app, and checks what the user pays,
 * gets and is told. `prepare` signs a user in and returns functions that act through the store,
 * change the service behind the app's back, or measure the outcome. Tests set up a fault or hold
 * an answer before they send the request that it is meant for. The dialog is a plain object, and
 * whether it is still open when a craft has been opened decides between showing the prize and
 * showing a toast.
 */
import { craftingPlans } from '@service/domains/crafting/plans';
import { openSlot, slotsOf } from '@service/domains/crafting/workshop';
import type { CraftingSlot } from '@service/records';
import { waitFor } from '@testing-library/react-native';
import { HOUR, MINUTE, SECOND } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { listenTo } from '@/testing/orders/listenTo';
import { startSignedIn } from '@/testing/startSignedIn';
import { boostSlot } from './ConfirmBoostSlot/boostSlot';
import { craftPlanInstant } from './ConfirmCraftInstant/craftPlanInstant';
import { autofill } from './CraftPlanStart/autofill';
import { resetSelected, toggleSelectItem } from './CraftPlanStart/slice';

// Applies to the whole file, because the tests move the time forward themselves, with `wait` or
// with Jest's timers.
stopTheClock();

/**
 * Amounts as `spent` reports them: positive numbers are losses, so a prize that cost nothing
 * counts as -1 card.
 */
const NOTHING = { silver: 0, boosts: 0, cards: 0 };
const CRAFTED = { silver: 100, boosts: 0, cards: 5 };
/** The prize is a card too, so the user has lost only 4. */
const OPENED = { silver: 100, boosts: 20, cards: 4 };

/**
 * The options go to `startSignedIn`. `now` sets the service's clock, while `Date.now()` remains
 * the phone's, so an offset between them makes the phone's clock wrong.
 */
async function prepare(...options: Parameters<typeof startSignedIn>) {
  const { connection, store, user } = await startSignedIn(...options);
  const { world } = connection;
  const { funds, items } = world;
  const [plan, otherPlan] = craftingPlans(world);
  const [requirement] = plan?.requirements ?? [];
  if (!plan || !otherPlan || !requirement) throw new Error('No plan');

  // Picks from the cards that the user has at the time of the call, so a second craft gets cards
  // that the first one hasn't used up.
  const chooseCards = () =>
    items.cards
      .of(user.id)
      .filter(
        (card) => card.status === 'available' && requirement.entityTemplateIds.includes(card.cardTemplateId),
      )
      .slice(0, requirement.count);
  const given = chooseCards();
  // The funds are copied, so that later payments don't change the starting point that `spent`
  // subtracts from.
  const start = { ...funds.of(user.id), cards: items.cards.of(user.id).length };
  // The cast makes the list writable, because `addSlot` pushes into it.
  const slots = () => slotsOf(world, user.id) as CraftingSlot[];
  const dialog = { isOpen: true };
  // Tells the caller whether the dialog was still open, and closes it. A second call returns
  // false.
  const close = () => {
    const { isOpen } = dialog;
    dialog.isOpen = false;
    return isOpen;
  };
  return {
    connection,
    store,
    requirement,
    given,
    dialog,
    slots,
    /** The ids of all chosen items. */
    selected: () =>
      Object.values(store.getState().screens.crafting.CraftPlanStart.selected)
        .flatMap((byTemplate) => Object.values(byTemplate))
        .flat(),
    chooseCards,
    // Doesn't wait for the craft: the promise is dropped, so a test can interfere while the
    // request is under way.
    craft: (cards = given) =>
      void store.dispatch(
        craftPlanInstant({
          plan,
          boosts: plan.craftingcoinInstantCost,
          entityIdsByRequirement: { [requirement.id]: cards.map(({ id }) => id) },
          close,
          planScreenId: '',
        }),
      ),
    skip: (slot: CraftingSlot) => void store.dispatch(boostSlot({ slot, close })),
    /** Adds a craft that the user has started on another phone. */
    addSlot: (isOfSamePlan: boolean, end: number) => {
      // `end` is relative to the service's clock, and the start is 10 minutes earlier. An `end` of
      // 5 minutes therefore gives a craft that started 5 minutes ago. The id is the same each
      // time, which lets tests create a new craft with the id of an opened one.
      const { clock } = world;
      const slot = {
        id: 99,
        start: clock.date(end - 10 * MINUTE),
        end: clock.date(end),
        plan: isOfSamePlan ? plan : otherPlan,
      };
      slots().push(slot);
      return slot;
    },
    // Goes straight to the service, so the app doesn't learn that the craft is gone.
    openElsewhere: ({ id, plan: { craftingcoinInstantCost } }: CraftingSlot) =>
      openSlot(world, user.id, id, craftingcoinInstantCost),
    /** What the user has paid since the start, minus the prizes. */
    spent: () => {
      const now = funds.of(user.id);
      return {
        silver: start.silvercoins - now.silvercoins,
        boosts: start.craftingcoins - now.craftingcoins,
        cards: start.cards - items.cards.of(user.id).length,
      };
    },
    // Counts the cards that have been handed to the crafting screen for showing. It stays 0 if a
    // toast reports the prize instead.
    revealed: () => store.getState().screens.crafting.Home.revealed.cards.length,
    ...listenTo(store),
  };
}

type Prepared = Awaited<ReturnType<typeof prepare>>;

const PLAN = 'crafting/plans/1';

test.each([
  ['right', 0],
  ['minutes off', 3 * MINUTE],
])('a craft opens for the agreed price if the phone’s clock is %s', async (_, off) => {
  const { craft, revealed, spent, dialog } = await prepare({ now: () => Date.now() + off });
  craft();
  await waitFor(() => expect(revealed()).toBe(1));
  expect([spent(), dialog.isOpen]).toEqual([OPENED, false]);
});

// The ids alone can't tell the two crafts apart here, so the app has to recognize the second one
// in another way.
test.each([
  ['arrives', 0],
  ['is lost', 1],
])('a craft that gets the id of an opened one is opened too if its response %s', async (_, times) => {
  const { chooseCards, connection, craft, revealed, slots, spent } = await prepare();
  craft();
  await waitFor(() => expect(revealed()).toBe(1));
  // Set up after the first craft has been opened, so that the second craft's response is the one
  // that gets lost.
  if (times) await connection.dev('fault', { path: PLAN, kind: 'lose', times });
  craft(chooseCards());
  // Twice the amounts of `OPENED`. The second prize isn't counted with `revealed`, because the
  // first craft has already closed the dialog.
  await waitFor(() => expect(spent()).toEqual({ silver: 200, boosts: 40, cards: 8 }));
  expect(slots()).toEqual([]);
});

test('if two new crafts of the same plan have appeared, the newest is opened', async () => {
  const { addSlot, craft, revealed, slots } = await prepare();
  // The service carries out the craft, but the app doesn't hear of it until `answer` is called. In
  // between, another craft can appear that is missing from the app's earlier snapshot too.
  const answer = holdNextAnswer(PLAN);
  craft();
  await waitFor(() => expect(slots()).toHaveLength(1));
  // Started 5 minutes ago, so the craft that was just sent has the later start time and is the one
  // to open.
  const other = addSlot(true, 5 * MINUTE);
  answer();
  await waitFor(() => expect(revealed()).toBe(1));
  expect(slots()).toEqual([other]);
});

// The craft is opened, but neither the response nor the first look at the slots gets through. By
// the time the app can look again, another craft has the same id. It starts 10 minutes later than
// the first, so the app must not conclude that the first one is still unopened.
test('a lost response to opening a craft is reconciled even if the next craft has the same id', async () => {
  const { addSlot, connection, hear, skip, wait } = await prepare();
  const slot = addSlot(true, 10 * MINUTE);
  await connection.dev('fault', { path: 'crafting/slots/*', kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'crafting/user-slots', kind: 'drop', times: 1 });
  skip(slot);
  expect(await hear()).toMatch(/^No answer yet/);
  expect(addSlot(true, 20 * MINUTE).id).toBe(slot.id);
  expect(await wait(MINUTE)).toMatch(/^Your craft has been opened/);
});

test('if the user has closed the dialog, a toast says where the prize is', async () => {
  const { craft, hear, dialog, revealed, spent } = await prepare();
  craft();
  dialog.isOpen = false;
  expect(await hear()).toMatch(/^Your craft has been opened/);
  expect([spent(), revealed()]).toEqual([OPENED, 0]);
});

// The request arrives a second late, after the app has said that there was no answer. Finding the
// craft later must not spend boosts, because the user is no longer looking at the dialog.
test.each([
  ['still running', 10 * 60],
  ['ready', 1],
])(
  'a craft that is %s when the app finds it isn’t opened after the dialog was closed, and a toast says that it has started',
  async (_, duration) => {
    const { connection, craft, hear, dialog, spent, wait } = await prepare();
    const [plan] = craftingPlans(connection.world);
    if (plan) plan.duration = duration;
    await connection.dev('fault', { path: PLAN, kind: 'late', seconds: 1, times: 1 });
    craft();
    expect(await hear()).toMatch(/^No answer yet/);
    dialog.isOpen = false;
    expect(await wait(3 * MINUTE)).toMatch(/^Craft started successfully[^+]*$/);
    // All 5 cards are gone and no boosts are spent, so the prize is still waiting in its slot.
    expect(spent()).toEqual(CRAFTED);
  },
);

test('a late craft that was opened before the app found it isn’t reported as lost', async () => {
  const { connection, craft, hear, dialog, revealed, skip, slots, spent, wait } = await prepare();
  await connection.dev('fault', { path: PLAN, kind: 'late', seconds: 1, times: 1 });
  craft();
  expect(await hear()).toMatch(/^No answer yet/);
  // Lets the late request reach the service, so that there is a slot to open before the app looks
  // for it.
  await jest.advanceTimersByTimeAsync(SECOND);
  const [slot] = slots();
  if (slot) skip(slot);
  await waitFor(() => expect(revealed()).toBe(1));
  expect(dialog.isOpen).toBe(false);
  // The slot is already gone at this point. The app finds the craft among those that it has opened
  // itself, and so doesn't report that nothing has changed.
  expect(await wait(3 * MINUTE)).toMatch(/^Craft started successfully/);
  expect(spent()).toEqual(OPENED);
});

// The first row has the service send the plan's id and leave out its name. In the second row, the
// name has to be enough.
test.each([
  ['id', { more: ['CraftedPlan.id'], without: ['CraftedPlan.name'] }],
  ['name', {}],
])(
  'a craft of another plan, recognized by its %s, isn’t mistaken for the one whose request was lost',
  async (_, lean) => {
    const { addSlot, connection, craft, hear, spent, wait } = await prepare({ lean });
    await connection.dev('fault', { path: PLAN, kind: 'drop', times: 1 });
    craft();
    expect(await hear()).toMatch(/^No answer yet/);
    // This craft isn't in the snapshot taken before the request, so only its plan shows that it is
    // a different one.
    addSlot(false, MINUTE);
    expect(await wait(MINUTE)).toMatch(/nothing has changed/);
    expect(spent()).toEqual(NOTHING);
  },
);

// Here the plan is the same, so the app must recognize the craft from its snapshot.
test('an earlier craft isn’t mistaken for it either, even if the format of its start time has changed', async () => {
  const { addSlot, connection, craft, hear, wait } = await prepare();
  const slot = addSlot(true, MINUTE);
  await connection.dev('fault', { path: PLAN, kind: 'drop', times: 1 });
  craft();
  expect(await hear()).toMatch(/^No answer yet/);
  // Both notations mean the same instant. Comparing the start times as text would make the old
  // craft look new.
  slot.start = slot.start.replace('Z', '+00:00');
  expect(await wait(MINUTE)).toMatch(/nothing has changed/);
});

test('a ready craft opens for free even if the phone’s clock is an hour slow', async () => {
  // The service is an hour ahead. The craft was ready a minute ago, but the phone still sees 59
  // minutes left and would calculate a price above 0.
  const { addSlot, connection, revealed, skip, spent } = await prepare({ now: () => Date.now() + HOUR });
  skip(addSlot(true, -MINUTE));
  await waitFor(() => expect(revealed()).toBe(1));
  expect(spent()).toEqual({ ...NOTHING, cards: -1 });
  // Opening takes two requests, and still costs nothing.
  expect(connection.calls.filter((call) => call.includes('crafting/slots/'))).toHaveLength(2);
});

test('a ready craft opens even if the phone’s clock is a few seconds fast', async () => {
  // The service is 5 seconds behind. A craft that is ready in 3 seconds there seems to have been
  // ready for 2 seconds on the phone, so the app asks for it too early.
  const { addSlot, revealed, skip, spent } = await prepare({ now: () => Date.now() - 5 * SECOND });
  skip(addSlot(true, 3 * SECOND));
  await waitFor(() => expect(revealed()).toBe(1));
  expect(spent()).toEqual({ ...NOTHING, cards: -1 });
});

// Each `goOn` returns the slots that should be left at the end. In the second row, the new craft
// must survive although the app tries to open its id.
test.each([
  ['opened', () => []],
  [
    'opened and followed by a new one with the same id',
    ({ addSlot }: Prepared) => [addSlot(true, 20 * MINUTE)],
  ],
])('a craft that another phone has %s is reported as opened', async (_, goOn) => {
  const prepared = await prepare();
  const { addSlot, hear, openElsewhere, dialog, revealed, skip, slots } = prepared;
  const slot = addSlot(true, 10 * MINUTE);
  openElsewhere(slot);
  const left = goOn(prepared);
  skip(slot);
  expect(await hear()).toMatch(/^Your craft has been opened/);
  // The prize was revealed on the other phone, so nothing is shown here apart from the toast.
  expect([dialog.isOpen, revealed()]).toEqual([false, 0]);
  expect(slots()).toEqual(left);
});

test('if a craft is refused because an item was sold, the item is deselected and the dialog closes', async () => {
  const { connection, store, craft, given, selected, dialog } = await prepare();
  for (const card of given) {
    store.dispatch(toggleSelectItem({ requirementId: 1, templateId: card.cardTemplateId, itemId: card.id }));
  }
  const [sold] = given;
  // Changes the card on the service only. The app still has it selected and sends it.
  if (sold) sold.status = 'market';
  craft();
  await waitFor(() => expect(selected()).toHaveLength(given.length - 1));
  expect(selected()).not.toContain(sold?.id);
  expect(dialog.isOpen).toBe(false);
  // The craft must not be sent again without the sold card, since that is for the user to decide.
  expect(connection.calls.filter((call) => call.startsWith(`POST ${PLAN}`))).toHaveLength(1);
});

test('changes to the selection are kept while the items of a refused craft are checked', async () => {
  const { connection, store, craft, given, selected, dialog } = await prepare();
  const toggle = ({ id, cardTemplateId }: (typeof given)[number]) =>
    store.dispatch(toggleSelectItem({ requirementId: 1, templateId: cardTemplateId, itemId: id }));
  const [sold, unwanted, ...others] = given;
  if (!sold || !unwanted) throw new Error('No cards');
  given.forEach(toggle);
  sold.status = 'market';
  // Holds the check of the chosen cards that follows the refusal, so that the user can deselect a
  // card before its result arrives.
  const answer = holdNextAnswer('crafting/user-cards/');
  craft();
  await waitFor(() => expect(connection.calls.join()).toContain('crafting/user-cards/'));
  toggle(unwanted);
  answer();
  await waitFor(() => expect(dialog.isOpen).toBe(false));
  // Both changes count: the sold card is removed by the check, the unwanted one by the user.
  // Restoring the selection from before the check would bring the unwanted card back.
  expect(selected()).toEqual(others.map(({ id }) => id));
});

test('items chosen for the next plan while a craft is sent stay selected', async () => {
  const { store, craft, selected, revealed } = await prepare();
  craft();
  // Resetting while the craft is under way tells it that the selection is no longer its own. When
  // it is done, it must not clear the selection again, or item 7 would be lost.
  store.dispatch(resetSelected());
  store.dispatch(toggleSelectItem({ requirementId: 2, templateId: 1, itemId: 7 }));
  await waitFor(() => expect(revealed()).toBe(1));
  expect(selected()).toEqual([7]);
});

test.each([
  ['was reset', resetSelected(), []],
  ['was changed by the user', toggleSelectItem({ requirementId: 2, templateId: 1, itemId: 7 }), [7]],
])('the result of autofill is dropped if the selection %s in the meantime', async (_, change, left) => {
  const { connection, store, requirement, given, selected } = await prepare();
  const templates = [{ id: given[0]?.cardTemplateId ?? 0, userCount: 4 }];
  const recountMaterials = async () => ({ data: [{ requirement, templates, owned: 4 }], isError: false });
  store.dispatch(autofill({ recountMaterials, onIncomplete: () => {} }));
  // Dispatched right after autofill, which is still waiting for the materials and so can't have
  // selected anything yet.
  store.dispatch(change);
  // Waits for the request first, because `loading` being 0 means little before autofill has asked
  // for the cards.
  await waitFor(() => expect(connection.calls.join()).toContain('crafting/user-cards/'));
  await waitFor(() => expect(store.getState().screens.crafting.CraftPlanStart.loading).toBe(0));
  expect(selected()).toEqual(left);
});
