import { fetchData } from '@/data/fetchData';
import { setTransport } from '@/platform/http';
import { apiClient } from './ApiClient';

test.each([
  [undefined, 'user/funds', 2],
  ['POST', 'auth/refresh-jwt', 2],
  // A GET request that changes something.
  [undefined, 'oauth/url', 1],
  ['POST', 'packs/buy', 1],
  ['PATCH', 'user/info', 1],
  ['DELETE', 'market/listed/1', 1],
] as const)('without a response, the request "%s %s" is sent %i time(s)', async (method, url, times) => {
  jest.useFakeTimers();
  const fetch = jest.fn(() => new Promise<Response>(() => undefined));
  setTransport(fetch);
  for (const send of [() => apiClient.request({ method, url }), () => fetchData('jwt', url, { method })]) {
    fetch.mockClear();
    void send();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(fetch).toHaveBeenCalledTimes(times);
  }
  jest.useRealTimers();
});
