import type { LiveEvent } from '@/data/records/liveEvents';
import { mockAppState } from '@/testing/mockAppState';
import { setTransport, transport } from './http';
import { liveSocket } from './liveSocket';
import { storage } from './storage';

let mockTellNetwork: (state: { isConnected: boolean }) => void;
jest.mock('expo-network', () => ({
  addNetworkStateListener: (listener: typeof mockTellNetwork) => {
    mockTellNetwork = listener;
    return { remove: () => undefined };
  },
}));

/** The service's end of one connection. */
class Connection {
  sent: unknown[] = [];
  isClosed = false;
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: () => void;
  constructor(readonly url: string) {}
  send(text: string) {
    this.sent.push(JSON.parse(text));
  }
  close() {
    this.isClosed = true;
    this.onclose?.();
  }
  tell(frame: unknown) {
    this.onmessage?.({ data: typeof frame === 'string' ? frame : JSON.stringify(frame) });
  }
}

let connections: Connection[];
let events: LiveEvent[];
const latest = () => connections[connections.length - 1] as Connection;
const longestPause = () => jest.advanceTimersByTimeAsync(30_000);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  connections = [];
  events = [];
  setTransport(transport.fetch, (url) => {
    const connection = new Connection(url);
    connections.push(connection);
    return connection as unknown as WebSocket;
  });
  liveSocket.onEvent((event) => events.push(event));
});

afterEach(() => {
  liveSocket.close();
  jest.useRealTimers();
});

test('tells the token first, then hands the service’s events over', () => {
  liveSocket.connect('one');
  expect(latest().url).toMatch(/^ws:.*\/api\/v1\/live$/);
  latest().onopen?.();
  expect(latest().sent).toEqual([{ jwt: 'one' }]);

  latest().tell({ type: 'achievement', payload: [{ id: 5 }] });
  expect(events).toEqual([{ type: 'socket/connected' }, { type: 'achievement', payload: [{ id: 5 }] }]);
});

test('ignores frames that are no event', () => {
  liveSocket.connect('one');
  for (const frame of ['', '{"type":', 'null', '[]', '{"payload":[]}', '{"type":5}']) latest().tell(frame);
  latest().tell({ type: 'alert', payload: [] });
  expect(events).toEqual([{ type: 'alert', payload: [] }]);
});

test('comes back after a lost connection, with the token as renewed meanwhile', async () => {
  await storage.setItem('new:jwt:token', 'renewed');
  liveSocket.connect('old');
  latest().onopen?.();
  latest().onclose?.();
  await longestPause();
  expect(connections).toHaveLength(2);
  latest().onopen?.();
  expect(latest().sent).toEqual([{ jwt: 'renewed' }]);
  expect(events.map(({ type }) => type)).toEqual([
    'socket/connected',
    'socket/disconnected',
    'socket/reconnecting',
    'socket/connected',
  ]);
});

test('comes back at once when the phone finds a network again', async () => {
  await storage.setItem('new:jwt:token', 'one');
  liveSocket.connect('one');
  latest().onclose?.();
  for (const isConnected of [false, true, true]) mockTellNetwork({ isConnected });
  await jest.advanceTimersByTimeAsync(0);
  expect(connections).toHaveLength(2);
});

test('a network that is back means a new connection, even if the old one hasn’t noticed its end', async () => {
  await storage.setItem('new:jwt:token', 'one');
  liveSocket.connect('one');
  latest().onopen?.();
  for (const isConnected of [true, false, true, true]) mockTellNetwork({ isConnected });
  await jest.advanceTimersByTimeAsync(0);
  expect(connections.map(({ isClosed }) => isClosed)).toEqual([true, false]);
  connections[0]?.tell({ type: 'alert' });
  expect(events.map(({ type }) => type)).toEqual([
    'socket/connected',
    'socket/disconnected',
    'socket/reconnecting',
  ]);
});

test('a connection that falls silent is replaced, again and again', async () => {
  await storage.setItem('new:jwt:token', 'one');
  liveSocket.connect('one');
  latest().onopen?.();
  for (let pings = 0; pings < 5; pings++) {
    await jest.advanceTimersByTimeAsync(25_000);
    latest().tell({ type: 'ping' });
  }
  expect(connections).toHaveLength(1);
  expect(events).toEqual([{ type: 'socket/connected' }]);

  // One sign of life may get lost.
  await jest.advanceTimersByTimeAsync(49_000);
  expect(connections).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(11_000);
  expect(connections).toHaveLength(2);
  // The next one doesn't even open.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(connections.map(({ isClosed }) => isClosed)).toEqual([true, true, false]);
});

test('after the phone has slept, a dead connection is replaced at once', async () => {
  await storage.setItem('new:jwt:token', 'one');
  const change = mockAppState();
  liveSocket.connect('one');
  latest().onopen?.();
  latest().tell({ type: 'ping' });
  await change('background', 'active');
  expect(connections).toHaveLength(1);

  // Its timers have slept as well.
  jest.setSystemTime(Date.now() + 3_600_000);
  await change('background', 'active');
  expect(connections.map(({ isClosed }) => isClosed)).toEqual([true, false]);
});

test('a service that gives no signs of life may be silent', async () => {
  liveSocket.connect('one');
  latest().onopen?.();
  latest().tell({ type: 'alert' });
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(connections).toHaveLength(1);
});

test('waits longer after each failure, until a connection has held', async () => {
  await storage.setItem('new:jwt:token', 'one');
  jest.spyOn(Math, 'random').mockReturnValue(1);
  liveSocket.connect('one');
  for (const pause of [1000, 2000, 4000]) {
    const before = connections.length;
    latest().onclose?.();
    await jest.advanceTimersByTimeAsync(pause - 1);
    expect(connections).toHaveLength(before);
    await jest.advanceTimersByTimeAsync(1);
    expect(connections).toHaveLength(before + 1);
  }
  latest().onopen?.();
  await jest.advanceTimersByTimeAsync(10_000);
  latest().onclose?.();
  await jest.advanceTimersByTimeAsync(1000);
  expect(connections).toHaveLength(5);
});

test('a service that closes every connection at once is asked ever more rarely', async () => {
  await storage.setItem('new:jwt:token', 'one');
  liveSocket.connect('one');
  const connectionsIn = async (minutes: number) => {
    const before = connections.length;
    for (let second = 0; second < 60 * minutes; second += 1) {
      latest().onopen?.();
      latest().onclose?.();
      await jest.advanceTimersByTimeAsync(1000);
    }
    return connections.length - before;
  };
  // After each of them the app reads everything again.
  expect(await connectionsIn(1)).toBeLessThan(5);
  expect(await connectionsIn(10)).toBeLessThan(7);
});

test('a new sign-in replaces the connection, closing ends it', async () => {
  await storage.setItem('new:jwt:token', 'two');
  liveSocket.connect('one');
  liveSocket.connect('two');
  expect(connections.map(({ isClosed }) => isClosed)).toEqual([true, false]);
  connections[0]?.tell({ type: 'alert' });
  // Just as it is about to come back.
  for (const isConnected of [false, true]) mockTellNetwork({ isConnected });
  liveSocket.close();
  await longestPause();
  expect(connections).toHaveLength(2);
  expect(events).toEqual([]);
});
