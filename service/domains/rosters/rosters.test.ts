/*
 * Tests the roster routes through a signed-in client, and looks into the same service's world
 * where a response doesn't show enough. The service is created once and shared, so changes made by
 * one test remain for the next: the first test expects the untouched starting rosters, and the
 * second one deletes the roster that it adds.
 */
import type { Circuit, PveRoster, UltimateTeamRoster } from '@service/records';
import { createService } from '../../createService';
import { signIn, type TestClient } from '../../testClient';
import { RIVAL } from '../../world/seedUsers';

const service = createService();
const { world } = service;
let client: TestClient;
let userId: number;

beforeAll(async () => {
  client = await signIn(service);
  userId = (await client.get<{ id: number }>('user/info')).data.id;
});

const rosters = async (query = '') =>
  (await client.get<{ rosters: UltimateTeamRoster[] }>(`ultimate-team/rosters/?categoryId=1${query}`)).data
    .rosters;

test('the demo user starts with a roster of every kind, and the second user with two that can play', async () => {
  const rival = world.users.byEmail(RIVAL.email)?.id;
  // Puts each roster into one line, so that a failure shows at a glance which kind is off.
  const stateOf = ({ name, level, salaryOverLimit, cards }: UltimateTeamRoster) =>
    `${name}: level ${level}, ${cards.length} cards${salaryOverLimit ? ', over the cap' : ''}`;
  expect([...(await rosters()), ...(await rosters(`&userId=${rival}`))].map(stateOf)).toEqual([
    'First Five: level 1, 5 cards',
    'Veterans: level 5, 5 cards',
    'Big Names: level 1, 5 cards, over the cap',
    'Next Season: level 1, 3 cards',
    'Night Shift: level 1, 5 cards',
    'Day Shift: level 1, 5 cards',
  ]);
});

test('a card in a roster is in use until it is replaced or the roster is deleted', async () => {
  const created = await client.post<{ roster: UltimateTeamRoster }>('ultimate-team/rosters', {
    name: 'Third',
  });
  const path = `ultimate-team/rosters/${created.data.roster.id}`;
  expect(created.data.roster).toMatchObject({ cards: [], rating: 0, salary: 0 });

  // These are the world's own card objects, so their `status` can be read again after each
  // request.
  const [one, other] = world.items.cards
    .of(userId)
    .filter(({ status, type }) => status === 'available' && type === 'player');
  if (!one || !other) throw new Error('No cards');
  // Uses role 2 without flex each time, so the calls aim at the same slot.
  const put = (cardId: number) => client.post(`${path}/cards`, { cardId, roleId: 2, isFlex: false });
  expect(await put(one.id)).toMatchObject({ success: true });
  // Putting the same card again succeeds although its status is already 'ult_team'.
  expect(await put(one.id)).toMatchObject({ success: true });
  expect(one.status).toBe('ult_team');
  expect((await put(other.id)).data).toMatchObject({
    roster: { cards: [{ card: { id: other.id }, roleId: 2 }] },
  });
  expect([one.status, other.status]).toEqual(['available', 'ult_team']);

  // A card from the user's first roster, which can't also join this one.
  const used = (await rosters())[0]?.cards[0]?.card.id ?? 0;
  expect(await put(used)).toMatchObject({ success: false });
  await client.delete(path);
  expect(other.status).toBe('available');
  expect(await client.patch(path, { name: 'Gone' })).toMatchObject({ success: false });
});

test('every opponent in the circuits can be loaded and has five cards', async () => {
  const { circuits } = (await client.get<{ circuits: Circuit[] }>('ultimate-team/circuits/?categoryId=1'))
    .data;
  const ids = circuits.flatMap(({ stages }) =>
    stages.flatMap((stage) => stage.rosters.map((roster) => roster.ut_pve_roster_id)),
  );
  const found = await client.get<{ rosters: PveRoster[] }>(`ultimate-team/pve/rosters?ids=${ids.join(',')}`);
  // Opponents may appear in several stages, so duplicates are dropped. Both sides use the default
  // sort, which compares ids as text, and so end up in the same order.
  expect(found.data.rosters.map(({ id }) => id).sort()).toEqual([...new Set(ids)].sort());
  expect(found.data.rosters.every(({ cards }) => cards.length === 5)).toBe(true);
  const week = await client.get<{ rosters: PveRoster[] }>('ultimate-team/pve/rosters?tier=team_of_the_week');
  expect(week.data.rosters).toMatchObject([{ name: 'Team Of The Week' }]);
});
