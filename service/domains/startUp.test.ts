import type { AppSettings, Category, OwnUser, SpinnerDetails, SpinnerUserState } from '@service/records';
import { createService } from '../createService';
import { createClient, signIn, type TestClient } from '../testClient';
import { DEMO, RIVAL } from '../world/seedUsers';

const service = createService();
let client: TestClient;
beforeAll(async () => {
  client = await signIn(service);
});

test('the app finds its category, seasons and wheel when it starts', async () => {
  const open = createClient(service);
  const categories = (await open.get<Category[]>('categories/')).data;
  expect(categories.map(({ id }) => id)).toEqual(expect.arrayContaining([1, 2, 4, 5]));

  for (const { id } of categories) {
    const settings = (await open.get<AppSettings>(`settings/ios?categoryId=${id}&device=ios`)).data;
    expect(settings.seasons[0]).toBe('2022');
    const wheel = (await client.get<SpinnerDetails>(`spinner?categoryId=${id}`)).data;
    expect(wheel.cost).toBe(settings.spinner.purchaseSpin);
  }
  const first = (await open.get<AppSettings>('settings/android')).data;
  expect(first.seasons).toEqual(['2022', '2021', '2020', '2019', '2018', 'Zaruvavi Vaveziv']);
  expect(Object.keys(first.locales)[0]).toBe('en-US');
  expect(first.locales['en-US']?.image).toBe('http://localhost:4000/cdn/assets/flags/us-uk.png');

  const state = (await client.get<SpinnerUserState>('spinner/user?categoryId=1')).data;
  expect(state).toEqual({ lastSpin: expect.any(String), nextSpin: expect.any(String), totalLeft: 1 });
});

test('alerts are counted until they are seen', async () => {
  type Unseen = { unseen: number; alerts: { id: number }[] };
  const page = (await client.get<Unseen>('alerts/?categoryId=1&page=1')).data;
  expect(page.unseen).toBeGreaterThan(1);
  await client.patch('alerts/seen', { ids: [page.alerts[0]?.id] });
  expect((await client.get<Unseen>('alerts/count?categoryId=1')).data.unseen).toBe(page.unseen - 1);
});

describe('the user’s own record', () => {
  test('accepts a whole record, but changes only the fields that a user may change', async () => {
    const before = (await client.get<OwnUser>('user/info')).data;
    const changed = await client.patch<OwnUser>('user/info', {
      ...before,
      locale: 'de-DE',
      verifiedEmail: false,
      id: 5,
    });
    expect(changed.data).toEqual({ ...before, locale: 'de-DE' });
    await client.patch('user/info', false);
    expect((await client.get<OwnUser>('user/info')).data.packPublic).toBe(false);
  });

  test('a taken name is refused and changes nothing', async () => {
    const response = await client.patch('user/info', {
      username: RIVAL.username,
      chatPushNotification: false,
    });
    expect(response).toMatchObject({ success: false, error: expect.stringContaining('taken') });
    expect((await client.get<OwnUser>('user/info')).data).toMatchObject({
      username: DEMO.username,
      chatPushNotification: true,
    });
  });

  test('a new password needs the old one and keeps the session', async () => {
    const wrong = await client.patch('user/password', { oldPassword: 'x', newPassword: 'another1' });
    expect(wrong.success).toBe(false);
    const { password } = DEMO;
    const right = await client.patch('user/password', { oldPassword: password, newPassword: 'another1' });
    expect(right.success).toBe(true);
    expect((await client.get('user/info')).success).toBe(true);
    await signIn(service, { ...DEMO, password: 'another1' });
  });

  test('a new photo is available immediately, at a new path', async () => {
    const before = (await client.get<OwnUser>('user/info')).data.avatar;
    const upload = (bytes: number[]) => {
      const form = new FormData();
      form.append('avatar', new Blob([new Uint8Array(bytes)], { type: 'image/jpeg' }), 'avatar.jpg');
      const headers = { 'x-user-jwt': client.jwt ?? '' };
      const address = 'http://localhost:4000/api/v1/user/avatar';
      return service.fetch(new Request(address, { method: 'POST', headers, body: form }));
    };
    expect((await upload([60, 115, 118, 103])).ok).toBe(false);
    expect((await upload([0xff, 0xd8, 0xff, 7])).status).toBe(200);
    const { avatar } = (await client.get<OwnUser>('user/info')).data;
    expect(avatar).not.toBe(before);
    for (const path of [avatar, avatar.replace('.jpg', '_thumb.jpg')]) {
      const image = await service.fetch(new Request(`http://localhost:4000/cdn${path}`));
      expect(image.headers.get('content-type')).toBe('image/jpeg');
      expect([...new Uint8Array(await image.arrayBuffer())]).toEqual([0xff, 0xd8, 0xff, 7]);
    }
  });
});

test('a phone gets notifications only for the user who signed in on it last', async () => {
  const rival = await signIn(service, RIVAL);
  await client.post('user/push-token', { type: 'ios', token: 'phone' });
  await rival.post('user/push-token', { type: 'ios', token: 'phone' });
  const tokensOf = ({ username }: typeof DEMO) => service.world.users.named(username).pushTokens;
  expect([tokensOf(DEMO), tokensOf(RIVAL)]).toEqual([[], [{ type: 'ios', token: 'phone' }]]);
  expect(await rival.delete('user/push-token/ios/phone')).toMatchObject({ success: true });
  expect(await rival.delete('user/push-token/ios/phone')).toMatchObject({ success: true });
  expect(tokensOf(RIVAL)).toEqual([]);
});
