/*
 * Checks that a service keeps offering something to do when it runs for days or more than a year.
 * The tests move a fake clock in two ways: after jumps to a day and signs in, while letDaysPass
 * goes there in small steps and runs the tasks that are due. The first three tests only jump, and
 * the last two turn on the rival and need the steps for it to act.
 */
import type {
  CalendarEvent,
  Challenge,
  Circuit,
  MonthCalendar,
  PackTemplate,
  UltimateTeamRoster,
} from '@service/records';
import { createService } from './createService';
import { marketBook } from './domains/market/book';
import { rosterBook } from './domains/rosters/book';
import { freeCards } from './domains/trades/rivalBot';
import { signIn } from './testClient';
import { DEMO, RIVAL } from './world/seedUsers';
import { DAY, HOUR, MINUTE } from './world/time';

/**
 * Months count from 0 in Date.UTC, so this is noon on 10 May 2026.
 */
const START = Date.UTC(2026, 4, 10, 12);

/** Creates a service, and lets the test read its data on any later day. */
function createLongRunningWorld({ isRivalActive = false } = {}) {
  // The service reads this variable through now, so assigning to it moves the service's clock as
  // well.
  let time = START;
  const service = createService({ seed: 'test', now: () => time, isRivalActive });
  return {
    service,
    /** Runs due tasks every six minutes until this day. */
    letDaysPass(days: number) {
      // Goes on from the current time and not from the start, with 240 steps a day. After day 10,
      // a call with 10 + 1 / 24 adds one hour, or ten steps. A day that has passed already does
      // nothing.
      for (; time < START + days * DAY; time += 6 * MINUTE) service.world.clock.runDue();
    },
    // Sets the time without calling runDue. Signing in happens after the jump, so the session
    // starts on the new day.
    async after(days: number) {
      time = START + days * DAY;
      const client = await signIn(service);
      const read = async <Data>(path: string) => (await client.get<Data>(path)).data;
      const date = new Date(time);
      // getUTCMonth counts from 0, so the start gives '2026/5'.
      const month = `${date.getUTCFullYear()}/${date.getUTCMonth() + 1}`;
      // The start belongs to the period and the end doesn't, so of two periods that meet, only one
      // is live at that moment.
      const isNow = (start = '', end = '') => Date.parse(start) <= time && time < Date.parse(end);
      return { time, client, read, month, isNow };
    },
  };
}

const CATEGORIES = [1, 2];
/** Days to check: a little more than a year, at different times of day. */
const DAYS = Array.from({ length: 120 }, (_, place) => place * 3.3);

// The last day checked is 119 × 3.3 = 392.7. Each step moves the time of day by 0.3 days, a little
// over seven hours, so sales are checked at various hours.
test('the store always has packs on sale, and the calendar announces their sales correctly', async () => {
  const world = createLongRunningWorld();
  for (const days of DAYS) {
    const { time, read, month, isNow } = await world.after(days);
    for (const categoryId of CATEGORIES) {
      const packs = await read<PackTemplate[]>(`packs?categoryId=${categoryId}`);
      // The route may also return packs outside their sale period, so the test filters them by
      // date itself.
      const onSale = packs.filter(({ purchaseStart, purchaseEnd }) => isNow(purchaseStart, purchaseEnd));
      expect(onSale.length).toBeGreaterThan(1);

      const { events } = await read<MonthCalendar>(`calendar/${month}?categoryId=${categoryId}`);
      // The app shows an event for another hour after its end.
      const shown = events.filter(({ type, end }) => type === 'pack' && Date.parse(end) + HOUR > time);
      // Gives a label, whether the event is live by its dates, and whether one of its packs is on
      // sale. The last two must agree.
      const stateOf = ({ title, start, end, properties: { pack_template_ids } }: CalendarEvent) => [
        `${title} after ${days} days`,
        isNow(start, end),
        onSale.some(({ id }) => pack_template_ids.includes(id)),
      ];
      // The title takes part in the comparison only so that a failure shows which event and day
      // went wrong.
      for (const [title, isLive, isSold] of shown.map(stateOf))
        expect([title, isSold]).toEqual([title, isLive]);
    }
  }
});

test('there are always a live event, a live circuit and enough open battles', async () => {
  const world = createLongRunningWorld();
  for (const days of DAYS) {
    const { read, month, isNow } = await world.after(days);
    const { events } = await read<MonthCalendar>(`calendar/${month}?categoryId=1`);
    const { circuits } = await read<{ circuits: Circuit[] }>('ultimate-team/circuits?categoryId=1');
    const { challenges } = await read<{ challenges: Challenge[] }>('ultimate-team/pvp/public-challenges');
    // The day is part of the object for the same reason: a failed comparison then tells when it
    // happened.
    const live = {
      days,
      event: events.some(({ type, start, end }) => /pack|iap|spinner/.test(type) && isNow(start, end)),
      circuit: circuits.some(({ start, end }) => isNow(start, end)),
      hasBattles: challenges.length > 10,
    };
    expect(live).toEqual({ days, event: true, circuit: true, hasBattles: true });
    // A Set drops duplicates, so equal sizes mean that no two events of the month share an id.
    expect(new Set(events.map(({ id }) => id)).size).toBe(events.length);
  }
  // After more than a year, only a few tasks may be waiting. A task that was scheduled again on
  // each visit would pile up here.
  expect(world.service.world.clock.pending().length).toBeLessThan(10);
});

test('users whose open battle was played open another one the next day', async () => {
  const { after } = createLongRunningWorld();
  const { client, read } = await after(0);
  const path = 'ultimate-team/pvp/public-challenges';
  // Sorted names make the lists comparable whatever order the battles come in.
  const makers = async (from: typeof read) =>
    (await from<{ challenges: Challenge[] }>(path)).challenges.map(({ user1 }) => user1.username).sort();
  const before = await makers(read);
  const { challenges } = await read<{ challenges: Challenge[] }>(path);
  const { rosters } = await read<{ rosters: UltimateTeamRoster[] }>('ultimate-team/rosters');
  // Picks a battle that the rival didn't open, so the test covers the other users.
  const joined = challenges.find(({ user1 }) => user1.username !== RIVAL.username);
  const choice = { rosterId: rosters[0]?.id, bannedMapIds: [1, 2] };
  expect(await client.post(`ultimate-team/pvp/challenges/${joined?.id}/accept`, choice)).toMatchObject({
    success: true,
  });
  // The filter removes every entry with that name, so this also expects the user to have had just
  // one open battle.
  expect(await makers(read)).toEqual(before.filter((name) => name !== joined?.user1.username));
  // A day later, the same users must have open battles again, including the one whose battle was
  // played.
  expect(await makers((await after(1)).read)).toEqual(before);
});

test('the second user keeps challenging, buying and trading', async () => {
  const { service, after, letDaysPass } = createLongRunningWorld({ isRivalActive: true });
  const { world } = service;
  const rivalId = world.users.named(RIVAL.username).id;
  // Takes away all of the rival's dollars, so a balance above 0 after ten days must have come in
  // during that time.
  world.funds.change(rivalId, { usd: -world.funds.of(rivalId).usd }, 'Spent');
  letDaysPass(10);
  expect(world.funds.of(rivalId).usd).toBeGreaterThan(0);
  // Trading and selling must not use up the cards that the rival can offer.
  expect(freeCards(world, rivalId).length).toBeGreaterThan(100);
  const { read } = await after(10);
  const query = 'challengeType=private&status=open&sent=false&includeExpired=false';
  const { challenges } = await read<{ challenges: Challenge[] }>(`ultimate-team/pvp/challenges?${query}`);
  // Exactly one challenge may be waiting: the rival keeps challenging the demo user, but doesn't
  // let open challenges pile up.
  expect(challenges.map(({ user1 }) => user1.username)).toEqual([RIVAL.username]);
});

// Compares what was there at the start with what the demo user adds on day 10. Old offers and
// listings must survive, while the new ones must get a response within an hour.
test('the second user leaves the demo user open battles, listings and an offer, but responds to new ones', async () => {
  const { service, after, letDaysPass } = createLongRunningWorld({ isRivalActive: true });
  const { world } = service;
  const [demoId = 0, rivalId] = [DEMO, RIVAL].map(({ username }) => world.users.named(username).id);
  const rosterOf = (id?: number) => [...rosterBook(world).values()].find(({ userId }) => userId === id)?.id;
  const joinable = 'ultimate-team/pvp/public-challenges';
  const waiting = 'ultimate-team/pvp/challenges?sent=true&status=open';
  const market = marketBook(world);
  const ownOffers = () => market.offers().filter(({ buyerId }) => buyerId === demoId);
  // Read before any time passes, as the state to compare with at the end.
  const firstOffers = ownOffers();
  letDaysPass(10);

  const { client, read } = await after(10);
  // By now, the first open battles have expired. Reading the list opens new ones.
  await read(joinable);
  const challenge = { categoryId: 1, rosterId: rosterOf(demoId), bannedMapIds: [1, 2] };
  await client.post(joinable, challenge);
  await client.post('ultimate-team/pvp/challenges', {
    ...challenge,
    userId: rivalId,
    enemyRosterId: rosterOf(rivalId),
  });
  // One is the public battle and the other the private challenge to the rival, both still without
  // an answer.
  expect((await read<{ challenges: Challenge[] }>(waiting)).challenges).toHaveLength(2);
  const card = world.items.cards.of(demoId).find(({ status }) => status === 'available');
  const listing = market.list(demoId, 'card', card?.id ?? 0, 9, 5);
  // Takes the last of the rival's listings that accept offers, and then offers its full price.
  const wanted = market.all().findLast(({ sellerId, minOffer }) => sellerId === rivalId && minOffer);
  market.offer(demoId, wanted?.marketId ?? 0, wanted?.price ?? 0);

  // One more hour in steps of six minutes, which gives the rival's tasks time to run.
  letDaysPass(10 + 1 / 24);
  expect((await read<{ challenges: Challenge[] }>(joinable)).challenges.length).toBeGreaterThan(10);
  const left = market.all().filter(({ sellerId }) => sellerId === demoId);
  expect(new Set(left.map(({ type }) => type))).toEqual(new Set(['card', 'sticker', 'pack']));
  // Neither of the two challenges may still be open.
  expect((await read<{ challenges: Challenge[] }>(waiting)).challenges).toEqual([]);
  // The rival can respond to the listing by buying it or by making an offer. Either one makes this
  // false.
  const isUntouched = left.includes(listing) && !market.offers().some((offer) => offer.listing === listing);
  expect(isUntouched).toBe(false);
  expect(firstOffers).toHaveLength(1);
  // The offer from day 10 must be gone, while the one from the start is still there unchanged.
  expect(ownOffers()).toEqual(firstOffers);
});
