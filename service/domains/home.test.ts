/*
 * Tests the wheel, quests, followers and calendar through requests to one service that all tests
 * share. The clock, the signed-in client and the user's coins carry over from test to test, so the
 * order matters: the quest tests count the spins made in the first two. Time moves only when a
 * test adds to `time` or finishes what the clock has pending.
 */
import type {
  MonthCalendar,
  SpinHistory,
  SpinnerUserState,
  SpinPrize,
  UserAchievements,
} from '@service/records';
import { createService } from '../createService';
import { signIn, type TestClient } from '../testClient';
import { FREE_SPIN_PAUSE } from './spinner/book';

/**
 * Months count from 0 in Date.UTC, so this is noon on 10 May 2022. The service reads the variable
 * through `now`, so adding to it moves the service's time.
 */
let time = Date.UTC(2022, 4, 10, 12);
const service = createService({ now: () => time });
let client: TestClient;
let userId: number;

beforeAll(async () => {
  client = await signIn(service);
  userId = (await client.get<{ id: number }>('user/info')).data.id;
});

/**
 * Read straight from the world, so a payout is checked apart from what the responses say.
 */
const coins = () => service.world.funds.of(userId).deruduvi;
const state = async () => (await client.get<SpinnerUserState>('spinner/user?categoryId=1')).data;
const spin = () => client.post<SpinPrize>('spinner/spin?categoryId=1', { spinnerId: 1 });
/**
 * Sets the user's next prize through the development page, which makes the outcome of the
 * following spin predictable.
 */
const choose = (prize: string) =>
  service.fetch(
    new Request('http://localhost:4000/dev/next-prize', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ user: 'collector', prize }),
    }),
  );

test('a free spin pays out once, and the next one is available after a while', async () => {
  const before = coins();
  await choose('25 nuvcoins');
  expect(await spin()).toMatchObject({ success: true, data: { id: 109 } });
  expect(coins()).toBe(before + 25);
  // The free spin is used up, so a second one is refused until FREE_SPIN_PAUSE has passed.
  expect(await spin()).toMatchObject({ success: false, error: expect.any(String) });

  expect((await state()).totalLeft).toBe(0);
  time += FREE_SPIN_PAUSE;
  expect((await state()).totalLeft).toBe(1);
});

test('a bought spin is paid for, can win cards and is marked in the history', async () => {
  const before = coins();
  await client.post('spinner/buy-spin', { amount: 1, categoryId: 1 });
  // One spin costs 10 coins. The balance is checked before spinning, so that a prize can't blur
  // the price.
  expect(coins()).toBe(before - 10);
  await choose('Three cards');
  const { cards = [] } = (await spin()).data;
  expect(cards).toHaveLength(3);
  // The cards must belong to the user in the world too, not just appear in the response.
  expect(cards.map(({ id }) => service.world.items.card(id).userId)).toEqual([userId, userId, userId]);
  const { spins } = (await client.get<SpinHistory>('spinner/history?categoryId=1')).data;
  expect(spins[0]).toMatchObject({ name: 'Three cards', isPurchased: true });
  // No two spins in the history may share a time, although the test clock stands still between
  // requests.
  expect(new Set(spins.map(({ created }) => created)).size).toBe(spins.length);
});

/**
 * Puts the three lists of quests together, so that a test can find a quest by title without
 * knowing its kind.
 */
const allQuests = async (categoryId: number) => {
  const path = `achievements/${userId}/user?categoryId=${categoryId}`;
  const { data } = await client.get<UserAchievements>(path);
  return [...data.achievements, ...data.daily, ...data.weekly];
};
const quest = async (title: string, categoryId = 1) =>
  (await allQuests(categoryId)).find((one) => one.title === title);

test('a quest that reaches its target is announced live, pays out once and is then completed', async () => {
  const events: string[] = [];
  service.world.live.listen(userId, ({ type }) => void events.push(type));
  // The two spins above count once the wheel has stopped.
  time += 20_000;
  const reached = await quest('Take a chance');
  expect(reached).toMatchObject({ progress: { min: 2, max: 2, claimAvailable: true } });
  expect(reached?.completed).toBeUndefined();
  expect(events).toContain('achievement');

  const before = coins();
  expect(await client.post(`achievements/${reached?.id}/claim`)).toMatchObject({ success: true });
  // The second claim has to fail, and the balance below shows that the 10 coins were paid once.
  expect(await client.post(`achievements/${reached?.id}/claim`)).toMatchObject({ success: false });
  expect(coins()).toBe(before + 10);
  expect(await quest('Take a chance')).toMatchObject({
    completed: expect.any(String),
    progress: { claimAvailable: false },
  });
});

test('a quest with levels continues with the next star, and daily quests start over the next day', async () => {
  // If the quest is missing, `progress` is undefined and the check for level 9 fails, so the id 0
  // isn't claimed.
  const { id, progress } = (await quest('Regular at the wheel')) ?? { id: 0, progress: undefined };
  service.world.clock.finish();
  expect(progress?.completedTier).toBe(9);
  await service.fetch(
    new Request('http://localhost:4000/dev/complete-quest', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ user: 'collector', quest: 'Regular at the wheel' }),
    }),
  );
  await client.post(`achievements/claim/${id}`);
  const risen = await quest('Regular at the wheel');
  expect(risen?.progress.completedTier).toBe(10);
  // Reaching level 10 doesn't complete the quest, because it goes on with a further level.
  expect(risen?.completed).toBeUndefined();

  time += 24 * 60 * 60 * 1000;
  // The new client replaces the shared one, so the tests below use this session as well.
  client = await signIn(service);
  const renewed = await quest('Take a chance');
  expect(renewed?.progress.min).toBe(0);
  expect(renewed?.completed).toBeUndefined();
  expect(await quest('Good morning')).toMatchObject({ progress: { claimAvailable: true } });
});

test('a spin counts only for the quests of its category', async () => {
  const spun = async (categoryId: number) => {
    const path = `achievements/${userId}/user?categoryId=${categoryId}`;
    const { daily } = (await client.get<UserAchievements>(path)).data;
    return daily.find(({ title }) => title === 'Take a chance')?.progress.min;
  };
  // Both categories are read before and after, to show that a spin in category 2 leaves the count
  // of category 1 alone. If the quest were missing, Number would give NaN, which doesn't equal
  // undefined, so the test would fail.
  const before = [await spun(1), await spun(2)];
  await client.post('spinner/spin?categoryId=2', { spinnerId: 2 });
  service.world.clock.finish();
  expect([await spun(1), await spun(2)]).toEqual([before[0], Number(before[1]) + 1]);
});

test('following a user counts for a quest that all categories share', async () => {
  const before = (await quest('Good company', 2))?.progress.min;
  const { id } = service.world.users.named('newcomer');
  await client.post(`followers/${id}/follow`);
  expect((await quest('Good company', 2))?.progress.min).toBe(Number(before) + 1);
  // The whole quest is compared, so its id and progress must be the same whichever category is
  // asked for.
  expect(await quest('Good company', 1)).toEqual(await quest('Good company', 2));
});

test('only categories with recipes have a crafting quest', async () => {
  expect(await quest('Workbench', 1)).toBeDefined();
  expect(await quest('Workbench', 2)).toBeUndefined();
});

test('the calendar lists every event that overlaps the month, with a theme for each type', async () => {
  const { events, themes } = (await client.get<MonthCalendar>('calendar/2022/5?categoryId=1')).data;
  expect(events.map(({ title }) => title)).toEqual(expect.arrayContaining(['Weekend Pack', 'Autumn Finals']));
  expect(events.map(({ title }) => title)).not.toContain('Lucky Monday');
  // A type without a theme gives undefined here, which fails the match. Colors need six lowercase
  // hex digits.
  for (const { type } of events) expect(themes[type]?.color).toMatch(/^#[\da-f]{6}$/);
  expect(await client.get('calendar/2022/13')).toMatchObject({ success: false });
});
