/*
 * Tests cards through the API as the demo user and a rival, and checks the results in the
 * service's world as well. All tests share one service, so cards spent, coins paid and trades made
 * in one test are still gone or present in the next. The tests that look at the seeded states
 * therefore come first. Work that takes time stays pending until `clock.finish()`, which lets a
 * test look at a card both during and after a step.
 */
import type {
  Card,
  CraftingPlan,
  CraftingSlot,
  MarketListing,
  PackContents,
  QRCodeResult,
  Showcase,
  Trade,
} from '@service/records';
import { createService } from '../../createService';
import { signIn, type TestClient } from '../../testClient';
import { DEMO, RIVAL } from '../../world/seedUsers';

/**
 * The fixed seed is there to give every run the same starting world, which tests that search for a
 * suitable card rely on.
 */
const service = createService({ seed: 'test' });
const { world } = service;
const { items, clock, funds } = world;
/**
 * A missing user would give id 0, which keeps the type a plain number.
 */
const [demoId = 0, rivalId = 0] = [DEMO, RIVAL].map(({ email }) => world.users.byEmail(email)?.id);
let demo: TestClient;
let rival: TestClient;

beforeAll(async () => {
  demo = await signIn(service);
  rival = await signIn(service, RIVAL);
});

const read = async (id: number) => (await demo.get<Card>(`cards/${id}`)).data;

/**
 * Searches again on each call, so cards that earlier tests left busy or used up are passed over.
 * It throws when nothing fits, so that a test can't go on with the wrong card.
 */
const free = (isFit: (card: Card) => unknown = () => true) => {
  const card = items.cards.of(demoId).find((one) => one.status === 'available' && isFit(one));
  if (!card) throw new Error('No such card');
  return card;
};
const templateOf = ({ cardTemplateId }: Card) => world.catalogue.cardTemplate(cardTemplateId);

test('the demo user has an item in every state', () => {
  const states = new Set(items.cards.of(demoId).map(({ status }) => status));
  expect([...states].sort()).toEqual([
    ...['available', 'eth_locked', 'eth_locking', 'eth_unlocking', 'leveling', 'market', 'redeeming'],
    ...['ult_team', 'ult_team_lvl'],
  ]);
  // Stickers are checked by pairs of `status` and `ethStatus`, because an available sticker may or
  // may not have a token.
  const stickers = items.stickers.of(demoId).map(({ status, ethStatus }) => `${status} ${ethStatus}`);
  expect([...new Set(stickers)].sort()).toEqual([
    ...['available created', 'available none', 'eth_locked created', 'market none'],
  ]);
});

test('only player and relic cards have levels', () => {
  // An empty array vanishes in `flatMap`, so only the types of cards with a level remain.
  const types = items.cards.of(demoId).flatMap(({ level, type }) => (level ? type : []));
  expect([...new Set(types)].sort()).toEqual(['player', 'relic']);
});

test('a card has the same data in trades, collections and listings', async () => {
  type Trades = { trades: Trade[] };
  const { trades } = (await demo.get<Trades>('trade/?status=open')).data;
  const shown = trades.flatMap(({ user1, user2 }) => [...user1.cards, ...user2.cards])[0];
  if (!shown) throw new Error('No card in a trade');
  const { cardTemplateId, userId } = shown;
  const { cards } = (await demo.get<{ cards: Card[] }>(`cards/owned/${cardTemplateId}/users/${userId}`)).data;
  // Only the single card's response includes its template, so this is taken off before the
  // comparison and checked by itself.
  const { cardTemplate, ...whole } = await read(shown.id);
  expect(cards).toContainEqual(shown);
  expect(whole).toEqual(shown);
  expect(cardTemplate?.id).toBe(cardTemplateId);

  const listing = items.cards.of(demoId).find(({ marketId }) => marketId);
  const path = `market/listed/${listing?.marketId}`;
  const { card } = (await demo.get<MarketListing>(path)).data;
  // The listing's card may have fewer fields than the full card, but those it has must agree.
  expect(await read(listing?.id ?? 0)).toMatchObject({ ...card });
});

test('leveling up a card is paid for once, and the card is busy until its new image is ready', async () => {
  // The card must be below level 5 and its template must support levels, or there would be no
  // upgrade to buy.
  const { id, level = 1 } = free((card) => (card.level ?? 1) < 5 && templateOf(card).level);
  const costs = async () =>
    (await demo.get<{ silvercoins?: number }>(`cards/${id}/upgrade-level-costs`)).data;
  const { silvercoins = 0 } = await costs();
  const before = funds.of(demoId).silvercoins;

  const upgrade = (client: TestClient, body: object) => client.post('cards/upgrade-level', { id, ...body });
  // The refused attempts are, in order, one coin too few, no coin named, and a card of someone
  // else. After the successful one, a repeat fails because the card is busy.
  expect(await upgrade(demo, { silvercoins: silvercoins - 1 })).toMatchObject({ success: false });
  expect(await upgrade(demo, {})).toMatchObject({ success: false });
  expect(await upgrade(rival, { silvercoins })).toMatchObject({ success: false });
  expect(await upgrade(demo, { silvercoins })).toMatchObject({ data: { level: level + 1 } });
  expect(await upgrade(demo, { silvercoins })).toMatchObject({ success: false });
  // Exactly one price is missing, so none of the refused attempts took coins.
  expect(funds.of(demoId).silvercoins).toBe(before - silvercoins);
  // The level rises at once. Finishing the clock only makes the card available again.
  expect(await read(id)).toMatchObject({ status: 'leveling', level: level + 1 });
  expect(await costs()).toEqual({});
  clock.finish();
  expect((await read(id)).status).toBe('available');
});

test('a token can be created, moved to the wallet and moved back', async () => {
  const { id } = free(({ ethStatus }) => ethStatus === 'none');
  const step = (name: string) => demo.post(`cards/ethereum/${name}`, { id });
  // A card without a token can't be moved to the wallet.
  expect(await step('enable-trading')).toMatchObject({ success: false });
  const states: string[] = [];
  for (const name of ['create', 'enable-trading', 'disable-trading']) {
    expect(await step(name)).toMatchObject({ success: true });
    // Recorded before the clock finishes, so these are the states in between, such as 'created
    // eth_locking' for 'enable-trading'.
    states.push(`${items.card(id).ethStatus} ${items.card(id).status}`);
    clock.finish();
  }
  expect(states).toEqual(['creating available', 'created eth_locking', 'created eth_unlocking']);
  // The history words this the other way around from the status: 'enable-trading' sets
  // `eth_locking` but is recorded as 'eth-unlocked'.
  const history = (await read(id)).history.slice(-3).map(({ type }) => type);
  expect(history).toEqual(['eth-created', 'eth-unlocked', 'eth-locked']);
});

test('redeeming a card for a shipped item needs an address and uses up the card', async () => {
  const template = world.catalogue.cardTemplates.find(
    ({ insert, properties }) => insert?.isRedeemable && properties.external_item,
  );
  // Minted for this test, so it doesn't depend on the demo user owning such a card.
  const { id } = items.mintCard(template?.id ?? 0, demoId);
  expect(await demo.post(`cards/redeem/${id}`)).toMatchObject({ success: false });
  const address = {
    name: 'A',
    email: 'a@b.cd',
    address: 'Road 1, ',
    city: 'C',
    country: 'D',
    postalcode: '1',
  };
  expect(await demo.post(`cards/redeem/${id}`, address)).toMatchObject({ success: true });
  // The card is already being redeemed, so a second request fails even before the clock finishes.
  expect(await demo.post(`cards/redeem/${id}`, address)).toMatchObject({ success: false });
  clock.finish();
  expect(await demo.get(`cards/${id}`)).toMatchObject({ success: false });
});

test('scanning a code claims a card without an owner, and otherwise asks the owner for it', async () => {
  const post = (call: string, code: string) => demo.post<QRCodeResult>(`qr-codes/${call}/${code}`);
  // The property must be absent altogether, not just empty, for a card without an owner.
  expect((await post('preview', 'BOX-FREE-1')).data.card).not.toHaveProperty('userId');
  expect((await post('claim', 'BOX-FREE-1')).data.card).toMatchObject({ userId: demoId });
  expect(await post('claim', 'BOX-FREE-1')).toMatchObject({ success: false });
  expect(await post('claim', 'BOX-MINE')).toMatchObject({ success: false });
  expect(await post('preview', 'BOX-NONE')).toMatchObject({ success: false });

  // This claim succeeds but moves nothing: the card still belongs to the rival, who gets an open
  // trade marked as a transfer. Asking a second time is refused.
  expect((await post('claim', 'BOX-RIVAL')).data.card.userId).toBe(rivalId);
  expect(await post('claim', 'BOX-RIVAL')).toMatchObject({ success: false });
  const { data } = await rival.get<{ trades: { id: number; transfer: boolean }[] }>('trade/?status=open');
  expect(data.trades[0]).toMatchObject({ transfer: true, offeredBy: demoId });
});

test('updating the cards in a showcase keeps its stickers, and the other way around', async () => {
  // Read by the rival, so it checks what other users see.
  const main = async () => (await rival.get<Showcase>(`showcase/${demoId}/main`)).data;
  const before = await main();
  const card = free();
  const update = (cardIds: number[], stickerIds: number[]) =>
    demo.patch('showcase/update2', { cardIds, stickerIds });
  const ids = async () => {
    const { cards, stickers } = await main();
    return [cards.map(({ id }) => id), stickers.map(({ id }) => id)];
  };
  const stickers = before.stickers.map(({ id }) => id);
  await update([card.id], []);
  expect(await ids()).toEqual([[card.id], stickers]);
  await update([], stickers.slice(0, 1));
  expect(await ids()).toEqual([[card.id], stickers.slice(0, 1)]);
  // An empty list of cards with some stickers keeps the cards, but two empty lists clear the cards
  // and still keep the stickers.
  await update([], []);
  expect(await ids()).toEqual([[], stickers.slice(0, 1)]);
  const theirs = items.cards.of(rivalId)[0]?.id ?? 0;
  expect(await update([theirs], [])).toMatchObject({ success: false });
});

test('crafting uses up exactly the required items and gives its prize once', async () => {
  const { plans } = (await demo.get<{ plans: CraftingPlan[] }>('crafting/plans?categoryId=1')).data;
  const plan = plans.find(({ name }) => name === 'Workshop Special');
  if (!plan) throw new Error('No plan');
  // For each requirement, takes the first `count` available copies from all the templates it
  // accepts. Busy copies are skipped.
  const chosen = plan.requirements.map(({ id, count, entityType, entityTemplateIds }) => {
    const shelf = entityType === 'card' ? items.cards : items.stickers;
    const own = entityTemplateIds.flatMap((templateId): { id: number; status: string }[] =>
      shelf.copies(demoId, templateId),
    );
    const usable = own.filter(({ status }) => status === 'available').slice(0, count);
    return { requirementId: id, entityIds: usable.map((item) => item.id) };
  });
  const craft = (requirements: object[], silvercoins = plan.silvercoinCost) =>
    demo.post(`crafting/plans/${plan.id}`, { silvercoins, requirements });
  // A copy, so that the comparison holds even if the service changes its own object.
  const before = { ...funds.of(demoId) };
  // Missing requirements and a wrong price must both fail before any coins are taken.
  expect(await craft(chosen.slice(0, 1))).toMatchObject({ success: false });
  expect(await craft(chosen, 1)).toMatchObject({ success: false });
  expect(funds.of(demoId)).toEqual(before);
  expect(await craft(chosen)).toMatchObject({ success: true });
  // The same items can't pay twice, because the first craft used them up.
  expect(await craft(chosen)).toMatchObject({ success: false });
  expect(funds.of(demoId).silvercoins).toBe(before.silvercoins - plan.silvercoinCost);
  expect(items.cards.find(chosen[0]?.entityIds[0] ?? 0)).toBeUndefined();

  const { slots } = (await demo.get<{ slots: CraftingSlot[] }>('crafting/user-slots?categoryId=1')).data;
  const path = `crafting/slots/${slots.at(-1)?.id}`;
  // The clock hasn't finished, so the slot can't be opened normally yet. Opening it at once costs
  // crafting coins, and an offer of 0 is refused.
  expect(await demo.post(`${path}/open`)).toMatchObject({ success: false });
  expect(await demo.post(`${path}/open-instant`, { craftingcoins: 0 })).toMatchObject({ success: false });
  const opened = await demo.post<PackContents>(`${path}/open-instant`, { craftingcoins: 10 });
  // Arrays must match in length too, so the slot gives exactly one card, whose history holds
  // nothing but its minting.
  expect(opened.data.cards).toMatchObject([{ userId: demoId, history: [{ type: 'mint' }] }]);
  expect(await demo.post(`${path}/open-instant`, { craftingcoins: 10 })).toMatchObject({ success: false });
});
