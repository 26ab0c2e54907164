/*
 * Tests `liveSocket` from the service's side. `setTransport` makes it open `Connection` objects,
 * on which the tests call the socket's handlers by hand. Each test starts with empty lists of
 * connections and events, but `liveSocket` itself is shared, so it is closed after each one.
 * Reconnecting takes the token from `storage`, so tests that expect a new connection save one
 * first. Time, network state and app state are simulated too.
 */
import type { LiveEvent } from '@/data/records/liveEvents';
import { mockAppState } from '@/testing/mockAppState';
import { setTransport, transport } from './http';
import { liveSocket } from './liveSocket';
import { storage } from './storage';

/**
 * Set when the code under test subscribes, so a test can report network changes only after that.
 */
let mockNetworkChange: (state: { isConnected: boolean }) => void;
jest.mock('expo-network', () => ({
  addNetworkStateListener: (listener: typeof mockNetworkChange) => {
    mockNetworkChange = listener;
    return { remove: () => undefined };
  },
}));

/** The service's side of a connection. */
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
  /**
   * Calls `onclose` at once, so the app hears of its own closing just as it hears of a lost
   * connection.
   */
  close() {
    this.isClosed = true;
    this.onclose?.();
  }
  receive(frame: unknown) {
    // Text is passed on unchanged, so that tests can send broken JSON.
    this.onmessage?.({ data: typeof frame === 'string' ? frame : JSON.stringify(frame) });
  }
}

let connections: Connection[];
let events: LiveEvent[];
const latest = () => connections[connections.length - 1] as Connection;
const maxRetryDelay = () => jest.advanceTimersByTimeAsync(30_000);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  connections = [];
  events = [];
  // Passes the current `fetch` back in, so only the sockets are replaced.
  setTransport(transport.fetch, (url) => {
    const connection = new Connection(url);
    connections.push(connection);
    return connection as unknown as WebSocket;
  });
  liveSocket.onEvent((event) => events.push(event));
});

afterEach(() => {
  // Comes before the real timers return, so that no retry or heartbeat check is carried into the
  // next test.
  liveSocket.close();
  jest.useRealTimers();
});

test('the app sends the token first, then gets the service’s events', () => {
  liveSocket.connect('one');
  expect(latest().url).toMatch(/^ws:.*\/api\/v1\/live$/);
  latest().onopen?.();
  expect(latest().sent).toEqual([{ jwt: 'one' }]);

  latest().receive({ type: 'achievement', payload: [{ id: 5 }] });
  expect(events).toEqual([{ type: 'socket/connected' }, { type: 'achievement', payload: [{ id: 5 }] }]);
});

test('messages that aren’t events are ignored', () => {
  liveSocket.connect('one');
  // In order: empty text, cut-off JSON, null, a list, no type, and a type that isn't text. None
  // may throw, as the valid event after them must still arrive.
  for (const frame of ['', '{"type":', 'null', '[]', '{"payload":[]}', '{"type":5}']) latest().receive(frame);
  latest().receive({ type: 'alert', payload: [] });
  expect(events).toEqual([{ type: 'alert', payload: [] }]);
});

test('the app reconnects when the connection is lost, with a token that was renewed in the meantime', async () => {
  // Differs from the token given to `connect`, which shows that reconnecting reads the stored one.
  await storage.setItem('new:jwt:token', 'renewed');
  liveSocket.connect('old');
  latest().onopen?.();
  latest().onclose?.();
  await maxRetryDelay();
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

test('the app reconnects immediately when the phone is back online', async () => {
  await storage.setItem('new:jwt:token', 'one');
  liveSocket.connect('one');
  latest().onclose?.();
  // Only the change from offline to online counts. The repeated `true` must not open a third
  // connection.
  for (const isConnected of [false, true, true]) mockNetworkChange({ isConnected });
  // No time passes, so the new connection can't come from the usual retry delay.
  await jest.advanceTimersByTimeAsync(0);
  expect(connections).toHaveLength(2);
});

test('the app reconnects when the phone is back online, even if the old connection still seems open', async () => {
  await storage.setItem('new:jwt:token', 'one');
  liveSocket.connect('one');
  latest().onopen?.();
  for (const isConnected of [true, false, true, true]) mockNetworkChange({ isConnected });
  await jest.advanceTimersByTimeAsync(0);
  expect(connections.map(({ isClosed }) => isClosed)).toEqual([true, false]);
  // A late message from the replaced connection must not be reported, so the list below has no
  // `alert`.
  connections[0]?.receive({ type: 'alert' });
  expect(events.map(({ type }) => type)).toEqual([
    'socket/connected',
    'socket/disconnected',
    'socket/reconnecting',
  ]);
});

test('the app reconnects whenever the heartbeats stop', async () => {
  await storage.setItem('new:jwt:token', 'one');
  liveSocket.connect('one');
  latest().onopen?.();
  // Five pings, 25 seconds apart, keep the connection for 125 seconds.
  for (let pings = 0; pings < 5; pings++) {
    await jest.advanceTimersByTimeAsync(25_000);
    latest().receive({ type: 'ping' });
  }
  expect(connections).toHaveLength(1);
  expect(events).toEqual([{ type: 'socket/connected' }]);

  // One heartbeat may be missing.
  await jest.advanceTimersByTimeAsync(49_000);
  expect(connections).toHaveLength(1);
  // Now 60 seconds have passed since the last ping, and the connection is replaced.
  await jest.advanceTimersByTimeAsync(11_000);
  expect(connections).toHaveLength(2);
  // The next connection doesn't even open.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(connections.map(({ isClosed }) => isClosed)).toEqual([true, true, false]);
});

test('the app reconnects immediately if the connection died while the phone was asleep', async () => {
  await storage.setItem('new:jwt:token', 'one');
  const change = mockAppState();
  liveSocket.connect('one');
  latest().onopen?.();
  latest().receive({ type: 'ping' });
  await change('background', 'active');
  // The last ping has only just arrived, so returning to the app is no reason to reconnect.
  expect(connections).toHaveLength(1);

  // Timers don't run while the phone is asleep, so only the clock advances.
  jest.setSystemTime(Date.now() + 3_600_000);
  await change('background', 'active');
  expect(connections.map(({ isClosed }) => isClosed)).toEqual([true, false]);
});

test('the app keeps the connection if the service never sends heartbeats', async () => {
  liveSocket.connect('one');
  latest().onopen?.();
  latest().receive({ type: 'alert' });
  // Other events don't start the heartbeat check. Without a first ping, even an hour of silence
  // doesn't count as a dead connection.
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(connections).toHaveLength(1);
});

test('the app waits longer after each failure, until a connection has lasted', async () => {
  await storage.setItem('new:jwt:token', 'one');
  // Fixes the random part of the delay, so that the pauses are exactly 1, 2 and 4 seconds.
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
  // This connection stays open for 10 seconds, which resets the delay: the next pause is 1 second
  // again, not 8.
  await jest.advanceTimersByTimeAsync(10_000);
  latest().onclose?.();
  await jest.advanceTimersByTimeAsync(1000);
  // The first connection, three retries after failures, and one after the connection that lasted.
  expect(connections).toHaveLength(5);
});

test('the app reconnects less and less often if the service closes every connection right away', async () => {
  await storage.setItem('new:jwt:token', 'one');
  liveSocket.connect('one');
  const connectionsIn = async (minutes: number) => {
    const before = connections.length;
    for (let second = 0; second < 60 * minutes; second += 1) {
      // Opening alone must not reset the delay, or a service that accepts and then drops each
      // connection would be called every second or so.
      latest().onopen?.();
      latest().onclose?.();
      await jest.advanceTimersByTimeAsync(1000);
    }
    return connections.length - before;
  };
  // The app refetches everything after each connection, so there must be few.
  expect(await connectionsIn(1)).toBeLessThan(5);
  // At most six connections in 600 seconds means that the pauses have grown to well over a minute
  // on average. The delays are random here, so the test sets limits instead of exact counts.
  expect(await connectionsIn(10)).toBeLessThan(7);
});

test('a new sign-in replaces the connection, and `close` ends it for good', async () => {
  await storage.setItem('new:jwt:token', 'two');
  liveSocket.connect('one');
  liveSocket.connect('two');
  // The first connection is closed by the app itself. The empty list of events at the end shows
  // that this isn't reported as a disconnection.
  expect(connections.map(({ isClosed }) => isClosed)).toEqual([true, false]);
  connections[0]?.receive({ type: 'alert' });
  // Close it just when it is about to reconnect.
  for (const isConnected of [false, true]) mockNetworkChange({ isConnected });
  liveSocket.close();
  await maxRetryDelay();
  expect(connections).toHaveLength(2);
  expect(events).toEqual([]);
});
