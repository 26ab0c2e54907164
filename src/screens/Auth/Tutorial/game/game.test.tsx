/*
 * Drives the tutorial's game steps inside the opened app: each test opens a step, presses its
 * button or plays the part of the replay page, then checks what is shown. Two modules are
 * replaced. The web page becomes a stub that renders nothing and hands its latest props to the
 * tests, and `useTimeout` runs its callback without waiting. Both stubs share module variables
 * with the tests, so a test that needs real delays must change the flag before it opens a screen.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { SET_SETTINGS } from '@/core/app/slice';
import { setAuthUser } from '@/core/session/operations';
import type { WebPageProps } from '@/platform/WebPage';
import { openGameStep, type TutorialUser } from '@/routes/auth';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

/**
 * Holds the props of the last render of the page, so it is unset until a screen with a `WebPage`
 * has been rendered. Jest lifts `jest.mock` above the imports, and its factory may use outer
 * variables only if their names begin with `mock`.
 */
let mockPage: WebPageProps;
jest.mock('@/platform/WebPage', () => ({
  WebPage: (props: WebPageProps) => {
    mockPage = props;
    return null;
  },
}));

let mockSkipsDelays = true;
jest.mock('@/components/ui/useTimeout', () => {
  const { useEffect } = jest.requireActual('react');
  /** Runs the callback immediately, unless a test is about the delay. */
  return {
    // The effect has no dependency list, so it runs after each render for as long as `isWaiting`
    // is true. A callback that doesn't end the waiting is called again on the next render.
    useTimeout: (isWaiting: boolean, run: () => void) =>
      useEffect(() => {
        if (isWaiting && mockSkipsDelays) run();
      }),
  };
});
// The flag outlives a test, so it is reset here even when the test has failed.
afterEach(() => {
  mockSkipsDelays = true;
});

const STEP = 'nuvra.auth.onboarding.csgo.Csgo';
const USER = { username: 'robin', emailVerified: true };

/**
 * The key is read inside the callback, so it belongs to the screen shown when `openApp` calls it.
 */
const open = (step: Parameters<typeof openGameStep>[1], user: TutorialUser) =>
  openApp(() => openGameStep(shownScreen().key, step, user));

/**
 * Sends the object as JSON text, the form in which the page's messages arrive. `mockPage` is read
 * at the time of the call, so the newest handler gets it.
 */
const postMessage = (message: object) => settle(() => mockPage.onMessage?.(JSON.stringify(message)));

/**
 * Queries again on each call, because a bar found earlier could be out of date after an update.
 */
const firstBar = () => screen.getAllByLabelText('Health')[0];

test('the first press fills the roster, the second one goes on to the match', async () => {
  await open('Roster', USER);
  expect(screen.queryByLabelText('Rifler')).toBeNull();
  await press('CONTINUE');
  expect(screen.getByLabelText('Rifler')).toBeTruthy();
  skipCooldown();
  await press('CONTINUE');
  expect(shownScreen()).toMatchObject({ name: `${STEP}BattleMatchup`, props: USER });
  expect(screen.getByText('robin')).toBeTruthy();
});

test('a tap on the button before it has appeared does nothing', async () => {
  // Must come before `open`, or the button's timeout would already have run on the first render.
  // With the flag off the callback is dropped, so the button stays untouchable for the whole test.
  mockSkipsDelays = false;
  await open('Roster', USER);
  await press('CONTINUE');
  expect(screen.getByText('Roster Creation')).toBeTruthy();
});

test('the cards change as soon as the settings have loaded', async () => {
  const { store } = await open('Roster', USER);
  // The card images, which carry the role as their label, are mounted only once the roster is
  // filled.
  await press('CONTINUE');
  const { settings } = store.getState().app;
  for (const is2021 of [false, true]) {
    await settle(() =>
      store.dispatch(SET_SETTINGS({ ...settings, onboarding: { switchOnboarding2021: is2021 } })),
    );
    const [source] = screen.getByLabelText('Rifler').props.source;
    expect(source.testUri).toContain(is2021 ? 'csgo-2021/rifler_' : 'csgo-2020/rifler_');
  }
});

test('the result opens when the match ends', async () => {
  await open('WatchGame', USER);
  await postMessage({ message: 'round_ended' });
  expect(shownScreen()).toMatchObject({ name: `${STEP}MatchResults`, props: USER });
});

test('the match shows the health of the cards, and skipping it opens the result only once', async () => {
  await open('WatchGame', USER);
  expect(firstBar()).toHaveAccessibilityValue({ now: 0 });
  // The first id is the user's rifler, the second is the flex of Nuvra's roster. So the first bar
  // goes from 0 to 40, and exactly one card is marked as fallen.
  await postMessage({ 71561958: { health: 40, alive: true }, 71511048: { health: 0, alive: false } });
  expect(firstBar()).toHaveAccessibilityValue({ now: 40 });
  expect(screen.getAllByLabelText('Fallen')).toHaveLength(1);
  // Keeps the handlers of this page, to deliver a late message after the user has left it.
  const page = mockPage;
  await press('CONTINUE');
  expect(shownScreen()).toMatchObject({ name: `${STEP}MatchResults`, props: USER });
  // A second result screen would have the same name, so only the key shows whether another one was
  // opened.
  const { key } = shownScreen();
  await settle(() => page.onMessage?.(JSON.stringify({ message: 'round_ended' })));
  // The app reads the page's messages once a second.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
  expect(shownScreen().key).toBe(key);
});

test('if the replay can’t be loaded, the screen says so, and the user can still continue', async () => {
  await open('WatchGame', USER);
  await settle(() => mockPage.onError?.(new Error('No connection')));
  expect(screen.getByText(/can’t show the replay/)).toBeTruthy();
  await press('CONTINUE');
  expect(shownScreen().name).toBe(`${STEP}MatchResults`);
});

test('the last step opens the email confirmation, even a second time, or the app if the email is confirmed', async () => {
  await open('MatchResults', { emailVerified: false });
  for (const _ of ['first', 'again']) {
    await press('ENTER NUVRA');
    await waitFor(() => expect(shownScreen().name).toBe('nuvra.auth.onboarding.confirmEmail'));
    await press('Back');
    await waitFor(() => expect(shownScreen().name).toBe(`${STEP}MatchResults`));
    skipCooldown();
  }
  // Opens the same step again with a confirmed email, on top of the screen that the loop came back
  // to.
  await settle(() => openGameStep(shownScreen().key, 'MatchResults', USER));
  await press('ENTER NUVRA');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.splashScreen'));
});

test('an email address that only Apple has confirmed must be confirmed before the app opens', async () => {
  const { store, user, connection } = await open('MatchResults', USER);
  // The step is opened with `emailVerified: true`, but both the connection's user and the one in
  // the store are set to unconfirmed. The expected screen shows that these outweigh the step's own
  // prop.
  connection.world.users.named('demo@nuvra.test').verifiedEmail = false;
  await settle(() => store.dispatch(setAuthUser({ user: { ...user, verifiedEmail: false } })));
  await press('ENTER NUVRA');
  await waitFor(() =>
    expect(shownScreen()).toMatchObject({
      name: 'nuvra.auth.onboarding.confirmEmail',
      props: { shouldResend: true },
    }),
  );
});
