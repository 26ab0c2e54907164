import { waitFor } from '@testing-library/react-native';
import { fromScreens } from '@/core/fromScreens';
import { openDeeplink } from '@/core/links/middleware';
import { setTransport, transport } from '@/platform/http';
import { startSignedIn } from '@/testing/startSignedIn';
import { setCategory } from './operations';

type Store = Awaited<ReturnType<typeof startSignedIn>>['store'];

/** One of each category. */
const BUNDLES = ['Starter Bundle', 'Streamer Bundle'];

/** What the first screens show of a category. */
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
  ['the picker', () => setCategory(2)],
  ['a link', () => openDeeplink({ url: 'nuvra://streamers/2022' })],
])('%s leads into another category, and nothing of the former one stays', async (_, lead) => {
  jest.spyOn(console, 'info').mockImplementation();
  const { store } = await startSignedIn();
  store.dispatch(fromScreens.preloadSections());
  await waitFor(() => expect(shown(store)).toEqual(OF_CARDS));

  store.dispatch(lead());
  expect(shown(store)).toMatchObject({
    wheel: undefined,
    hasSpins: false,
    challenges: false,
    bundle: undefined,
  });
  await waitFor(() => expect(shown(store)).toEqual(OF_STREAMERS));
});

test('answers about a category that was left meanwhile come too late', async () => {
  const { store } = await startSignedIn();
  const answer = transport.fetch;
  let release = () => {};
  const left = new Promise<void>((resolve) => {
    release = resolve;
  });
  setTransport(async (input, init) => {
    if (String(input).includes('categoryId=1')) await left;
    return answer(input, init);
  });
  store.dispatch(setCategory(1));
  store.dispatch(setCategory(2));
  await waitFor(() => expect(shown(store)).toEqual(OF_STREAMERS));
  const { settings } = store.getState().app;
  release();
  await waitFor(() => expect(store.getState().screens.home.Home.loading).toBe(0));
  await waitFor(() => expect(store.getState().app.loading).toBe(0));
  expect(shown(store)).toEqual(OF_STREAMERS);
  expect(store.getState().app.settings).toBe(settings);
});
