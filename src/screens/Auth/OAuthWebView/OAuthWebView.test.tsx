import { act, waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';
import { dismissAllModals, pop } from '@/navigation/navigator';
import type { WebPageProps } from '@/platform/WebPage';
import { openLinkZuq, openTwitchLogin, openZuqLogin, openZuqSignup } from '@/routes/auth';
import { openLanguagePicker } from '@/routes/nav';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openSignedOut, settle, shownScreen } from '@/testing/openApp';
import type { Connection } from '@/testing/startService';
import { requestLogin } from '../Login/slice';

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
  ({ connection, store } = await openSignedOut(() => undefined));
});

const login = {
  zuq: (state = '') => settle(() => openZuqLogin(shownScreen().key, { url: `${WEB}/sign-in/zuq`, state })),
  twitch: (state = '') =>
    settle(() => openTwitchLogin(shownScreen().key, { url: `${WEB}/sign-in/twitch`, state })),
};
const signUp = () => settle(() => openZuqSignup(shownScreen().key, `${WEB}/sign-in/zuq`));

const ZUQ_PAGE = 'nuvra.screens.Auth.ZuqWebView';
const WELCOME = 'nuvra.auth.screens.welcome';
const expectShown = (name: string) => waitFor(() => expect(shownScreen().name).toBe(name));

const leadTo = (address: string) => act(async () => mockPage.onAddressChange?.(address));

/** Signs in on the provider's page and gives the address that it leads back to. */
async function signInAt(provider: 'twitch' | 'zuq', name = 'robin') {
  const { service } = connection;
  const answer = await service.fetch(
    new Request(`${WEB}/api/v1/oauth/url?provider=${provider}&isMobile=true`),
  );
  const { data } = await answer.json();
  const form = new FormData();
  for (const [field, value] of Object.entries({ state: data.state, name, verified: 'on' }))
    form.append(field, value);
  const response = await service.fetch(new Request(data.url, { method: 'POST', body: form }));
  return { state: String(data.state), address: new URL(response.headers.get('location') ?? '', WEB).href };
}

test('a new user goes on with the sign-up form, and an address told twice is heard once', async () => {
  const { address } = await signInAt('zuq');
  await signUp();
  await leadTo(address);
  await leadTo(address);
  await expectShown('nuvra.auth.onboarding.onboardingSignup');
  expect(shownScreen().props).toMatchObject({ isOauthSignup: true, user: { username: 'robin' } });
  expect(store.getState().auth.user?.username).toBe('robin');
  expect(connection.calls).toEqual(['POST oauth/zuq?']);

  // Whoever goes back skips the provider's page, which has done its work.
  await settle(() => pop(shownScreen().key));
  await expectShown(WELCOME);
});

test('signing in, even as a new user, leads into the app', async () => {
  const { address, state } = await signInAt('twitch');
  await login.twitch(state);
  await leadTo(address);
  await expectShown('nuvra.splashScreen');
});

test('a refused sign-in goes back and says why', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  await login.zuq();
  await leadTo(`${ZUQ}?code=old&state=old`);
  await expectShown(WELCOME);
  const [notice] = store.getState().notifications;
  expect(notice).toMatchObject({ type: 'error', title: 'Failed to log in with Zuq ID' });
  expect(notice?.subtitle).toMatch(/ended/);
  expect(store.getState().auth.jwt).toBeUndefined();
});

test('an exchange without an answer closes the page and says so', async () => {
  const { address } = await signInAt('zuq');
  await connection.dev('fault', { path: 'oauth/zuq', kind: 'drop' });
  await signUp();
  await leadTo(address);
  await expectShown(WELCOME);
  expect(store.getState().notifications).toMatchObject([{ type: 'error', title: 'No connection' }]);
});

test('a page that can’t be reached closes, but not one that has done its work', async () => {
  await login.zuq();
  await act(async () => mockPage.onError?.(new Error('Offline')));
  await expectShown(WELCOME);
  expect(store.getState().notifications).toHaveLength(1);

  const { address } = await signInAt('zuq');
  await login.zuq();
  await leadTo(address);
  await act(async () => mockPage.onError?.(new Error('Stopped')));
  await expectShown('nuvra.splashScreen');
  expect(store.getState().notifications).toHaveLength(1);
});

const signIn = async () => {
  const handleSuccess = () => undefined;
  store.dispatch(requestLogin({ email: 'demo@nuvra.test', password: 'collector', handleSuccess }));
  await waitFor(() => expect(store.getState().auth.jwt).toBeTruthy());
};

test('a link that is answered late leaves open what has been opened meanwhile', async () => {
  await signIn();
  const { address } = await signInAt('zuq');
  await settle(() => openLinkZuq(`${WEB}/sign-in/zuq`));
  const answer = holdNextAnswer('user/zuq');
  await leadTo(address);
  await settle(() => void dismissAllModals());
  await settle(openLanguagePicker);
  answer();
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(shownScreen().name).toBe('nuvra.nav.screens.SelectLanguage');
});

test.each([
  ['', { type: 'success', title: 'Zuq ID linked' }],
  [', even if its answer is lost', { type: 'error', title: 'No connection' }],
])('linking closes the modal and shows the linked account%s', async (isLost, notice) => {
  await signIn();
  const { address } = await signInAt('zuq');
  if (isLost) await connection.dev('fault', { path: 'user/zuq', kind: 'lose' });
  await settle(() => openLinkZuq(`${WEB}/sign-in/zuq`));
  expect(shownScreen().name).toBe(ZUQ_PAGE);
  await leadTo(address);
  await waitFor(() => expect(store.getState().auth.user?.zuq).toEqual({ username: 'robin' }));
  await expectShown(WELCOME);
  expect(store.getState().notifications).toMatchObject([notice]);
  expect(connection.calls).toEqual(['POST auth/login?', 'POST user/zuq?', 'GET user/info?']);
});

test.each([
  ['another host', 'http://elsewhere.test/auth/zuq?code=a&state=b'],
  ['a slash at the end', `${ZUQ}/?code=a&state=b`],
  ['a fragment', `${ZUQ}#code=a`],
  ['the other provider', `${TWITCH}?code=a&state=b`],
])('%s is a page like any other', async (_, address) => {
  await login.zuq();
  await leadTo(address);
  expect(connection.calls).toEqual([]);
  expect(shownScreen().name).toBe(ZUQ_PAGE);
});

test.each([
  ['zuq without a state', signUp, `${ZUQ}?code=a`],
  ['zuq with an empty code', login.zuq, `${ZUQ}?code=&state=b`],
  ['twitch without a query', login.twitch, TWITCH],
  ['twitch without a value', login.twitch, `${TWITCH}?code&state=b`],
])('%s closes without a request', async (_, open, address) => {
  await open();
  await leadTo(address);
  await expectShown(WELCOME);
  expect(connection.calls).toEqual([]);
});

test('twitch’s first parameter goes on as it came, with the state of the page', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  await login.twitch('given');
  await leadTo(`${TWITCH}?error=access%20denied&state=other`);
  await expectShown(WELCOME);
  const body = await connection.requests[0]?.json();
  expect(body).toEqual({ code: 'access%20denied', state: 'given', device: 'ios' });
});
