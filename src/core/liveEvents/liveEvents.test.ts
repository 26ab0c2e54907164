import { setTimeout } from 'node:timers/promises';
import { renderHook, waitFor } from '@testing-library/react-native';
import { fromScreens } from '@/core/fromScreens';
import { REFRESH_JWT, setUserFunds } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import {
  achievementsKey,
  alertsCountKey,
  alertsKey,
  tradesKey,
  userItemsChanged,
  useUserPacksCount,
} from '@/data/queryHooks';
import type { Achievement, LiveEvent } from '@/data/records';
import { SHOWS_ITEMS } from '@/data/userItems';
import { showModal, showOverlay } from '@/navigation/navigator';
import { liveSocket } from '@/platform/liveSocket';
import { reloadOpenChallenges } from '@/screens/Game/shared';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { settle } from '@/testing/settle';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import { startSignedOut } from '@/testing/startSignedOut';
import { pauseAchievement, resumeAchievement, showFullScreenAchievement } from './achievementQueue';
import { beginMatch, endMatch } from './celebrations';
import { handleSocketEvent } from './handleSocketEvent';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  showModal: jest.fn(),
  showOverlay: jest.fn(),
}));

let connection: Connection;
let store: AppStore;
const app = () => store.getState().app;
const tell = (event: LiveEvent) => store.dispatch(handleSocketEvent(event));

/** The props of all modals, then of all overlays, that have been opened. */
const opened = () => [
  ...jest.mocked(showModal).mock.calls.map(([modal]) => modal.screens[0]?.props),
  ...jest.mocked(showOverlay).mock.calls.map(([overlay]) => overlay.screen.props),
];

const quest = (id: number, claimAvailable = true) => ({ id, progress: { claimAvailable } }) as Achievement;

beforeEach(async () => {
  jest.clearAllMocks();
  ({ connection, store } = await startSignedOut());
});

const tokenToast = {
  data: expect.objectContaining({ title: 'Tokenization Complete', type: 'tokenization' }),
};
const circuit = { stage: 'Gold' };

test.each<[what: string, event: LiveEvent, shown: unknown[]]>([
  [
    'the first of several alerts',
    { type: 'alert', payload: [{ alertType: 'eth-card-created' }, { alertType: 'eth-card-trade-enabled' }] },
    [tokenToast],
  ],
  [
    'a new rank',
    { type: 'alert', payload: [{ alertType: 'ut-new-core-badge', data: { circuit } }] },
    [{ circuit }],
  ],
  ['an alert for the list only', { type: 'alert', payload: [{ alertType: 'trade-offered' }] }, []],
  ['an empty list of alerts', { type: 'alert', payload: [] }, []],
  ['a reward to claim', { type: 'achievement', payload: [quest(1)] }, [{ item: quest(1) }]],
  ['a quest in progress', { type: 'achievement', payload: [quest(1, false)] }, []],
  ['a quest without progress', { type: 'achievement', payload: [{ id: 1 }] }, []],
  ['an event without a payload', { type: 'achievement' }, []],
  [
    'a full-screen alert',
    { type: 'fullscreen-alert', payload: [{}] },
    [{ data: { title: 'fullscreen-alert', subtitle: '' } }],
  ],
  ['an unknown event', { type: 'season-finale', payload: [1, 2] }, []],
])('only events that the user should see open something: %s', (_, event, shown) => {
  tell(event);
  expect(opened()).toEqual(shown);
});

test('a balance change updates the coins but not the dollars, and changes nothing if it has no totals', () => {
  store.dispatch(setUserFunds({ usd: 20, deruduvi: 1, silvercoins: 2, craftingcoins: 3 }));
  tell({ type: 'balance-change', payload: [{ balance: 10, silvercoins: 11, craftingcoins: 12 }] });
  tell({ type: 'balance-change', payload: [] });
  tell({ type: 'balance-change' });
  expect(store.getState().auth.funds).toEqual({ usd: 20, deruduvi: 10, silvercoins: 11, craftingcoins: 12 });
});

test('quests wait while an animation plays, and are then shown one at a time', () => {
  store.dispatch(pauseAchievement());
  for (const id of [1, 2, 2]) store.dispatch(showFullScreenAchievement(quest(id)));
  expect(opened()).toEqual([]);

  // A quest that has just been completed doesn't wait.
  tell({ type: 'achievement', payload: [quest(3)] });
  store.dispatch(resumeAchievement());
  store.dispatch(resumeAchievement());
  expect(opened()).toEqual([{ item: quest(3) }, { item: quest(1) }, { item: quest(2) }]);

  // The last one is still open.
  expect(app()).toMatchObject({ achievementQueue: [], achievementsPaused: true });
  store.dispatch(resumeAchievement());
  expect(app().achievementsPaused).toBe(false);
});

test('after a match, the new rank is shown first, then the completed quests', () => {
  store.dispatch(beginMatch());
  tell({ type: 'achievement', payload: [quest(1)] });
  tell({ type: 'alert', payload: [{ alertType: 'ut-new-core-badge', data: { circuit } }] });
  expect(opened()).toEqual([]);
  store.dispatch(endMatch());
  store.dispatch(endMatch());
  expect(opened()).toEqual([{ circuit }]);
  // The rank's overlay does this when it closes.
  store.dispatch(resumeAchievement());
  expect(opened()).toEqual([{ circuit }, { item: quest(1) }]);
});

const alertOf = (alertType: string): LiveEvent => ({ type: 'alert', payload: [{ alertType }] });

test.each<[what: string, event: LiveEvent, calls: string[]]>([
  ['a trade', alertOf('trade-accepted'), ['GET packs/count?categoryId=1']],
  ['a purchase', alertOf('market-bought'), ['GET user/funds?', 'GET packs/count?categoryId=1']],
  ['a bought pack', alertOf('pack-purchased'), ['GET user/funds?', 'GET packs/count?categoryId=1']],
  ['an opened pack', alertOf('pack-opened'), ['GET packs/count?categoryId=1']],
  // The only event after a craft.
  ['a payment', { type: 'balance-change', payload: [] }, ['GET packs/count?categoryId=1']],
  // Its items come when the user claims it.
  ['a completed quest', alertOf('achievement'), []],
])(
  'after an event that may come from another phone, only what it has changed is refetched: %s',
  async (_, event, calls) => {
    await connection.signIn();
    const { result } = renderHook(() => useUserPacksCount(1).data);
    await waitFor(() => expect(result.current).toBeGreaterThan(0));
    connection.calls.length = 0;
    tell(event);
    await settle(() => setTimeout(1000));
    expect([...connection.calls].sort()).toEqual([...calls].sort());
  },
);

test('a new challenge is loaded immediately, without reloading the history', async () => {
  const { connection, store, jwt } = await startSignedIn();
  fromScreens.reloadOpenChallenges = reloadOpenChallenges;
  liveSocket.onEvent((event) => store.dispatch(handleSocketEvent(event)));
  liveSocket.connect(jwt);
  await waitFor(() => expect(store.getState().app.socketsStatus).toBe('connected'));
  const lists = () => store.getState().screens.game.PVPChallenges;
  const payload = { items: [], pages: 2, hasMore: true };
  store.dispatch({ type: 'nuvramobile/screens/game/PVPChallenges/SET_CHALLENGE_HISTORY', payload });
  await connection.dev('rival-challenges', { user: 'collector' });
  await waitFor(() => expect(lists().incomingChallenges.items?.length).toBeGreaterThan(0));
  // The user may be scrolling through the history.
  expect(lists().challengeHistory).toEqual(payload);
  liveSocket.close();
});

test('events that arrive together with the response refetch the items only once', async () => {
  await connection.signIn();
  const { result } = renderHook(() => useUserPacksCount(1).data);
  await waitFor(() => expect(result.current).toBeGreaterThan(0));
  connection.calls.length = 0;
  for (const alertType of ['trade-accepted', 'trade-gift']) tell({ type: 'alert', payload: [{ alertType }] });
  await settle(userItemsChanged);
  await settle(() => setTimeout(1000));
  expect(connection.calls).toEqual(['GET packs/count?categoryId=1']);
});

test('after an outage, everything that live events would have updated is refetched', async () => {
  await connection.signIn();
  const live = [alertsKey(1), alertsCountKey(1), achievementsKey({ categoryId: 1, userId: 1 })];
  for (const key of [...live, ['categories']]) queryClient.setQueryData(key, []);
  const trades = tradesKey('open');
  await queryClient.prefetchQuery({ queryKey: trades, queryFn: () => [], meta: SHOWS_ITEMS });
  tell({ type: 'socket/connected' });
  expect(connection.calls).toEqual([]);
  tell({ type: 'socket/disconnected' });
  tell({ type: 'socket/reconnecting' });
  tell({ type: 'socket/connected' });
  await waitFor(() => expect(connection.calls).toContain('GET user/funds?'));
  expect(app().socketsStatus).toBe('connected');
  const outdated = queryClient.getQueryCache().findAll({ predicate: ({ state }) => state.isInvalidated });
  expect(outdated.map(({ queryKey }) => queryKey)).toEqual([...live, trades]);
});

test('data is also refetched after an outage if the token was renewed while the app reconnected', async () => {
  ({ connection, store } = await startSignedIn());
  tell({ type: 'socket/connected' });
  store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: 'Fri, 01 Jan 2021 00:00:00 GMT' }));
  const respond = holdNextAnswer('auth/refresh-jwt');
  tell({ type: 'socket/disconnected' });
  tell({ type: 'socket/reconnecting' });
  respond();
  await waitFor(() => expect(store.getState().auth.jwt).not.toBe('old'));
  tell({ type: 'socket/connected' });
  await waitFor(() => expect(connection.calls).toContain('GET user/funds?'));
});
