/*
 * Checks the time limit of `transport.fetch` and the second request of `fetchWithRepeat`. The
 * global `fetch` is replaced and the timers are fake, so each case can name the exact millisecond
 * at which a result is due. The signals passed to `fetch` show which requests were sent and which
 * were canceled.
 */
import { fetchWithRepeat, transport } from './http';

/** Simulates a dead connection, which only the request's own time limit ends. */
const untilAborted = (signal: AbortSignal | null | undefined) =>
  new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('Aborted')));
  });

test.each([
  ['no response', (signal?: AbortSignal | null) => untilAborted(signal)],
  [
    'a response that stalls',
    async (signal?: AbortSignal | null) => ({ text: () => untilAborted(signal) }) as unknown as Response,
  ],
])('a request with %s is aborted after a minute', async (_, respond) => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation((_input, init) => respond(init?.signal));
  // Reading the body belongs to the test: in the stalled case the response arrives at once, and
  // only the timer that keeps running afterwards can end `text()`.
  const read = transport.fetch('https://nuvra.test').then((response) => response.text());
  const failed = jest.fn();
  read.catch(failed);
  await jest.advanceTimersByTimeAsync(59_000);
  expect(failed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(failed).toHaveBeenCalled();
  jest.useRealTimers();
});

/** A number is the status of an error response. */
type Outcome = [after: number, response: string | number | Error];

// Each outcome's delay counts from the start of its own request, but `after` counts from the first
// one. The second request starts at 8000 ms, so a reply 500 ms later arrives at 8500. If that
// reply is a 503 while the first request still runs, it is held back for 8000 ms more and counts
// at 16,500.
test.each<[what: string, first: Outcome, second: Outcome | undefined, after: number, result: string]>([
  ['responds in time', [7000, 'first'], undefined, 7000, 'first'],
  ['fails in time', [7000, new Error('Offline')], undefined, 7000, 'Offline'],
  ['hangs', [59_000, 'first'], [500, 'second'], 8500, 'second'],
  ['is slow, but faster than the second one', [9000, 'first'], [5000, 'second'], 9000, 'first'],
  ['is slow, and the second one fails', [20_000, 'first'], [500, new Error('Offline')], 20_000, 'first'],
  ['fails late', [9000, new Error('Offline')], [5000, 'second'], 13_000, 'second'],
  ['fails late, and so does the second one', [9000, new Error()], [5000, new Error('Lost')], 13_000, 'Lost'],
  ['is slow, and the second one is one too many', [9000, 'first'], [500, 429], 9000, 'first'],
  ['hangs, and the second one meets an overloaded service', [59_000, 'first'], [500, 503], 16_500, '503'],
  [
    'meets an overloaded service, but the second one doesn’t',
    [9000, 503],
    [5000, 'second'],
    13_000,
    'second',
  ],
  ['meets an overloaded service, and so does the second one', [9000, 503], [5000, 429], 13_000, '429'],
])(
  'the first response counts if a request that may be repeated %s',
  async (_, first, second, after, result) => {
    jest.useFakeTimers();
    const outcomes = second ? [first, second] : [first];
    const signals: (AbortSignal | null | undefined)[] = [];
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (_input, init) => {
      // The number of signals so far is the index of this request, so read it before adding the
      // next one.
      const [delay, response] = outcomes[signals.length] ?? [0, 'unexpected'];
      signals.push(init?.signal);
      await new Promise((resolve) => setTimeout(resolve, delay));
      if (response instanceof Error) throw response;
      return typeof response === 'number'
        ? new Response(`${response}`, { status: response })
        : new Response(response);
    });
    const settled = jest.fn();
    fetchWithRepeat('https://nuvra.test').then(
      async (response) => settled(await response.text()),
      ({ message }) => settled(message),
    );
    // Stops 1 ms early, to prove that the result comes neither sooner nor later than `after`.
    await jest.advanceTimersByTimeAsync(after - 1);
    expect(settled).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(settled).toHaveBeenCalledWith(result);
    // The slower request is canceled, and nothing more is sent.
    const isCanceled = outcomes.map(([, response]) => typeof response === 'string' && response !== result);
    // A request that has failed or returned an error status is no longer running, so its signal
    // stays as it was.
    expect(signals.map((signal) => signal?.aborted)).toEqual(isCanceled);
    // Longer than the 8 seconds before a repeat, so a timer that was not cleared would send
    // another request.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(signals).toHaveLength(outcomes.length);
    jest.useRealTimers();
  },
);
