/*
 * Tests `apiRequest` through a real store, with only the transport replaced, so the middleware,
 * the client and the token renewal run together. `respondWith` must come before the request is
 * dispatched, because it installs the fake `fetch`; the mock it returns lets a test count
 * requests. `send` then dispatches one request and returns a list that fills up as callbacks run,
 * which is why the tests wait for their expectations.
 */
import { waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { addNotification } from '@/core/toasts/slice';
import { setTransport } from '@/platform/http';
import { sections } from '@/screens/sections';
import { apiRequest } from './apiRequest';
import { queryString } from './queryString';
import { recordServerChange } from './serverChanges';

/** Makes the service send these responses, and then repeat the last one. */
const respondWith = (...bodies: unknown[]) => {
  const fetch = jest.fn(async () => {
    const body = bodies.length > 1 ? bodies.shift() : bodies[0];
    // An `Error` stands for a lost connection: `fetch` rejects instead of responding.
    if (body instanceof Error) throw body;
    // Strings are sent as they are, so that a test can return something other than JSON. The
    // status is 400 even for successes, which shows that the envelope's `success` decides, not the
    // status.
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), {
      status: 400,
      statusText: 'Bad',
    });
  });
  setTransport(fetch as unknown as typeof globalThis.fetch);
  return fetch;
};

/** Sends a request, and records its callbacks in the order in which they are called. */
function send({ hasOnNoResponse = true } = {}) {
  const store = buildScreenRegistry(sections);
  const called: string[] = [];
  const record = (name: string) => (value?: unknown) => {
    called.push(
      value === undefined
        ? name
        : `${name}: ${value instanceof Error ? value.message : JSON.stringify(value)}`,
    );
    // The middleware dispatches what a callback returns; undefined makes it dispatch nothing.
    return undefined;
  };
  store.dispatch(
    apiRequest({
      url: 'user/funds',
      onLoadStart: record('start'),
      onLoadEnd: record('end'),
      onSuccess: record('success'),
      onError: record('refused'),
      ...(hasOnNoResponse ? { onNoResponse: record('no response') } : {}),
    }),
  );
  return { called, store };
}

// The refusal is recorded as `400 Bad`, not `No`, because the message of an `ApiError` consists of
// the status and its text.
test.each([
  ['a success, whatever the status', { success: true, data: 7 }, ['start', 'end', 'success: 7']],
  ['a refusal', { success: false, error: 'No', errorCode: 'x' }, ['start', 'end', 'refused: 400 Bad']],
  ['a lost connection', new TypeError('offline'), ['start', 'end', 'no response: offline']],
])('the right callbacks are called after %s', async (_, body, expected) => {
  respondWith(body);
  const { called } = send();
  await waitFor(() => expect(called).toEqual(expected));
});

// `null` is valid JSON but no envelope, so parsing alone isn't enough to accept a response.
test.each(['<html>Bad gateway</html>', 'null'])('the response %j counts as no response', async (body) => {
  respondWith(body);
  const { called } = send();
  await waitFor(() => expect(called).toEqual(['start', 'end', expect.stringContaining('no response')]));
});

test('a response that makes `onSuccess` throw counts as no response', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  respondWith({ success: true, data: null });
  const onNoResponse = jest.fn();
  // Destructuring the `null` data throws a TypeError inside the middleware's `try`.
  const onSuccess = ({ items }: { items: unknown[] }) => ({ type: 'read', payload: items });
  buildScreenRegistry(sections).dispatch(apiRequest({ url: 'items', onSuccess, onNoResponse }));
  await waitFor(() => expect(onNoResponse).toHaveBeenCalledTimes(1));
  report.mockRestore();
});

test('an expired token is renewed once, and a second expiry counts as a refusal', async () => {
  const expired = { success: false, error: 'Expired', errorCode: 'jwt_expired' };
  // Answers the request, the renewal and the repeated request, in this order. The repeated action
  // is remembered in `repeated`, so its expiry goes to `onError` instead of starting another
  // renewal.
  const fetch = respondWith(expired, { success: true, data: { jwt: 'new', expires: 4e9 } }, expired);
  const { called } = send();
  await waitFor(() => expect(called).toEqual(['start', 'end', 'start', 'end', 'refused: 400 Bad']));
  expect(fetch).toHaveBeenCalledTimes(3);
});

// Only the first case may be repeated: `oauth/url` is excluded although it is a GET, and a POST
// could take effect twice.
test.each([
  ['GET', 'user/funds', 2],
  ['GET', 'oauth/url', 1],
  ['POST', 'user/funds', 1],
] as const)(
  'if data changes on the service during %s %s, the total number of requests is %i',
  async (method, url, times) => {
    const fetch = respondWith({ success: true, data: 7 });
    const onSuccess = jest.fn();
    buildScreenRegistry(sections).dispatch(apiRequest({ method, url, onSuccess }));
    // The middleware runs synchronously up to its first `await`, so it is already tracking changes
    // here, and this one falls within the running request. `onSuccess` still runs once, with the
    // second response only.
    recordServerChange();
    await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1));
    expect(fetch).toHaveBeenCalledTimes(times);
  },
);

test('several lost responses show only one toast, even when no one is signed in', async () => {
  respondWith(new TypeError('offline'));
  const { store } = send({ hasOnNoResponse: false });
  const again = () => store.dispatch(apiRequest({ url: 'categories' }));
  again();
  again();
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  // A toast with another title is still added, so it is the repeated message that is held back,
  // not every further toast.
  store.dispatch(addNotification({ title: 'Other' }));
  expect(store.getState().notifications).toHaveLength(2);
});

test('a request can add its own headers', async () => {
  const fetch = respondWith({ success: true });
  buildScreenRegistry(sections).dispatch(apiRequest({ url: 'a', headers: { 'x-user-2fa-code': '123456' } }));
  await waitFor(() => expect(fetch).toHaveBeenCalled());
  expect(fetch.mock.calls).toMatchObject([[expect.anything(), { headers: { 'x-user-2fa-code': '123456' } }]]);
});

test('a query string has sorted keys, repeats the key of a list, and leaves out undefined values', () => {
  // `null` leaves a bare key without `=`. The apostrophe becomes `%27`, which `encodeURIComponent`
  // alone wouldn't do.
  expect(queryString({ b: 2, a: [1, 3], c: null, d: undefined, 'e!': "it's" })).toBe(
    'a=1&a=3&b=2&c&e%21=it%27s',
  );
});
