/*
 * Tests signing in and linking accounts on the providers' pages, from opening a page to the
 * resulting screen, notifications and requests. Before each test, a signed-out app is opened, and
 * its `connection` and `store` are shared with the helpers. The user's part on the provider's page
 * is played by posting its form straight to the test service. The redirect URL from that response
 * is then reported to the web view as a navigation event, which is what makes `OAuthWebView` send
 * the code.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import type { AppStore } from '@/core/store';
import { dismissAllModals, pop, screen as screenOf } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { openLinkZuq, openLogin, openTwitchLogin, openZuqLogin, openZuqSignup } from '@/routes/auth';
import { openLanguagePicker } from '@/routes/nav';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { requestLogin } from '../Login/slice';

const WEB = 'http://localhost:4000';
const ZUQ = `${WEB}/auth/zuq`;
const TWITCH = `${WEB}/auth/twitch`;

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  ({ connection, store } = await openSignedOut(() => undefined));
});

/**
 * The `state` given here matters only for Twitch, whose grant takes it from the screen's props.
 * Zuq's grant reads it from the redirect URL, so `login.zuq()` works without one.
 */
const login = {
  zuq: (state = '') => settle(() => openZuqLogin(shownScreen().key, { url: `${WEB}/sign-in/zuq`, state })),
  twitch: (state = '') =>
    settle(() => openTwitchLogin(shownScreen().key, { url: `${WEB}/sign-in/twitch`, state })),
};
const signUp = () => settle(() => openZuqSignup(shownScreen().key, `${WEB}/sign-in/zuq`));

const ZUQ_PAGE = 'nuvra.screens.Auth.ZuqWebView';
const TWITCH_PAGE = 'nuvra.screens.Auth.TwitchWebView';
const WELCOME = 'nuvra.auth.screens.welcome';
const expectShown = (name: string) => waitFor(() => expect(shownScreen().name).toBe(name));

/** The web view with the provider's page. The tests fire its events. */
const page = () => screen.UNSAFE_getByType(WebView);
/**
 * Reports a URL the way the web view does. Calling it again with the same URL imitates a redirect
 * that is reported twice.
 */
const navigateTo = (url: string) => settle(() => fireEvent(page(), 'navigationStateChange', { url }));
const fail = (description: string) =>
  settle(() => fireEvent(page(), 'error', { nativeEvent: { description } }));

/** Signs in on a provider's page, and returns the URL that the page redirects to. */
async function signInOn(url: string) {
  // The form must return the `state` from the page's own URL, which ties the code to this sign-in.
  // Callers also get it back, because the Twitch screen needs it as a prop.
  const form = new FormData();
  const state = new URL(url).searchParams.get('state') ?? '';
  for (const [field, value] of Object.entries({ state, name: 'robin', verified: 'on' }))
    form.append(field, value);
  const response = await connection.service.fetch(new Request(url, { method: 'POST', body: form }));
  // The `location` header may be relative, so it is resolved against `WEB`. An absolute one stays
  // as it is.
  return { state, address: new URL(response.headers.get('location') ?? '', WEB).href };
}

/** Signs in on a new page of the provider, which isn't open in the app. */
async function signInAt(provider: 'twitch' | 'zuq') {
  // This goes through the service directly instead of the app, and the exact lists of
  // `connection.calls` expected below don't count it.
  const request = new Request(`${WEB}/api/v1/oauth/url?provider=${provider}&isMobile=true`);
  const { data } = await (await connection.service.fetch(request)).json();
  return signInOn(data.url);
}

test.each([
  ['SIGN UP WITH TWITCH', 'twitch', TWITCH_PAGE],
  ['SIGN IN WITH ZUQ ID', 'zuq', ZUQ_PAGE],
])(
  '%s: after a refusal, a second try opens the app and removes the error',
  async (button, provider, name) => {
    // The refusal is logged by `onError`. Only one call is silenced, so a further error would
    // still reach the console.
    jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
    await settle(() => openLogin(shownScreen().key));
    const signIn = async () => {
      // `signIn` runs twice in this test and presses the same button both times.
      skipCooldown();
      await press(button);
      await expectShown(name);
      // Otherwise, the page would remember the last user who signed in on this phone.
      expect(page().props.incognito).toBe(true);
      expect(screen.getByRole('progressbar')).toBeTruthy();
      await settle(() => fireEvent(page(), 'loadEnd'));
      expect(screen.queryByRole('progressbar')).toBeNull();
      const { address } = await signInOn(page().props.source.uri);
      await navigateTo(address);
    };
    // With `times: 1`, only the first exchange of a code is refused, so the second try can succeed
    // with a new code.
    await connection.dev('fault', { path: `oauth/${provider}`, error: 'Closed for the night.', times: 1 });
    await signIn();
    await expectShown('nuvra.auth.login');
    expect(store.getState().notifications).toMatchObject([{ subtitle: 'Closed for the night.' }]);

    await signIn();
    await expectShown('nuvra.splashScreen');
    expect(store.getState().auth.user).toMatchObject({
      username: 'robin',
      [provider]: { username: 'robin' },
    });
    expect(store.getState().notifications).toEqual([]);
  },
);

test('a provider’s page doesn’t open if the user has left the login screen while its URL was loading', async () => {
  await settle(() => openLogin(shownScreen().key));
  // Holding the answer leaves time to open another screen before the page's URL arrives.
  const respond = holdNextAnswer('oauth/url');
  await press('SIGN UP WITH TWITCH');
  await press('Forgot Password?');
  respond();
  await waitFor(() => expect(store.getState().screens.auth.Welcome.twitchLoading).toBe(false));
  // The loading flag shows that the answer was handled. One more round gives a page that opens
  // wrongly the time to appear before the check.
  await settle(() => undefined);
  expect(shownScreen().name).toBe('nuvra.packs.screens.RequestResetPassword');
});

test('a new user continues with the sign-up form, and a redirect that is reported twice is handled once', async () => {
  const { address } = await signInAt('zuq');
  await signUp();
  // The answer is held so that the repeated URLs arrive while the first request is still running.
  const respond = holdNextAnswer('oauth/zuq');
  // The first `address` is handled and remembered. `about:blank` isn't the redirect URL and
  // doesn't replace the remembered one, so the second `address` still counts as a duplicate.
  for (const url of [address, 'about:blank', address]) await navigateTo(url);
  // The page at that URL would use up the one-time code.
  expect(page().props.ref.current.stopLoading).toHaveBeenCalledTimes(1);
  respond();
  await expectShown('nuvra.auth.onboarding.onboardingSignup');
  expect(shownScreen().props).toMatchObject({ isOauthSignup: true, user: { username: 'robin' } });
  expect(store.getState().auth.user?.username).toBe('robin');
  expect(connection.calls).toEqual(['POST oauth/zuq?']);

  // Going back skips the provider's page: its one-time code has been used.
  await settle(() => pop(shownScreen().key));
  await expectShown(WELCOME);
});

test('logging in through a provider opens the app, even for a new user', async () => {
  const { address, state } = await signInAt('twitch');
  // Twitch's screen sends the `state` it was opened with, so it must be the one that `signInAt`
  // received along with the code.
  await login.twitch(state);
  await navigateTo(address);
  await expectShown('nuvra.splashScreen');
});

test('a refused sign-in goes back and shows the reason', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  await login.zuq();
  // Both parameters have a value, so the screen does send a request, and the refusal comes from
  // the service instead of from `readZuqGrant`.
  await navigateTo(`${ZUQ}?code=old&state=old`);
  await expectShown(WELCOME);
  const [toast] = store.getState().notifications;
  expect(toast).toMatchObject({ type: 'error', title: 'Failed to log in with Zuq ID' });
  expect(toast?.subtitle).toMatch(/expired/);
  expect(store.getState().auth.jwt).toBeUndefined();
});

test('a sign-in without a response closes the page and says that there is no connection', async () => {
  const { address } = await signInAt('zuq');
  await connection.dev('fault', { path: 'oauth/zuq', kind: 'drop' });
  await signUp();
  await navigateTo(address);
  await expectShown(WELCOME);
  expect(store.getState().notifications).toMatchObject([{ type: 'error', title: 'No connection' }]);
});

test('a page that fails to load closes, unless the user has already signed in on it', async () => {
  await login.zuq();
  // No redirect has been handled yet, so the failure shows a toast and closes the page.
  await fail('Offline');
  await expectShown(WELCOME);
  expect(store.getState().notifications).toHaveLength(1);

  const { address } = await signInAt('zuq');
  await login.zuq();
  const respond = holdNextAnswer('oauth/zuq');
  await navigateTo(address);
  await fail('Stopped');
  expect(shownScreen().name).toBe(ZUQ_PAGE);
  // The single toast is still the one from the first half of the test: after the redirect, a load
  // error is ignored and the pending request decides.
  expect(store.getState().notifications).toHaveLength(1);
  respond();
  await expectShown('nuvra.splashScreen');
});

const signIn = async () => {
  // Replaces the default of opening the app, so that the welcome screen stays below the modals of
  // the linking tests.
  const handleSuccess = () => undefined;
  store.dispatch(requestLogin({ email: 'demo@nuvra.test', password: 'collector', handleSuccess }));
  await waitFor(() => expect(store.getState().auth.jwt).toBeTruthy());
};

test('a late response to linking an account doesn’t close a modal that has opened since', async () => {
  await signIn();
  const { address } = await signInAt('zuq');
  await settle(() => openLinkZuq(`${WEB}/sign-in/zuq`));
  const respond = holdNextAnswer('user/zuq');
  await navigateTo(address);
  // Closes the linking modal while its request is running. When the answer comes, `close` finds
  // that its own screen is no longer open and must leave the language picker alone.
  await settle(() => void dismissAllModals());
  await settle(openLanguagePicker);
  respond();
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  // The toast shows that the answer was handled. The extra 100 ms let a wrong dismissal take
  // effect before the check.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(shownScreen().name).toBe('nuvra.nav.screens.SelectLanguage');
});

// The last column tells whether the refetched user has the account. For `lose` it does, although
// the app reports no connection: the service has linked the account and only its answer got lost.
// This is why the user is refetched after failures too.
test.each([
  ['zuq', 'works', 'Zuq ID linked', true],
  ['zuq', 'lose', 'No connection', true],
  ['zuq', 'refuse', 'Failed to link Zuq ID', false],
  ['twitch', 'works', 'Twitch account linked', true],
  ['twitch', 'refuse', 'Failed to link Twitch account', false],
] as const)(
  'linking %s (%s) closes the modal, shows "%s", and refetches the user',
  async (provider, kind, title, isLinked) => {
    await signIn();
    if (kind === 'refuse') jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
    if (kind !== 'works') await connection.dev('fault', { path: `user/${provider}`, kind });
    const { state, address } = await signInAt(provider);
    // Twitch's modal gets its `state` as a prop, while Zuq's grant finds it in the redirect URL.
    await settle(() =>
      provider === 'zuq'
        ? openLinkZuq(`${WEB}/sign-in/zuq`)
        : openModal(
            screenOf(TWITCH_PAGE, { url: `${WEB}/sign-in/twitch`, state, isLinkTwitch: true, modal: true }),
            { title: '' },
          ),
    );
    await navigateTo(address);
    await expectShown(WELCOME);
    // The list is exact and ordered, so a second linking request or a missing refetch fails the
    // test.
    await waitFor(() =>
      expect(connection.calls).toEqual(['POST auth/login?', `POST user/${provider}?`, 'GET user/info?']),
    );
    await waitFor(() =>
      expect(store.getState().auth.user?.[provider]).toEqual(isLinked ? { username: 'robin' } : undefined),
    );
    expect(store.getState().notifications).toMatchObject([{ title }]);
  },
);

// The part before the first `?` must equal the redirect URL exactly. For `${ZUQ}/?code=a&state=b`
// that part ends in a slash, and the URL with a fragment has no `?`, so the whole of it is
// compared.
test.each([
  ['with another host', 'http://elsewhere.test/auth/zuq?code=a&state=b'],
  ['with a slash at the end', `${ZUQ}/?code=a&state=b`],
  ['with a fragment', `${ZUQ}#code=a`],
  ['of the other provider', `${TWITCH}?code=a&state=b`],
])('a redirect URL %s is ignored', async (_, address) => {
  await login.zuq();
  await navigateTo(address);
  expect(connection.calls).toEqual([]);
  expect(shownScreen().name).toBe(ZUQ_PAGE);
});

// These URLs match the redirect URL, but `readGrant` returns undefined. In `?code&state=b`, for
// instance, the first parameter ends at `&` before any `=`, so Twitch's pattern finds no value,
// and the value of `state` isn't taken instead.
test.each([
  ['Zuq without a state', signUp, `${ZUQ}?code=a`],
  ['Zuq with an empty code', login.zuq, `${ZUQ}?code=&state=b`],
  ['Twitch without a query', login.twitch, TWITCH],
  ['Twitch without a value', login.twitch, `${TWITCH}?code&state=b`],
])('a redirect from %s closes the page without a request', async (_, open, address) => {
  await open();
  await navigateTo(address);
  await expectShown(WELCOME);
  expect(connection.calls).toEqual([]);
});

test('Twitch’s first parameter is sent unchanged, with the `state` that belongs to the page', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  await login.twitch('given');
  // The first parameter counts whatever its name, so `access%20denied` is sent as the code, still
  // encoded. The `other` in the URL loses to the `given` that the page was opened with.
  await navigateTo(`${TWITCH}?error=access%20denied&state=other`);
  await expectShown(WELCOME);
  const body = await connection.requests[0]?.json();
  expect(body).toEqual({ code: 'access%20denied', state: 'given', device: 'ios' });
});
