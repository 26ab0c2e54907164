/*
 * Checks that a category switch leaves nothing of the old category on the first screens. The tests
 * start signed in, reduce the screens' state to a few telling values with `shown`, and compare
 * these with what each category should give. The second test delays responses to provoke a race
 * between two switches.
 */
import { waitFor } from '@testing-library/react-native';
import { fromScreens } from '@/core/fromScreens';
import { openDeeplink } from '@/core/links/middleware';
import { setTransport, transport } from '@/platform/http';
import { startSignedIn } from '@/testing/startSignedIn';
import { setCategory } from './operations';

type Store = Awaited<ReturnType<typeof startSignedIn>>['store'];

/** One bundle from each category. */
const BUNDLES = ['Starter Bundle', 'Streamer Bundle'];

/** What the first screens show from the current category. */
const shown = (store: Store) => {
  const { home, funds, game } = store.getState().screens;
  return {
    wheel: home.Home.spinDetails.id,
    hasSpins: home.Home.spinner.nextSpin !== undefined,
    events: home.ContentCalendar.events.some(({ title }) => title === 'Streamer Weekend'),
    challenges: Boolean(game.PVPChallenges.challengeHistory.items?.length),
    creators: funds.Home.streamers.length > 0,
    bundle: funds.Home.bundles.map(({ title }) => title).find((title) => BUNDLES.includes(title)),
  };
};
const OF_CARDS = {
  wheel: 1,
  hasSpins: true,
  events: false,
  challenges: true,
  creators: false,
  bundle: 'Starter Bundle',
};
const OF_STREAMERS = {
  wheel: 2,
  hasSpins: true,
  events: true,
  challenges: false,
  creators: true,
  bundle: 'Streamer Bundle',
};

test.each([
  ['the category picker', () => setCategory(2)],
  ['a link', () => openDeeplink({ url: 'nuvra://streamers/2022' })],
])('switching the category with %s replaces everything from the old one', async (_, switchCategory) => {
  jest.spyOn(console, 'info').mockImplementation();
  const { store } = await startSignedIn();
  store.dispatch(fromScreens.preloadSections());
  await waitFor(() => expect(shown(store)).toEqual(OF_CARDS));

  store.dispatch(switchCategory());
  // Compared without waiting, so the old data must be gone before any response arrives. Events and
  // creators are left out: they are false for the cards anyway, so they couldn't reveal a
  // leftover.
  expect(shown(store)).toMatchObject({
    wheel: undefined,
    hasSpins: false,
    challenges: false,
    bundle: undefined,
  });
  await waitFor(() => expect(shown(store)).toEqual(OF_STREAMERS));
});

test('late responses for a category that the user has left are ignored', async () => {
  const { store } = await startSignedIn();
  // Taken before `setTransport` replaces it, so that the replacement can still pass requests on.
  const { fetch } = transport;
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  setTransport(async (input, init) => {
    // Holds back the first category's requests until `release` is called, while those of the
    // second go through.
    if (String(input).includes('categoryId=1')) await released;
    return fetch(input, init);
  });
  store.dispatch(setCategory(1));
  store.dispatch(setCategory(2));
  await waitFor(() => expect(shown(store)).toEqual(OF_STREAMERS));
  const { settings } = store.getState().app;
  release();
  // The late responses have been handled only when both counters are back at 0. Checking earlier
  // could miss their effect.
  await waitFor(() => expect(store.getState().screens.home.Home.loading).toBe(0));
  await waitFor(() => expect(store.getState().app.loading).toBe(0));
  expect(shown(store)).toEqual(OF_STREAMERS);
  // Compares identity: a late response would have stored another object, even with equal contents.
  expect(store.getState().app.settings).toBe(settings);
});
