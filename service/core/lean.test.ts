import { createService } from '../createService';
import { createClient, signIn } from '../testClient';
import { DEMO } from '../world/seedUsers';
import { createLean } from './lean';

const answer = (lean: ReturnType<typeof createLean>, call: string, data: unknown) => {
  const [method = '', path = ''] = call.split(' ');
  const request = new Request(`http://localhost:4000/api/v1/${path}`, { method });
  return lean.answer(request, path.replace(/\?.*/, ''), data);
};

const card = { id: 7, cardTemplateId: 3, userId: 5, mintBatch: 'A', secret: 'x' };

test('a lean answer holds what is promised and uses every freedom that is left', () => {
  const listing = (marketId: number) => ({ marketId, price: 4.5, minOffer: null, card, extra: true });
  // This list has an order, the cards' ids have none.
  const sent = answer(createLean(), 'GET market/buy?page=1', { market: [listing(1), listing(2)], total: 2 });
  expect(sent).toMatchObject({
    total: 2,
    market: [{ marketId: 1, price: '4.5', user: null }, { marketId: 2 }],
  });
  expect(JSON.stringify(sent)).not.toMatch(/extra|secret|cardTemplateId/);
  const owned = [
    { cardTemplateId: 1, cardIds: [1, 2] },
    { cardTemplateId: 2, cardIds: [] },
  ];
  expect(answer(createLean(), 'GET collections/users/5/cardids', owned)).toEqual([
    { cardTemplateId: 2, cardIds: [] },
    { cardTemplateId: 1, cardIds: [2, 1] },
  ]);
  // Of what a change answers nothing is read, unless something is promised.
  expect(answer(createLean(), 'POST market/buy', { marketId: 1 })).toBeNull();
});

test('a test can leave an optional field out, or have one that nobody promises', () => {
  const owned = { cards: [card] };
  const cardOf = (options: Parameters<typeof createLean>[0]) =>
    (answer(createLean(options), 'GET cards/owned/3/users/5', owned) as typeof owned).cards[0];
  expect(cardOf({})).toMatchObject({ userId: 5 });
  expect(cardOf({ without: ['Card.userId'] })).not.toHaveProperty('userId');
  expect(cardOf({ more: ['Card.secret'] })).toMatchObject({ secret: 'x' });
});

test('it refuses calls and parameters that nobody promises, and tells when it breaks a promise itself', async () => {
  const service = createService({ lean: {} });
  const client = await signIn(service);
  expect(await client.get('user/info?')).toMatchObject({ success: true, data: { email: DEMO.email } });
  expect(service.lean?.breaches).toEqual([]);
  expect(await createClient(service).get('packs/newest')).toMatchObject({ success: false });
  expect(await client.get('categories?sort=name')).toMatchObject({
    error: expect.stringContaining('"sort"'),
  });
  expect(await client.get('alerts?categoryId=1')).toMatchObject({ error: expect.stringContaining('"page"') });
  expect(service.lean?.breaches).toHaveLength(3);
  const lean = createLean();
  answer(lean, 'GET user/funds', { usd: 1, deruduvi: 2, silvercoins: 3 });
  expect(lean.breaches).toEqual(['This service lacks Funds.craftingcoins.']);
});
