/*
 * Tests buying and opening packs, mostly through the API as a signed-in collector, and the random
 * draw by calling openPack directly. The tests share one service, one world and one clock, so what
 * a test spends, adds or changes stays for those after it. For example, the refused purchases
 * leave the collector with 249 silver coins, and a later test moves the time forward by a week.
 * New tests should therefore compare with values read at their own start.
 */
import type { Funds, Pack, PackContents, PackTemplate } from '@service/records';
import { createService } from '../../createService';
import { signIn, type TestClient } from '../../testClient';
import { RIVAL } from '../../world/seedUsers';
import { openPack } from './contents';

/**
 * The service reads this variable through a closure, so a test moves the clock by assigning to it.
 */
let time = Date.now();
const service = createService({ now: () => time });
const { world } = service;
let collector: TestClient;

const template = (name: string) => {
  const found = world.catalogue.packTemplates.find((one) => one.name === name);
  if (!found) throw new Error(`No ${name}`);
  return found;
};
const funds = async () => (await collector.get<Funds>('user/funds')).data;
/**
 * Counts packs of category 1 that aren't on the market, as the route does.
 */
const count = async () => (await collector.get<{ total: number }>('packs/count?categoryId=1')).data.total;
/**
 * The amount is of an unknown type so that a test can send values that the route has to refuse.
 */
const buy = (pack: PackTemplate, amount: unknown = 1) =>
  collector.post<number[]>('packs/buy', { packTemplateId: pack.id, amount });
const open = (packId: number | undefined) => collector.post<PackContents>('packs/open2', { packId });

beforeAll(async () => {
  collector = await signIn(service);
});

test('a purchase charges the price, or the sale price, reduces the stock and delivers the packs', async () => {
  for (const [name, price] of [
    ['Season 2022 Pack', 250],
    ['Harbour Open Weekend Pack', 140],
  ] as const) {
    const pack = template(name);
    // The template is the live object in the catalogue, and the purchase lowers its
    // inventoryCount. The stock has to be copied as a number first.
    const before = { funds: await funds(), count: await count(), stock: pack.inventoryCount };
    const { data } = await buy(pack, 3);
    expect(new Set(data).size).toBe(3);
    // Three packs cost 3 * 250 = 750 in the first round and 3 * 140 = 420 in the second.
    expect((await funds())[pack.costType]).toBe(before.funds[pack.costType] - 3 * price);
    expect(await count()).toBe(before.count + 3);
    expect(pack.inventoryCount).toBe(before.stock - 3);
  }
});

test('a refused purchase says why and changes nothing', async () => {
  const season = template('Season 2022 Pack');
  const before = await count();
  // Each row holds a pack, an amount and a part of the expected message. The amounts 28 and 31 are
  // the smallest that break their limits of 27 packs in stock and 30 per purchase. buyPacks checks
  // the amount first, so the other rows need a valid one to reach their own reason.
  const refused = [
    [template('Headliner Pack'), 1, 'sold out'],
    [template('Last Call Pack'), 28, 'Only 27'],
    [template('Winter Finals Pack'), 1, 'isn’t on sale yet'],
    [template('Autumn Finals Pack'), 1, 'has ended'],
    [template('Wheel Pack'), 1, 'isn’t for sale'],
    [template('Starter Pack'), 1, 'isn’t for sale'],
    [season, 31, 'up to 30'],
    [season, 0, 'up to 30'],
    [season, 1.5, 'up to 30'],
    [season, -2, 'up to 30'],
  ] as const;
  for (const [pack, amount, reason] of refused) {
    expect(await buy(pack, amount)).toMatchObject({ success: false, error: expect.stringContaining(reason) });
  }
  // Brings the balance to 249, one coin less than the pack costs. From 1000 coins, the change
  // would be -1000 + 249 = -751.
  world.funds.change(
    world.users.named('collector').id,
    { silvercoins: -(await funds()).silvercoins + 249 },
    '',
  );
  expect(await buy(season)).toMatchObject({ success: false, error: 'You don’t have enough silver coins.' });
  expect([(await funds()).silvercoins, await count()]).toEqual([249, before]);
});

test('opening a pack removes it, gives its items to the user and marks the new ones', async () => {
  // Adds the pack directly, so the test doesn't depend on the coins that earlier tests have left.
  const { id } = world.items.addPack(template('Season 2022 Pack').id, world.users.named('collector').id);
  const owned = await count();
  // Has to be collected before opening, since the new cards would otherwise be in the set too.
  const before = new Set(
    world.items.cards.of(world.users.named('collector').id).map((one) => one.cardTemplateId),
  );

  const { data } = await open(id);
  expect(data.cards).toHaveLength(5);
  for (const card of data.cards) {
    expect(card.isNewCardTemplate).toBe(!before.has(card.cardTemplateId));
    expect(world.items.cards.find(card.id)?.userId).toBe(world.users.named('collector').id);
  }
  expect(await count()).toBe(owned - 1);
  const list = await collector.get<{ packs: Pack[] }>('packs/user?categoryId=1&page=1');
  expect(list.data.packs.map((pack) => pack.id)).not.toContain(id);
  // The pack is gone after the first opening, so a second one is refused.
  expect(await open(id)).toMatchObject({ success: false });
});

test('packs that are for sale, not released yet or another user’s can’t be opened', async () => {
  const userId = world.users.named('collector').id;
  const announced = world.items.addPack(template('Winter Finals Pack').id, userId);
  const listed = world.items.addPack(template('Season 2022 Pack').id, userId);
  await collector.post('market/list', { type: 'pack', id: listed.id, price: 5 });
  const rival = await signIn(service, RIVAL);
  // This pack is released and not on the market, so the rival can be refused for just one reason:
  // it belongs to someone else.
  const free = world.items.addPack(template('Season 2022 Pack').id, userId);

  expect(await open(announced.id)).toMatchObject({ success: false });
  expect(await open(listed.id)).toMatchObject({ success: false });
  expect(await rival.post('packs/open2', { packId: free.id })).toMatchObject({ success: false });
  expect(world.items.packs.find(free.id)).toBeDefined();

  // The pack has been released.
  time += 7 * 24 * 60 * 60 * 1000;
  collector = await signIn(service);
  // The same pack was refused above. It opens now because startAnnounced clears comingSoon once
  // the sale has started.
  expect(await open(announced.id)).toMatchObject({ success: true });
});

test('every pack holds five different cards', () => {
  const userId = world.users.named(RIVAL.email).id;
  for (const { id, name } of world.catalogue.packTemplates) {
    // Calling openPack directly skips the checks of the route, so packs that are coming soon or
    // not for sale are covered as well.
    const { cards } = openPack(world, world.items.addPack(id, userId), userId);
    // The name is part of the comparison so that a failure shows which pack it was.
    expect([name, new Set(cards.map(({ cardTemplateId }) => cardTemplateId)).size]).toEqual([name, 5]);
  }
});

test('the cards in packs match the published odds', () => {
  const pack = template('Season 2022 Pack');
  const userId = world.users.named(RIVAL.email).id;
  const packs = 600;
  const drawn = new Map<string, number>();
  for (let index = 0; index < packs; index++) {
    for (const { cardTemplate } of openPack(world, world.items.addPack(pack.id, userId), userId).cards) {
      const tier = cardTemplate?.treatment.tier ?? '';
      drawn.set(tier, (drawn.get(tier) ?? 0) + 1);
    }
  }
  const odds = new Map<string, number>();
  // Several treatments can share a tier, so their chances add up: 40 and 15 would give 55 for the
  // tier.
  for (const { tier, chance } of pack.treatmentsChance) odds.set(tier, (odds.get(tier) ?? 0) + chance);
  expect([...drawn.keys()].filter((tier) => !odds.has(tier))).toEqual([]);
  for (const [tier, chance] of odds) {
    // The share is a percentage of 3000 cards, like the published chances: 300 cards make 10. The
    // tolerance of 3 percentage points leaves room for chance, so a share of 10 passes for odds
    // between 7 and 13.
    const share = ((drawn.get(tier) ?? 0) / (packs * 5)) * 100;
    expect(Math.abs(share - chance)).toBeLessThan(3);
  }
});
