import { setTimeout } from 'node:timers/promises';
import { marketBook } from '@service/domains/market/book';
import { authenticatorCode } from '@service/domains/session/authenticator';
import { renderHook, waitFor } from '@testing-library/react-native';
import { handleSocketEvent } from '@/core/liveEvents/handleSocketEvent';
import { fetchUserFunds, refreshUser } from '@/core/session/operations';
import { userItemsChanged, useUserInfoMutation } from '@/data/queryHooks';
import type { LiveEvent } from '@/data/records';
import { fetchAchievements } from '@/screens/Achievements/Home/slice';
import { getMarketCardsForTemplate } from '@/screens/Collection/ViewCard/slice';
import { fetchUserLeaderboard, pveLeaderboards } from '@/screens/Game/PVELeaderboard/slice';
import { incomingChallenges } from '@/screens/Game/PVPChallenges/slice';
import { getSpinnerTimeForUser } from '@/screens/Home/Home/slice';
import { fetchFollowing } from '@/screens/Nav/shared';
import { request2faDisable } from '@/screens/Nav/TwoFactorAuthentication/slice';
import { followUser } from '@/screens/Profile/UserProfile/slice';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import type { Started } from '@/testing/orders/scenario';
import { scenarios } from '@/testing/orders/scenarios';
import { settle } from '@/testing/settle';
import { startSignedIn } from '@/testing/startSignedIn';
import type { AppAction, RootState } from './types';

/** Sets up the service, and returns a function that changes something and resolves when the app knows about it. */
type Change = (started: Started) => () => unknown;

const noop = () => undefined;

const order =
  (prepare: (started: Started) => { press: (tell: () => void) => AppAction }): Change =>
  (started) => {
    const { press } = prepare(started);
    return async () => {
      const { calls } = started.connection;
      const before = calls.length;
      started.store.dispatch(press(noop));
      // Every order ends with this request.
      await waitFor(() => expect(calls.slice(before)).toContain('GET user/funds?'));
    };
  };

/** `notify`: how the app learns about the payment. */
const payment =
  (notify: (event: LiveEvent) => AppAction): Change =>
  ({ connection: { world }, store, user }) =>
  () => {
    world.funds.change(user.id, { deruduvi: 7 }, 'Gift');
    const { deruduvi: balance, ...coins } = world.funds.of(user.id);
    store.dispatch(notify({ type: 'balance-change', payload: [{ balance, ...coins }] }));
  };

const completedQuest: Change =
  ({ connection, store }) =>
  async () => {
    await connection.dev('complete-quest', { user: 'collector', quest: 'Take a chance' });
    store.dispatch(handleSocketEvent({ type: 'achievement', payload: [{}] }));
  };

const setting: Change = () => {
  const { result } = renderHook(() => useUserInfoMutation());
  return () => settle(() => result.current.mutateAsync({ chatPushNotification: false }));
};

const secondFactor: Change = ({ connection: { world }, store, user }) => {
  const secret = 'JBSWY3DPEHPK3PXP';
  const twoFactor = { secret, backupCode: '12345678' };
  Object.assign(world.users.get(user.id), { twoFactorEnabled: true, twoFactor });
  return async () => {
    store.dispatch(request2faDisable(authenticatorCode(secret, world.clock.now())));
    await waitFor(() => expect(store.getState().auth.user?.twoFactorEnabled).toBe(false));
  };
};

test.each<
  [what: string, change: Change, read: (started: Started) => AppAction, shown: (state: RootState) => unknown]
>([
  ['a live event', payment(handleSocketEvent), () => fetchUserFunds(), ({ auth }) => auth.funds?.deruduvi],
  [
    'changed items',
    payment(() => userItemsChanged),
    () => fetchUserFunds(),
    ({ auth }) => auth.funds?.deruduvi,
  ],
  [
    'a collected quest',
    order(scenarios['claim quest']),
    fetchAchievements,
    ({ screens }) => screens.achievements.Home.achievements,
  ],
  [
    'a completed quest',
    completedQuest,
    fetchAchievements,
    ({ screens }) => screens.achievements.Home.achievements,
  ],
  [
    'a spin',
    order(scenarios['spin wheel']),
    getSpinnerTimeForUser,
    ({ screens }) => screens.home.Home.spinner.totalLeft,
  ],
  [
    'following a user',
    order(({ connection: { world } }) => ({ press: () => followUser(world.users.all().at(-1)?.id ?? 0) })),
    () => fetchFollowing('following'),
    ({ screens }) => screens.nav.Search.following,
  ],
  [
    'a purchase',
    order(scenarios['buy item']),
    ({ connection: { world } }) => {
      const item = marketBook(world).all().at(-1)?.item;
      return getMarketCardsForTemplate({
        templateId: item && 'cardTemplateId' in item ? item.cardTemplateId : 0,
      });
    },
    ({ screens }) => screens.collection.ViewCard.marketCards,
  ],
  [
    'an accepted challenge',
    order(scenarios['accept challenge']),
    incomingChallenges.load,
    (state) => incomingChallenges.read(state).items,
  ],
  [
    'a match against the service',
    order(scenarios['play match']),
    () => fetchUserLeaderboard('week'),
    (state) => pveLeaderboards.readBoard({ period: 'week' })(state).own,
  ],
  ['a changed setting', setting, refreshUser, ({ auth }) => auth.user?.chatPushNotification],
  [
    'turning off two-factor authentication',
    secondFactor,
    refreshUser,
    ({ auth }) => auth.user?.twoFactorEnabled,
  ],
])('a response from before %s doesn’t overwrite newer data', async (_, change, read, shown) => {
  const started = await startSignedIn();
  const { store } = started;
  const present = async () => {
    await settle(() => setTimeout(100));
    return shown(store.getState());
  };
  const makeChange = change(started);
  store.dispatch(read(started));
  const before = await present();

  const release = holdNextAnswer();
  store.dispatch(read(started));
  await present();
  await makeChange();
  release();
  const after = await present();
  expect(after).not.toEqual(before);
  store.dispatch(read(started));
  expect(after).toEqual(await present());
});
