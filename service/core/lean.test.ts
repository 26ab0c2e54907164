/*
 * Exercises `createLean` in two ways. The first two tests pass data straight to `answer` through a
 * small helper, so nothing is refused there and only the shape of the result counts. The last test
 * goes through a whole service, where unpromised requests fail, and then reads `breaches`, which
 * grows with each problem and is never reset.
 */
import { createService } from '../createService';
import { createClient, signIn } from '../testClient';
import { DEMO } from '../world/seedUsers';
import { createLean } from './lean';

const leanResponse = (lean: ReturnType<typeof createLean>, call: string, data: unknown) => {
  const [method = '', path = ''] = call.split(' ');
  const request = new Request(`http://localhost:4000/api/v1/${path}`, { method });
  // The path loses its query because routes are compared segment by segment, while the request's
  // URL keeps it so that a route can depend on a parameter such as `page`.
  return lean.answer(request, path.replace(/\?.*/, ''), data);
};

const card = { id: 7, cardTemplateId: 3, userId: 5, mintBatch: 'A', secret: 'x' };

test('a lean response has only the promised fields, in the most inconvenient form that is allowed', () => {
  const listing = (marketId: number) => ({ marketId, price: 4.5, minOffer: null, card, extra: true });
  // The order of listings is promised, that of card ids isn't.
  const sent = leanResponse(createLean(), 'GET market/buy?page=1', {
    market: [listing(1), listing(2)],
    total: 2,
  });
  expect(sent).toMatchObject({
    total: 2,
    market: [{ marketId: 1, price: '4.5', user: null }, { marketId: 2 }],
  });
  // `toMatchObject` ignores surplus fields, so the serialized text is searched to catch leaks at
  // any depth.
  expect(JSON.stringify(sent)).not.toMatch(/extra|secret|cardTemplateId/);
  const owned = [
    { cardTemplateId: 1, cardIds: [1, 2] },
    { cardTemplateId: 2, cardIds: [] },
  ];
  // Both levels are reversed: the outer list and each `cardIds`, so [1, 2] becomes [2, 1].
  expect(leanResponse(createLean(), 'GET collections/users/5/cardids', owned)).toEqual([
    { cardTemplateId: 2, cardIds: [] },
    { cardTemplateId: 1, cardIds: [2, 1] },
  ]);
  // The response to a change is empty unless something is promised.
  expect(leanResponse(createLean(), 'POST market/buy', { marketId: 1 })).toBeNull();
});

test("a test can leave out an optional field, or add one that isn't promised", () => {
  const owned = { cards: [card] };
  const cardOf = (options: Parameters<typeof createLean>[0]) =>
    (leanResponse(createLean(options), 'GET cards/owned/3/users/5', owned) as typeof owned).cards[0];
  expect(cardOf({})).toMatchObject({ userId: 5 });
  // The key must be absent altogether, whereas an optional field without a value is sent as null.
  expect(cardOf({ without: ['Card.userId'] })).not.toHaveProperty('userId');
  expect(cardOf({ more: ['Card.secret'] })).toMatchObject({ secret: 'x' });
});

test("a lean service refuses calls and parameters that aren't promised, and reports promised fields that it lacks", async () => {
  const service = createService({ lean: {} });
  const client = await signIn(service);
  expect(await client.get('user/info?')).toMatchObject({ success: true, data: { email: DEMO.email } });
  expect(service.lean?.breaches).toEqual([]);
  expect(await createClient(service).get('packs/newest')).toMatchObject({ success: false });
  expect(await client.get('categories?sort=name')).toMatchObject({
    error: expect.stringContaining('"sort"'),
  });
  // `categoryId` is accepted in every call, so only the missing `page` is reported.
  expect(await client.get('alerts?categoryId=1')).toMatchObject({ error: expect.stringContaining('"page"') });
  expect(service.lean?.breaches).toHaveLength(3);
  // A fresh instance starts with no breaches, so the three above don't mix with this one.
  const lean = createLean();
  leanResponse(lean, 'GET user/funds', { usd: 1, deruduvi: 2, silvercoins: 3 });
  expect(lean.breaches).toEqual(['This service lacks Funds.craftingcoins.']);
});
