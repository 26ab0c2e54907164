import type { Funds } from '@service/records';
import { createService } from '../createService';
import { signIn, type TestClient } from '../testClient';
import { RIVAL } from '../world/seedUsers';

const service = createService();
let collector: TestClient;

const funds = async () => (await collector.get<Funds>('user/funds')).data;
const packs = async () => (await collector.get<{ total: number }>('packs/count?categoryId=1')).data.total;

beforeAll(async () => {
  collector = await signIn(service);
});

test('a receipt is credited only once, even if another user sends it too', async () => {
  const rival = await signIn(service, RIVAL);
  const rivals = async () => (await rival.get<Funds>('user/funds')).data;
  const before = { own: await funds(), rivals: await rivals() };
  const receipt = { purchaseToken: 'a', orderId: '1', productId: 'nuvra.3000_silver_coins' };
  for (const time of [1, 2, 3]) {
    expect([time, (await collector.post('balance/google/iap', receipt)).data]).toEqual([
      time,
      { coins: 3000 },
    ]);
  }
  expect((await rival.post('balance/google/iap', receipt)).data).toEqual({ coins: 0 });
  expect(await funds()).toEqual({ ...before.own, silvercoins: before.own.silvercoins + 3000 });
  expect(await rivals()).toEqual(before.rivals);
});

test('a bundle delivers its packs, and dollars aren’t reported as coins', async () => {
  const before = { packs: await packs(), usd: (await funds()).usd };
  const send = (product: string, transactionIdentifier: string) =>
    collector.post('balance/apple/iap', { transactionReceipt: `${product}:proof`, transactionIdentifier });
  expect((await send('nuvra.champion_bundle', '2')).data).toEqual({ coins: 0 });
  expect((await send('nuvra.10_dollars', '3')).data).toEqual({ coins: 0 });
  expect([await packs(), (await funds()).usd]).toEqual([before.packs + 3, before.usd + 10]);
  expect(await send('nuvra.moon', '4')).toMatchObject({ success: false });
  expect(await send('nuvra.10_dollars', '')).toMatchObject({ success: false });
});

test('coins are sold only at their current price', async () => {
  const before = await funds();
  const buy = (deruduvi: number) => collector.post('balance/fund-costs/3', { deruduvi });
  expect(await buy(500)).toMatchObject({ success: false, error: expect.stringContaining('425') });
  expect(await buy(425)).toMatchObject({ success: true });
  expect(await funds()).toMatchObject({
    deruduvi: before.deruduvi - 425,
    silvercoins: before.silvercoins + 6000,
  });
});
