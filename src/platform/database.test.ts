/*
 * Runs `watchDatabase` with `transport.openStream` replaced, so no network is involved. The first
 * test plays the database: it writes event-stream text into the controller of the latest
 * connection and checks the lists passed to `onEntries`. The second keeps the request pending and
 * watches its abort signal. Both end with `stop`, since the watcher would otherwise go on
 * reconnecting.
 */
import { mockAppState } from '@/testing/mockAppState';
import { watchDatabase } from './database';
import { transport } from './http';

test('the list stays sorted by key, and a lost connection is replaced', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // Gets one controller for each connection, so its length also counts the attempts to connect.
  const streams: ReadableStreamDefaultController<Uint8Array>[] = [];
  const open = jest.spyOn(transport, 'openStream').mockImplementation(async () => {
    const body = new ReadableStream<Uint8Array>({ start: (controller) => void streams.push(controller) });
    return { ok: true, body } as Response;
  });
  const send = async (text: string) => {
    // The data may arrive in several chunks.
    for (const part of [text.slice(0, 9), text.slice(9)])
      streams.at(-1)?.enqueue(new TextEncoder().encode(part));
    // Advancing by 0 ms runs no later timers, but gives the pending stream reads time to reach
    // `onEntries`.
    await jest.advanceTimersByTimeAsync(0);
  };
  const onEntries = jest.fn();
  const stop = watchDatabase({ url: 'https://base.test/room.json', last: 2, onEntries });
  await jest.advanceTimersByTimeAsync(0);
  expect(open.mock.calls[0]?.[0]).toBe('https://base.test/room.json?orderBy="$key"&limitToLast=2');

  await send('event: put\ndata: {"path":"/","data":{"b":"two","a":"one"}}\n\n');
  expect(onEntries).toHaveBeenLastCalledWith(['one', 'two']);
  await send('event: keep-alive\ndata: null\n\n');
  await send(
    'event: put\ndata: {"path":"/c","data":"three"}\n\nevent: put\ndata: {"path":"/a","data":null}\n\n',
  );
  expect(onEntries).toHaveBeenLastCalledWith(['two', 'three']);
  // The initial list and the two changes make three calls. The keep-alive adds none.
  expect(onEntries).toHaveBeenCalledTimes(3);

  streams[0]?.close();
  // The `put` events have reset the failure count, so the retry comes after 1 second.
  await jest.advanceTimersByTimeAsync(1000);
  expect(streams).toHaveLength(2);
  // Sorted as text, "10" would come before "9".
  await send('event: put\ndata: {"path":"/","data":{"9":"nine","10":"ten"}}\n\n');
  expect(onEntries).toHaveBeenLastCalledWith(['nine', 'ten']);
  await send('event: put\ndata: {"path":"/","data":null}\n\n');
  expect(onEntries).toHaveBeenLastCalledWith([]);

  stop();
  streams[1]?.close();
  // A minute is longer than the longest retry delay of 30 seconds, so a retry that was still
  // planned would show up here.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(streams).toHaveLength(2);
  jest.useRealTimers();
});

test('a connection that died while the phone was asleep is closed immediately', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const change = mockAppState();
  const signals: (AbortSignal | null | undefined)[] = [];
  jest.spyOn(transport, 'openStream').mockImplementation((_, init) => {
    signals.push(init?.signal);
    return new Promise((_resolve, reject) => init?.signal?.addEventListener('abort', reject));
  });
  const stop = watchDatabase({ url: 'https://base.test/room.json', onEntries: jest.fn() });
  await change('background', 'active');
  expect(signals[0]?.aborted).toBe(false);

  const now = Date.now();
  // Only the clock jumps. The 75-second timer has not fired, so the abort must come from the check
  // on returning to the foreground.
  jest.spyOn(Date, 'now').mockReturnValue(now + 3_600_000);
  await change('background', 'active');
  expect(signals[0]?.aborted).toBe(true);
  stop();
});
