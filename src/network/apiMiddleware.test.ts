import { waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { addNotification } from '@/core/toasts/slice';
import { setTransport } from '@/platform/http';
import { sections } from '@/screens/sections';
import { apiRequest } from './apiRequest';
import { queryString } from './queryString';
import { recordServerChange } from './serverChanges';

const answers = (...bodies: unknown[]) => {
  const fetch = jest.fn(async () => {
    const body = bodies.length > 1 ? bodies.shift() : bodies[0];
    if (body instanceof Error) throw body;
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), {
      status: 400,
      statusText: 'Bad',
    });
  });
  setTransport(fetch as unknown as typeof globalThis.fetch);
  return fetch;
};

/** Dispatches one request and tells the order of its callbacks. */
function send(callbacks: 'all' | 'withoutNoAnswer' = 'all') {
  const store = buildScreenRegistry(sections);
  const heard: string[] = [];
  const hear = (name: string) => (value?: unknown) => {
    heard.push(
      value === undefined
        ? name
        : `${name}: ${value instanceof Error ? value.message : JSON.stringify(value)}`,
    );
    return undefined;
  };
  store.dispatch(
    apiRequest({
      url: 'user/funds',
      onLoadStart: hear('start'),
      onLoadEnd: hear('end'),
      onSuccess: hear('success'),
      onError: hear('refused'),
      ...(callbacks === 'all' ? { onNoResponse: hear('no answer') } : {}),
    }),
  );
  return { heard, store };
}

test.each([
  ['a success, whatever the status', { success: true, data: 7 }, ['start', 'end', 'success: 7']],
  ['a refusal', { success: false, error: 'No', errorCode: 'x' }, ['start', 'end', 'refused: 400 Bad']],
  ['no connection', new TypeError('offline'), ['start', 'end', 'no answer: offline']],
])('%s', async (_, body, expected) => {
  answers(body);
  const { heard } = send();
  await waitFor(() => expect(heard).toEqual(expected));
});

test.each(['<html>Bad gateway</html>', 'null'])('an answer of %j is no answer', async (body) => {
  answers(body);
  const { heard } = send();
  await waitFor(() => expect(heard).toEqual(['start', 'end', expect.stringContaining('no answer')]));
});

test('an answer that its reader can make nothing of is none', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  answers({ success: true, data: null });
  const onNoResponse = jest.fn();
  const onSuccess = ({ items }: { items: unknown[] }) => ({ type: 'read', payload: items });
  buildScreenRegistry(sections).dispatch(apiRequest({ url: 'items', onSuccess, onNoResponse }));
  await waitFor(() => expect(onNoResponse).toHaveBeenCalledTimes(1));
  report.mockRestore();
});

test('an expired token is renewed once; a second expiry is an ordinary refusal', async () => {
  const expired = { success: false, error: 'Expired', errorCode: 'jwt_expired' };
  const fetch = answers(expired, { success: true, data: { jwt: 'new', expires: 4e9 } }, expired);
  const { heard } = send();
  await waitFor(() => expect(heard).toEqual(['start', 'end', 'start', 'end', 'refused: 400 Bad']));
  expect(fetch).toHaveBeenCalledTimes(3);
});

test.each([
  ['GET', 2],
  ['POST', 1],
] as const)('a %s that something changes meanwhile goes out %i times', async (method, times) => {
  const fetch = answers({ success: true, data: 7 });
  const onSuccess = jest.fn();
  buildScreenRegistry(sections).dispatch(apiRequest({ method, url: 'user/funds', onSuccess }));
  recordServerChange();
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1));
  expect(fetch).toHaveBeenCalledTimes(times);
});

test('many requests without an answer raise one notice, also while signed out', async () => {
  answers(new TypeError('offline'));
  const { store } = send('withoutNoAnswer');
  const again = () => store.dispatch(apiRequest({ url: 'categories' }));
  again();
  again();
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  store.dispatch(addNotification({ title: 'Other' }));
  expect(store.getState().notifications).toHaveLength(2);
});

test('a request may bring headers of its own', async () => {
  const fetch = answers({ success: true });
  buildScreenRegistry(sections).dispatch(apiRequest({ url: 'a', headers: { 'x-user-2fa-code': '123456' } }));
  await waitFor(() => expect(fetch).toHaveBeenCalled());
  expect(fetch.mock.calls).toMatchObject([[expect.anything(), { headers: { 'x-user-2fa-code': '123456' } }]]);
});

test('queries keep their order, repeat lists and leave out what is absent', () => {
  expect(queryString({ b: 2, a: [1, 3], c: null, d: undefined, 'e!': "it's" })).toBe(
    'a=1&a=3&b=2&c&e%21=it%27s',
  );
});
