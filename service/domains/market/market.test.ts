/*
 * Exercises the market from both sides: as the signed-in demo user through HTTP requests, and as
 * the second user directly on the book. Each test calls `start`, which builds a fresh service with
 * a fixed seed, so the seeded listings and offers are there before the first request. The book and
 * the routes work on the same world, so what a test lists or changes on one side shows up on the
 * other.
 */
import type {
  ActivityAlert,
  MarketCounterOffer,
  MarketListing,
  MarketTemplateListing,
} from '@service/records';
import { createService, type ServiceOptions } from '../../createService';
import { signIn } from '../../testClient';
import { DEMO, RIVAL } from '../../world/seedUsers';
import { MINUTE } from '../../world/time';
import { marketBook } from './book';

async function start(options: ServiceOptions = {}) {
  const service = createService({ seed: 'market', ...options });
  const { world } = service;
  const [demoId, rivalId] = [DEMO, RIVAL].map(({ username }) => world.users.named(username).id);
  const dev = (action: string, fields: object = {}) =>
    service.fetch(
      new Request(`http://localhost:4000/dev/${action}`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify(fields),
      }),
    );
  return { world, demoId, rivalId, dev, book: marketBook(world), demo: await signIn(service) };
}

test('a seller can take offers from 0 dollars, and is told if the buyer doesn’t have enough money', async () => {
  // The ids come from destructuring a mapped array, so their type may include undefined; the
  // defaults of 0 are there for the type.
  const { world, demo, demoId = 0, rivalId = 0, book } = await start();
  const card = world.items.cards.of(demoId).find(({ status }) => status === 'available');
  const listed = await demo.post<MarketListing>('market/list', {
    id: card?.id,
    type: 'card',
    price: '9',
    minOffer: 0,
  });
  expect(listed.data).toMatchObject({ price: 9, minOffer: 0 });
  const { id } = book.offer(rivalId, listed.data.marketId, 8);
  // `change` takes a difference, so 1 minus the balance leaves the buyer exactly 1 dollar. This
  // must follow the offer of 8 dollars, so that accepting is what fails.
  world.funds.change(rivalId, { usd: 1 - world.funds.of(rivalId).usd }, 'Spent');
  expect(await demo.patch('market/counter-offers/accept', { offerId: id })).toMatchObject({
    success: false,
    error: expect.stringMatching(/buyer/),
  });
});

test('a seller gets nine tenths of the price, to the cent', async () => {
  const { world, demoId = 0, rivalId = 0, book } = await start();
  const [card] = world.items.cards.of(demoId).filter(({ status }) => status === 'available');
  // With the seller's balance at 0, the balance after the sale is the proceeds alone: 1.15 × 0.9 =
  // 1.035, which has to be rounded to 1.04.
  world.funds.change(demoId, { usd: -world.funds.of(demoId).usd }, 'Spent');
  const { marketId } = book.list(demoId, 'card', card?.id ?? 0, 1.15, null);
  book.buy(rivalId, marketId, 1.15);
  expect(world.funds.of(demoId).usd).toBe(1.04);
});

test('the market has cards, stickers and packs, and the demo user has an offer for one of each', async () => {
  const { demo } = await start();
  for (const type of ['card', 'sticker', 'pack']) {
    const { data } = await demo.get<{ templates: MarketTemplateListing[] }>(
      `market/templates?type=${type}&categoryId=1&season=2022`,
    );
    expect(data.templates.length).toBeGreaterThan(2);
  }
  const { data: offers } = await demo.get<MarketCounterOffer[]>('market/counter-offers?self=false');
  // Comparing sets ignores how many offers there are per type: the demo user starts with more than
  // one for cards.
  expect(new Set(offers.map(({ market }) => market.entityType))).toEqual(
    new Set(['card', 'sticker', 'pack']),
  );
});

test('a full market still shows each template once, with its lowest price', async () => {
  const { demo, dev, book } = await start();
  await dev('fill-market', { listings: 5000 });
  const { data } = await demo.get<{ templates: MarketTemplateListing[] }>(
    'market/templates?type=card&categoryId=1&season=2022&price=desc&page=2',
  );
  expect(data.templates).toHaveLength(20);
  for (const { entityTemplateId, lowestPrice, count } of data.templates) {
    // A template missing from the shelf gives an empty list here, whose minimum is Infinity, so
    // the comparison below fails instead of passing by accident.
    const prices = [...(book.shelf('card').get(entityTemplateId) ?? [])].map(({ price }) => price);
    expect([lowestPrice, count]).toEqual([Math.min(...prices), prices.length]);
  }
});

test.each([
  [true, /market-(sold|offer-created)/],
  [false, /^$/],
])(
  'the second user uses the market by itself only in a lively world (lively: %s)',
  async (isRivalActive, types) => {
    // The service reads its time from this variable, so the clock moves just when the test adds to
    // it.
    let time = Date.now();
    const { demo } = await start({ isRivalActive, now: () => time });
    const read = async () => (await demo.get<{ alerts: ActivityAlert[] }>('alerts?categoryId=1')).data.alerts;
    const before = new Set((await read()).map(({ id }) => id));
    // Deals are at least 4 minutes apart, so 40 minutes leave room for several. In the quiet world
    // the joined alert types must be an empty string, which means no new alert at all.
    for (let minute = 0; minute < 40; minute++) {
      time += MINUTE;
      await demo.get('user/funds');
    }
    const news = (await read()).filter(({ id }) => !before.has(id));
    expect(news.map(({ alertType }) => alertType).join(' ')).toMatch(types);
  },
);
