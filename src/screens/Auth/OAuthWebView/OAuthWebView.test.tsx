import { act, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { AppStore } from '@/core/store';
import { dismissAllModals, pop, push, setRoot } from '@/navigation/navigator';
import type { WebPageProps } from '@/platform/WebPage';
import { renderScreen } from '@/testing/renderScreen';
import type { Connection } from '@/testing/startService';
import { startSignedOut } from '@/testing/startSignedOut';
import { requestLogin } from '../Login/slice';
import TwitchWebView from './TwitchWebView';
import ZuqWebView from './ZuqWebView';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  setRoot: jest.fn(),
  push: jest.fn(),
  pop: jest.fn(),
  dismissAllModals: jest.fn(),
}));

let mockPage: WebPageProps;
jest.mock('@/platform/WebPage', () => ({
  WebPage: (props: WebPageProps) => {
    mockPage = props;
    return null;
  },
}));

const WEB = 'http://localhost:4000';
const ZUQ = `${WEB}/auth/zuq`;
const TWITCH = `${WEB}/auth/twitch`;

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  ({ connection, store } = await startSignedOut());
});

const show = (view: ReactElement) => renderScreen(view, store);
const leadTo = (address: string) => act(async () => mockPage.onAddressChange?.(address));

/** Signs in on the provider's page and gives the address that it leads back to. */
async function signInAt(provider: 'twitch' | 'zuq', name = 'robin') {
  const { service } = connection;
  const answer = await service.fetch(new Request(`${WEB}/api/v1/oauth/url?provider=${provider}`));
  const { data } = await answer.json();
  const form = new FormData();
  for (const [field, value] of Object.entries({ state: data.state, name, verified: 'on' }))
    form.append(field, value);
  const response = await service.fetch(new Request(data.url, { method: 'POST', body: form }));
  return { state: String(data.state), address: new URL(response.headers.get('location') ?? '', WEB).href };
}

test('a new user goes on with the sign-up form, and an address told twice is heard once', async () => {
  const { address } = await signInAt('zuq');
  show(<ZuqWebView componentId="zuq" url={`${WEB}/sign-in/zuq`} isZuqSignup />);
  await leadTo(address);
  await leadTo(address);
  await waitFor(() => expect(push).toHaveBeenCalledTimes(1));
  expect(jest.mocked(push).mock.lastCall).toMatchObject([
    'zuq',
    {
      name: 'nuvra.auth.onboarding.onboardingSignup',
      props: { isOauthSignup: true, user: { username: 'robin' } },
    },
  ]);
  expect(store.getState().auth.user?.username).toBe('robin');
  expect(connection.calls).toEqual(['POST oauth/zuq?']);
  expect(pop).not.toHaveBeenCalled();
});

test('signing in, even as a new user, leads into the app', async () => {
  const { address, state } = await signInAt('twitch');
  show(<TwitchWebView componentId="twitch" url={`${WEB}/sign-in/twitch`} state={state} />);
  await leadTo(address);
  await waitFor(() => expect(setRoot).toHaveBeenCalledTimes(1));
  expect(push).not.toHaveBeenCalled();
});

test('a refused sign-in goes back and says why', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  show(<ZuqWebView componentId="zuq" url={`${WEB}/sign-in/zuq`} />);
  await leadTo(`${ZUQ}?code=old&state=old`);
  await waitFor(() => expect(pop).toHaveBeenCalledWith('zuq'));
  const [notice] = store.getState().notifications;
  expect(notice).toMatchObject({ type: 'error', title: 'Failed to log in with Zuq ID' });
  expect(notice?.subtitle).toMatch(/ended/);
  expect(store.getState().auth.jwt).toBeUndefined();
});

test('an exchange without an answer closes the page and says so', async () => {
  const { address } = await signInAt('zuq');
  await connection.dev('fault', { path: 'oauth/zuq', kind: 'drop' });
  show(<ZuqWebView componentId="zuq" url={`${WEB}/sign-in/zuq`} isZuqSignup />);
  await leadTo(address);
  await waitFor(() => expect(pop).toHaveBeenCalledWith('zuq'));
  expect(store.getState().notifications).toMatchObject([{ type: 'error', title: 'No connection' }]);
});

test('a page that can’t be reached closes, but not one that has done its work', async () => {
  show(<ZuqWebView componentId="zuq" url={`${WEB}/sign-in/zuq`} />);
  await act(async () => mockPage.onError?.(new Error('Offline')));
  expect(pop).toHaveBeenCalledTimes(1);
  expect(store.getState().notifications).toHaveLength(1);

  const { address } = await signInAt('zuq');
  show(<ZuqWebView componentId="zuq" url={`${WEB}/sign-in/zuq`} />);
  await leadTo(address);
  await act(async () => mockPage.onError?.(new Error('Stopped')));
  await waitFor(() => expect(setRoot).toHaveBeenCalledTimes(1));
  expect(pop).toHaveBeenCalledTimes(1);
});

test('linking closes the modal and shows the linked account', async () => {
  store.dispatch(
    requestLogin({ email: 'demo@nuvra.test', password: 'collector', handleSuccess: () => undefined }),
  );
  await waitFor(() => expect(store.getState().auth.jwt).toBeTruthy());
  const { address } = await signInAt('zuq');
  show(<ZuqWebView componentId="zuq" url={`${WEB}/sign-in/zuq`} isLinkZuq isZuqSignup modal />);
  await leadTo(address);
  await waitFor(() => expect(store.getState().auth.user?.zuq).toEqual({ username: 'robin' }));
  expect(dismissAllModals).toHaveBeenCalledTimes(1);
  expect(store.getState().notifications).toMatchObject([{ type: 'success', title: 'Zuq ID linked' }]);
  expect(connection.calls).toEqual(['POST auth/login?', 'POST user/zuq?', 'GET user/info?']);
});

test.each([
  ['another host', 'http://elsewhere.test/auth/zuq?code=a&state=b'],
  ['a slash at the end', `${ZUQ}/?code=a&state=b`],
  ['a fragment', `${ZUQ}#code=a`],
  ['the other provider', `${TWITCH}?code=a&state=b`],
])('%s is a page like any other', async (_, address) => {
  show(<ZuqWebView componentId="zuq" url={`${WEB}/sign-in/zuq`} />);
  await leadTo(address);
  expect(connection.calls).toEqual([]);
  expect(pop).not.toHaveBeenCalled();
});

test.each([
  ['zuq without a state', <ZuqWebView key="" componentId="view" url={WEB} />, `${ZUQ}?code=a`],
  ['zuq with an empty code', <ZuqWebView key="" componentId="view" url={WEB} />, `${ZUQ}?code=&state=b`],
  ['twitch without a query', <TwitchWebView key="" componentId="view" url={WEB} />, TWITCH],
  ['twitch without a value', <TwitchWebView key="" componentId="view" url={WEB} />, `${TWITCH}?code&state=b`],
])('%s closes without a request', async (_, view, address) => {
  show(view);
  await leadTo(address);
  expect(pop).toHaveBeenCalledWith('view');
  expect(connection.calls).toEqual([]);
});

test('twitch’s first parameter goes on as it came, with the state of the page', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  show(<TwitchWebView componentId="twitch" url={WEB} state="given" />);
  await leadTo(`${TWITCH}?error=access%20denied&state=other`);
  await waitFor(() => expect(pop).toHaveBeenCalled());
  const body = await connection.requests[0]?.json();
  expect(body).toEqual({ code: 'access%20denied', state: 'given', device: 'ios' });
});
