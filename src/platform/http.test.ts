import { transport } from './http';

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
  const read = transport.fetch('https://nuvra.test').then((response) => response.text());
  const failed = jest.fn();
  read.catch(failed);
  await jest.advanceTimersByTimeAsync(59_000);
  expect(failed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(failed).toHaveBeenCalled();
  jest.useRealTimers();
});
