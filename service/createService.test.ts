/*
 * Exercises the service in process: requests go straight to `fetch`, and live events arrive
 * through `connect`. Each test creates its own service, so balances, faults and clocks changed by
 * one don't reach another. Some tests read or change `service.world` directly instead of making a
 * call. Where time matters, a test moves an injected clock, skips ahead at `/dev`, uses fake
 * timers or waits briefly.
 */
import type { Transaction } from '@service/records';
import { createService } from './createService';
import { createClient, signIn } from './testClient';
import { DEMO, RIVAL, UNVERIFIED } from './world/seedUsers';

const HOUR = 60 * 60 * 1000;
/**
 * Months count from 0, so this is noon UTC on 2 May 2022. It is a whole second, so dividing it by
 * 1000 gives an exact expiry time.
 */
const START = Date.UTC(2022, 4, 2, 12);

/** Creates a service with a clock that the test can move. */
function serviceAt(start = START) {
  // The service reads `time.now` again at each use, so adding to it moves the clock of a service
  // that already exists.
  const time = { now: start };
  return { time, service: createService({ now: () => time.now }) };
}

test('the same seed creates the same world, another seed a different one', async () => {
  const read = async (seed: string) => {
    const { world } = createService({ seed, now: () => START });
    const { catalogue, items, users } = world;
    return JSON.stringify([catalogue.cardTemplates, items.cards.all(), users.all().map(users.shown)]);
  };
  const first = await read('one');
  expect(await read('one')).toBe(first);
  expect(await read('two')).not.toBe(first);
});

describe('session tokens', () => {
  test('a session token expires after a day, and the refresh token renews it', async () => {
    const { time, service } = serviceAt();
    const client = createClient(service);
    const { data } = await client.post<{ jwt: string; refreshToken: string }>('auth/login', DEMO);
    const old = createClient(service, data.jwt);

    // The token lasts 24 hours. After 23 it has one left; the next step makes 25, so `exp * 1000`
    // lies an hour behind the clock and `readSession` refuses it.
    time.now += 23 * HOUR;
    expect(await old.get('user/info')).toMatchObject({ success: true, data: { email: DEMO.email } });
    time.now += 2 * HOUR;
    expect(await old.get('user/info')).toMatchObject({ success: false, errorCode: 'jwt_expired' });

    const { refreshToken } = data;
    // This client was created without a session token, and a refresh token has no `exp`, so the 25
    // hours don't matter here.
    const renewed = await client.post<{ jwt: string; expires: number; tokenExpires: number }>(
      'auth/refresh-jwt',
      { refreshToken, device: 'ios' },
    );
    expect(renewed.data.expires).toBe(time.now / 1000 + 24 * 60 * 60);
    expect(renewed.data.tokenExpires).toBe(renewed.data.expires);
    expect(await createClient(service, renewed.data.jwt).get('user/info')).toMatchObject({ success: true });
  });

  test('tokens stay valid after a restart only if the secret is the same', async () => {
    // The secret has to be given, since each service draws a random one by default. The second
    // service plays the restarted one: both use the default seed.
    const { jwt } = await signIn(createService({ secret: 'kept' }));
    expect(await createClient(createService({ secret: 'kept' }), jwt).get('user/funds')).toMatchObject({
      success: true,
    });
    expect(await createClient(createService({ secret: 'other' }), jwt).get('user/funds')).toMatchObject({
      errorCode: 'jwt_invalid',
    });
  });

  test('a call is refused without a token, with a malformed one, or with a refresh token instead', async () => {
    const { service } = serviceAt();
    const { data } = await createClient(service).post<{ refreshToken: string }>('auth/login', DEMO);
    // `c` decodes to no bytes where a signature has 32, so the length check refuses it before
    // `timingSafeEqual`, which throws on unequal lengths. The refresh token is signed correctly
    // but fails because its `kind` isn't 'session'.
    for (const [jwt, errorCode] of [
      [undefined, 'jwt_missing'],
      ['a.b.c', 'jwt_invalid'],
      [data.refreshToken, 'jwt_invalid'],
    ]) {
      expect(await createClient(service, jwt).get('user/info')).toMatchObject({ success: false, errorCode });
    }
    expect(await createClient(service).post('auth/refresh-jwt', { refreshToken: null })).toMatchObject({
      success: false,
    });
  });

  test('a session that was expired at /dev can be renewed right away', async () => {
    const { service } = serviceAt();
    const client = createClient(service);
    const { data } = await client.post<{ jwt: string; refreshToken: string }>('auth/login', DEMO);
    await post(service, '/dev/expire-sessions', { user: DEMO.username });
    expect(await createClient(service, data.jwt).get('user/info')).toMatchObject({
      errorCode: 'jwt_expired',
    });
    // The clock stands still here. With sessions expired up to START, `issued` gives the new token
    // START + 1, just past the limit. Plain START would count as expired at once.
    const renewed = await client.post<{ jwt: string }>('auth/refresh-jwt', {
      refreshToken: data.refreshToken,
    });
    expect(await createClient(service, renewed.data.jwt).get('user/info')).toMatchObject({ success: true });
  });
});

test('lists come in pages of 20, and a page past the end is empty', async () => {
  const client = await signIn(createService());
  type Page = { transactions: Transaction[]; count: number; total: number };
  const read = async (query: string) => (await client.get<Page>(`user/transactions${query}`)).data;
  const first = await read('');
  expect(first.count).toBe(20);
  expect(await read('?page=1')).toEqual(first);
  const second = await read('?page=2');
  // Holds only while the sample user has at most 40 transactions: 20 on the first page, the rest
  // on the second. The ids then show that the pages don't overlap.
  expect(first.count + second.count).toBe(first.total);
  expect(new Set([...first.transactions, ...second.transactions].map(({ id }) => id)).size).toBe(first.total);
  expect(await read('?page=9')).toEqual({ transactions: [], count: 0, total: first.total });
});

test('every call responds properly to malformed input', async () => {
  const service = createService();
  const { jwt = '' } = await signIn(service);
  // `failureOf` logs unexpected errors. The mock keeps them out of the output and remembers them
  // for the message below.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  // The service lists its own calls, so a new one is covered without a change here. The minimum
  // count keeps an empty list from passing.
  const { data: calls } = await json<{ data: { method: string; path: string }[] }>(service, '/dev/calls');
  expect(calls.length).toBeGreaterThan(20);

  const junk = ['{broken', '[]', 'null', '"text"', '{"id":{"a":[1]},"email":{},"code":[[]],"ids":"a,,b"}'];
  for (const { method, path } of calls) {
    for (const [place, body] of junk.entries()) {
      // Each body is paired with the value at its index, which makes five requests per call.
      // `%E0%A4%A` is a cut-off escape that `decodeURIComponent` throws on, and the last value is
      // beyond the integers that a number holds exactly.
      const value = ['0', 'x', '%E0%A4%A', '-1', '99999999999999999999'][place] ?? '';
      const address = `http://localhost/api/v1/${path.replaceAll(/:\w+/g, value)}?page=x&ids=,&categoryId=${value}`;
      const headers = { 'X-User-JWT': jwt, 'Content-Type': 'application/json' };
      const request = new Request(address, { method, headers, body: method === 'GET' ? undefined : body });
      const response = await service.fetch(request);
      const envelope = JSON.parse(await response.text());
      const failure = `${method} ${path} with ${value} and ${body}: ${log.mock.calls.at(-1)}`;
      // A refusal with another status is fine. A 500 means that an error reached `failureOf`
      // unforeseen. The thrown message names the call and its input, which a plain `expect` in
      // this loop wouldn't.
      if (response.status === 500 || typeof envelope.success !== 'boolean') throw new Error(failure);
      if (!envelope.success) expect(envelope.error).toMatch(/\w/);
    }
  }
  log.mockRestore();
});

test("the clock can't be moved past the last valid date, in one step or in several", async () => {
  const service = createService();
  const millennia = 5 * 1000 * 365 * 24 * 60;
  // 1e300 minutes lead to an invalid date and are refused. The first 5000 years land in the 7000s;
  // the second would pass the year 9999 and is refused too, so the clock stays where the first
  // left it.
  for (const minutes of [1e300, millennia, millennia]) {
    const body = JSON.stringify({ minutes });
    await service.fetch(new Request('http://localhost:4000/dev/pass-time', { method: 'POST', body }));
  }
  expect(service.world.clock.date()).toMatch(/^7\d{3}-/);
});

test('unknown paths get a proper error, and web pages of other origins may call', async () => {
  const service = createService();
  // The first path goes through the middleware for API calls, the second doesn't. Both have to end
  // in the same JSON envelope.
  for (const path of ['/api/v1/nothing', '/nothing']) {
    const response = await service.fetch(new Request(`http://localhost${path}`));
    expect(response.headers.get('access-control-allow-origin')).toBe('*');
    expect(await response.json()).toMatchObject({ success: false, error: expect.stringMatching(/\w/) });
  }
});

test.each(['privacy-policy', 'terms-and-conditions', 'social', 'chat-invite'])(
  'the web page /%s exists',
  async (name) => {
    const response = await createService().fetch(new Request(`http://localhost/${name}`));
    expect([response.status, response.headers.get('content-type')]).toEqual([
      200,
      expect.stringMatching('html'),
    ]);
  },
);

describe('the tools at /dev', () => {
  test('can make a call fail, break its connection or garble its response, until it works again', async () => {
    const service = createService();
    const client = await signIn(service);
    // Without `*`, the path matches only itself: the query string doesn't count, and
    // `spinner/user` still works.
    await post(service, '/dev/fault', { path: 'spinner', kind: 'refuse', error: 'Down for maintenance' });
    expect(await client.get('spinner?categoryId=1')).toMatchObject({
      success: false,
      error: 'Down for maintenance',
    });
    expect(await client.get('spinner/user')).toMatchObject({ success: true });

    await post(service, '/dev/clear-faults');
    await post(service, '/dev/fault', { path: 'spinner*', kind: 'drop', times: 1 });
    await expect(client.get('spinner/user')).rejects.toThrow('dropped');
    await post(service, '/dev/fault', { path: '*', kind: 'garbage', times: 1 });
    await expect(client.get('user/info')).rejects.toThrow(SyntaxError);
    expect(await client.get('spinner')).toMatchObject({ success: true });
  });

  test('can let a call take effect only after its gateway has timed out', async () => {
    const service = createService();
    const client = await signIn(service);
    // The middleware answers with the gateway's page at once and runs the call 50 ms later. The
    // spins are read through another path, so reading them doesn't use up the fault. The wait of
    // 100 ms leaves the late call time to finish.
    const fault = { path: 'spinner/buy-spin', kind: 'late', seconds: 0.05, times: 1 };
    await post(service, '/dev/fault', fault);
    const spins = async () => (await client.get<{ totalLeft: number }>('spinner/user')).data.totalLeft;
    const before = await spins();
    await expect(client.post('spinner/buy-spin', { amount: 1, categoryId: 1 })).rejects.toThrow(SyntaxError);
    expect(await spins()).toBe(before);
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(await spins()).toBe(before + 1);
  });

  test('can restore the initial data', async () => {
    const service = createService();
    const client = await signIn(service);
    const before = await client.get('user/funds');
    await post(service, '/dev/grant-funds', { user: DEMO.username, deruduvi: 70 });
    expect(await client.get('user/funds')).not.toEqual(before);
    // The reset builds a new world from the same seed but keeps the secret, so the client's token
    // still works afterwards.
    await post(service, '/dev/restart');
    expect(await client.get('user/funds')).toEqual(before);
  });
});

describe('live events', () => {
  // Signs in, opens a live connection and sends the token as its first message. The listener keeps
  // changing the returned `events` and `state`, so a test also sees what happens later.
  async function connect(service: ReturnType<typeof createService>, account: typeof DEMO) {
    const { jwt } = await signIn(service, account);
    const events: { type: string; payload: unknown }[] = [];
    const state = { isClosed: false };
    const socket = service.connect('live', {
      onMessage: (text) => events.push(JSON.parse(text)),
      onClose: () => {
        state.isClosed = true;
      },
    });
    socket.send(JSON.stringify({ jwt }));
    return { events, socket, state };
  }

  test('a changed balance is sent to every open app of the user, and to no one else', async () => {
    const service = createService();
    const one = await connect(service, DEMO);
    const two = await connect(service, DEMO);
    const rival = await connect(service, RIVAL);
    const { funds, users } = service.world;
    const { id } = users.named(DEMO.username);
    const { deruduvi, silvercoins, craftingcoins } = funds.of(id);

    funds.change(id, { silvercoins: -100 }, 'Bought something');
    // The event carries the balances after the change, not the difference, and calls the
    // `deruduvi` amount `balance`.
    const payload = [{ balance: deruduvi, silvercoins: silvercoins - 100, craftingcoins }];
    expect(one.events).toEqual([{ type: 'balance-change', payload }]);
    expect(two.events).toEqual(one.events);
    expect(rival.events).toEqual([]);

    one.socket.close();
    funds.change(id, { silvercoins: 100 }, 'Paid back');
    expect([one.events.length, two.events.length]).toEqual([1, 2]);
  });

  test('an open connection gets a heartbeat every 25 seconds', async () => {
    // Has to come before `connect`, so that the heartbeat runs on the fake clock. The 50 seconds
    // then hold two beats, at 25 and at 50.
    jest.useFakeTimers();
    const { events, socket } = await connect(createService(), DEMO);
    jest.advanceTimersByTime(50_000);
    expect(events).toEqual([{ type: 'ping' }, { type: 'ping' }]);
    socket.close();
    expect(jest.getTimerCount()).toBe(0);
    jest.useRealTimers();
  });

  test('a payment changes nothing if a balance is too low', () => {
    const { funds, users } = createService().world;
    const { id } = users.named(DEMO.username);
    const before = funds.of(id);
    // The 5 coins are listed before the amount that can't be paid. If `change` applied the amounts
    // one by one, they would remain after the refusal.
    expect(() => funds.change(id, { silvercoins: 5, deruduvi: -1e9 }, 'Bought all')).toThrow(
      'enough nuvcoins',
    );
    expect(funds.of(id)).toEqual(before);
  });

  test('the connection is closed for an unverified user and for an invalid token', async () => {
    const service = createService();
    // An unverified user can still sign in and get a token; it is the live connection that turns
    // them away.
    expect((await connect(service, UNVERIFIED)).state.isClosed).toBe(true);
    const onClose = jest.fn();
    service.connect('live', { onMessage: jest.fn(), onClose }).send('{"jwt":"x"}');
    expect(onClose).toHaveBeenCalled();
  });
});

/**
 * Returns the response without checking it, so a refused tool call shows only in the assertions
 * that follow.
 */
function post(service: ReturnType<typeof createService>, path: string, body: unknown = {}) {
  const headers = { 'Content-Type': 'application/json' };
  return service.fetch(
    new Request(`http://localhost${path}`, { method: 'POST', headers, body: JSON.stringify(body) }),
  );
}

async function json<Body>(service: ReturnType<typeof createService>, path: string): Promise<Body> {
  return JSON.parse(await (await service.fetch(new Request(`http://localhost${path}`))).text());
}
