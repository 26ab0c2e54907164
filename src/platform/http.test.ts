import { transport } from './http';

/** A connection that dies: only the request's own limit ends it. */
const untilAborted = (signal: AbortSignal | null | undefined) =>
  new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('Aborted')));
  });

test.each([
  ['answer that never comes', (signal?: AbortSignal | null) => untilAborted(signal)],
  [
    'answer that stalls on its way',
    async (signal?: AbortSignal | null) => ({ text: () => untilAborted(signal) }) as unknown as Response,
  ],
])('an %s ends after a minute', async (_, answer) => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation((_input, init) => answer(init?.signal));
  const read = transport.fetch('https://nuvra.test').then((response) => response.text());
  const failed = jest.fn();
  read.catch(failed);
  await jest.advanceTimersByTimeAsync(59_000);
  expect(failed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(failed).toHaveBeenCalled();
  jest.useRealTimers();
});
