/*
 * Runs the market, trades and the list of owned cards through requests by two signed-in users, and
 * checks the outcome both in the responses and directly in the service's `world`. The tests share
 * one service, so each one starts from the cards, funds and listings that earlier ones left
 * behind. That is why they pick a free card anew and compare balances and totals with values read
 * shortly before the step under test. Both clients sign in once, before the first test.
 */
import type {
  Card,
  Funds,
  MarketCounterOffer,
  MarketListing,
  Pack,
  Trade,
  TradesPage,
} from '@service/records';
import { createService } from '../createService';
import { signIn, type TestClient } from '../testClient';
import { DEMO, RIVAL } from '../world/seedUsers';

const service = createService();
const { world } = service;
/**
 * An unknown email gives 0 here instead of an error.
 */
const idOf = ({ email }: { email: string }) => world.users.byEmail(email)?.id ?? 0;
const [demoId, rivalId] = [idOf(DEMO), idOf(RIVAL)];
let demo: TestClient;
let rival: TestClient;

beforeAll(async () => {
  demo = await signIn(service);
  rival = await signIn(service, RIVAL);
});

const dollars = async (client: TestClient) => (await client.get<Funds>('user/funds')).data.usd;
/**
 * Returns the object from `world` itself: tests keep it and later find its new owner, status and
 * history on it. It's the first available card, so two calls with no change in between give the
 * same one.
 */
const freeCard = (userId: number) => {
  const card = world.items.cards.of(userId).find(({ status }) => status === 'available');
  if (!card) throw new Error('No free card');
  return card;
};

describe('the market', () => {
  // `fields` come last in the body, so a test can replace any default, even the id. In that case
  // the returned `card` is still the free one, not the one whose id was sent.
  async function list(fields: object = {}) {
    const card = freeCard(rivalId);
    const body = { id: card.id, type: 'card', price: '10.5', minOffer: 5, ...fields };
    return { card, response: await rival.post<MarketListing>('market/list', body) };
  }

  test('buying a card moves the card and the money, ends the listing, and works only once', async () => {
    const { card, response } = await list();
    const { marketId } = response.data;
    expect(response.data).toMatchObject({
      price: 10.5,
      minOffer: 5,
      card: { status: 'market', isMarketList: true },
    });
    // `list` picks another free card here, but the given id replaces it, so this tries to list the
    // same card twice.
    expect((await list({ id: card.id })).response).toMatchObject({ success: false });

    // Read before the refused attempts too, so money moved by one of them would show in the
    // balances below.
    const before = [await dollars(demo), await dollars(rival)] as const;
    // A price other than the listed one is refused, and so is the seller as buyer. The third call
    // buys the card, so the fourth finds it already sold.
    expect(await demo.post('market/buy', { marketId, price: 1 })).toMatchObject({ success: false });
    expect(await rival.post('market/buy', { marketId, price: 10.5 })).toMatchObject({ success: false });
    expect(await demo.post('market/buy', { marketId, price: 10.5 })).toMatchObject({ success: true });
    expect(await demo.post('market/buy', { marketId, price: 10.5 })).toMatchObject({ success: false });
    expect(await dollars(demo)).toBeCloseTo(before[0] - 10.5, 2);
    // The seller gets 10% less than the buyer pays: 10.5 - 1.05 = 9.45.
    expect(await dollars(rival)).toBeCloseTo(before[1] + 9.45, 2);
    expect(world.items.card(card.id)).toMatchObject({
      userId: demoId,
      status: 'available',
      isMarketList: false,
    });
    expect(card.history.at(-1)).toMatchObject({ type: 'market', value: 10.5, costType: 'usd' });
  });

  test('both users see an offer; once accepted, it sells at its price and is gone', async () => {
    const { marketId } = (await list()).response.data;
    const offer = (counterPrice?: string) =>
      demo.post<MarketCounterOffer>('market/counter-offers', { marketId, currentPrice: 10.5, counterPrice });
    // The listing has a `minOffer` of 5, so 4 is too low. The second call offers no price, and
    // 0.004 is less than a cent.
    expect(await offer('4')).toMatchObject({ success: false });
    expect(await offer()).toMatchObject({ success: false });
    expect(await offer('0.004')).toMatchObject({ success: false });
    const { id } = (await offer('6')).data;

    // With `self=true` the list holds offers the client has made, with `self=false` those made to
    // it. The same id is therefore expected in the buyer's first list and the seller's second.
    const ids = async (client: TestClient, isOwn: boolean) =>
      (await client.get<MarketCounterOffer[]>(`market/counter-offers?self=${isOwn}`)).data.map(
        (one) => one.id,
      );
    expect(await ids(demo, true)).toContain(id);
    expect(await ids(rival, false)).toContain(id);
    // The one who made the offer can't accept it in the seller's place.
    expect(await demo.patch('market/counter-offers/accept', { offerId: id })).toMatchObject({
      success: false,
    });

    const before = await dollars(demo);
    expect(await rival.patch('market/counter-offers/accept', { offerId: id })).toMatchObject({
      success: true,
    });
    // The buyer pays the 6 offered, not the 10.5 of the listing.
    expect(await dollars(demo)).toBeCloseTo(before - 6, 2);
    expect(await ids(demo, true)).not.toContain(id);
    // Taking back an accepted offer has to explain what the user now has, not merely fail.
    expect(await demo.delete(`market/counter-offers/${id}`)).toMatchObject({
      error: expect.stringMatching(/already accepted: you now have .+/),
    });
    expect(await rival.patch('market/counter-offers/accept', { offerId: id })).toMatchObject({
      success: false,
    });
  });

  test('only the seller can change or remove a listing', async () => {
    const { card, response } = await list();
    const path = `market/listed/${response.data.marketId}`;
    expect(await demo.patch(path, { price: 1 })).toMatchObject({ success: false });
    // 0.004 is above 0 but less than a cent, so checking the sign alone wouldn't be enough to
    // refuse it.
    for (const price of [0, 0.004, -1]) {
      expect(await rival.patch(path, { price })).toMatchObject({ success: false });
    }
    // A change that leaves out `minOffer` keeps the 5 set by `list`.
    expect((await rival.patch(path, { price: 8 })).data).toMatchObject({ price: 8, minOffer: 5 });
    expect((await rival.patch(path, { price: 8, minOffer: '' })).data).toMatchObject({ minOffer: null });
    expect(await demo.delete(path)).toMatchObject({ success: false });
    expect(await rival.delete(path)).toMatchObject({ success: true });
    expect(await rival.delete(path)).toMatchObject({ success: false });
    // Removing the listing has to reset the card itself, or `freeCard` would pass over it from
    // then on.
    expect(card).toMatchObject({ status: 'available', isMarketList: false, marketId: undefined });
  });

  test('a pack that is for sale is missing from the packs to open', async () => {
    const packs = async () => (await rival.get<{ packs: Pack[] }>('packs/user?categoryId=1')).data.packs;
    // Without a pack, `pack?.id` would be undefined and the last expectation would fail, so the
    // test can't pass with nothing to sell.
    const [pack] = await packs();
    const listed = await rival.post<MarketListing>('market/list', { id: pack?.id, type: 'pack', price: 3 });
    expect((await packs()).some(({ id }) => id === pack?.id)).toBe(false);
    await rival.delete(`market/listed/${listed.data.marketId}`);
    expect((await packs()).some(({ id }) => id === pack?.id)).toBe(true);
  });
});

describe('trades', () => {
  // The request doesn't say who gives which card: both users' cards go into one list, and the
  // answer is expected to sort them into `user1` and `user2`. The balances are 0, so these trades
  // move cards but no money.
  const offer = (entities: { id: number }[]) =>
    demo.post<Trade>('trade/create-offer', {
      user2Id: rivalId,
      user1Balance: 0,
      user2Balance: 0,
      entities: entities.map(({ id }) => ({ type: 'card', id })),
    });
  const total = async (status: string) => (await demo.get<TradesPage>(`trade/?status=${status}`)).data.total;

  test('accepting a trade exchanges the items, even one that was for sale', async () => {
    const [own, theirs] = [freeCard(demoId), freeCard(rivalId)];
    // Puts the card on sale first, so that accepting the trade also has to end the listing: the
    // card must come out as 'available' with `isMarketList` false.
    await demo.post('market/list', { id: own.id, type: 'card', price: 5 });
    const { data } = await offer([own, theirs]);
    expect(data).toMatchObject({
      status: 'open',
      offeredBy: demoId,
      user1: { id: demoId, cards: [{ id: own.id }] },
      user2: { id: rivalId, cards: [{ id: theirs.id }] },
    });
    // Read after the offer was made, so the open total already includes it. Accepting takes one
    // from that total and adds one to the other.
    const before = [await total('open'), await total('accepted')] as const;
    expect(await demo.patch('trade/accept-offer', { tradeId: data.id })).toMatchObject({ success: false });
    expect(await rival.patch('trade/accept-offer', { tradeId: data.id })).toMatchObject({ success: true });
    expect([own, theirs]).toMatchObject([
      { userId: rivalId, status: 'available', isMarketList: false },
      { userId: demoId },
    ]);
    expect([await total('open'), await total('accepted')]).toEqual([before[0] - 1, before[1] + 1]);
    expect(await rival.patch('trade/accept-offer', { tradeId: data.id })).toMatchObject({ success: false });
    expect(await demo.patch('trade/decline-offer', { tradeId: data.id })).toMatchObject({
      error: expect.stringMatching(/already accepted: you now have .+/),
    });
  });

  test('the service refuses one-sided offers, cards of other users, and cards that have changed hands since', async () => {
    // `hasCards` is defined further down, which works because test callbacks run after the whole
    // `describe` body.
    const stranger = world.users.all().find(({ id }) => id !== demoId && id !== rivalId && hasCards(id));
    const [own, theirs] = [freeCard(demoId), freeCard(rivalId)];
    expect(await offer([own])).toMatchObject({ success: false });
    expect(await offer([own, theirs, freeCard(stranger?.id ?? 0)])).toMatchObject({ success: false });

    const { data } = await offer([own, theirs]);
    // The card leaves its owner while the offer is open. Accepting must then fail without moving
    // the other card, yet the offer can still be declined.
    world.items.give(own, stranger?.id ?? 0, { type: 'gift' });
    expect(await rival.patch('trade/accept-offer', { tradeId: data.id })).toMatchObject({ success: false });
    expect(theirs.userId).toBe(rivalId);
    expect(await rival.patch('trade/decline-offer', { tradeId: data.id })).toMatchObject({ success: true });
  });

  const hasCards = (userId: number) =>
    world.items.cards.of(userId).some(({ status }) => status === 'available');
});

test('owned cards come in pages of 200, with the best mint of each template last', async () => {
  type Page = { cards: Card[]; total: number };
  const path = `cards/owned/users/${demoId}/?categoryId=1`;
  const { cards, total } = (await demo.get<Page>(`${path}&page=1`)).data;
  expect(cards).toHaveLength(200);
  const last = (await demo.get<Page>(`${path}&page=${Math.ceil(total / 200)}`)).data;
  // A remainder of 0 means a full last page: 450 cards end with a page of 50, 400 cards with a
  // page of 200.
  expect(last.cards).toHaveLength(total % 200 || 200);
  // If copies of the first card's template were scattered over the page, this filtered list would
  // differ from the same number of cards at its start.
  const copies = cards.filter(({ cardTemplateId }) => cardTemplateId === cards[0]?.cardTemplateId);
  expect(cards.slice(0, copies.length)).toEqual(copies);
  // Padding makes text sort like numbers: 7 and 12 become 000007 and 000012, whereas plain '7'
  // would sort after '12'. The list must run from the highest to the lowest, so the lowest mint
  // comes last.
  const mints = copies.map(
    ({ mintBatch, mintNumber }) => `${mintBatch}${String(mintNumber).padStart(6, '0')}`,
  );
  expect(mints).toEqual([...mints].sort().reverse());
});
