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

/** The properties of what has been opened over the screen, in order. */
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
  ['no alert at all', { type: 'alert', payload: [] }, []],
  ['a reward to claim', { type: 'achievement', payload: [quest(1)] }, [{ item: quest(1) }]],
  ['a quest under way', { type: 'achievement', payload: [quest(1, false)] }, []],
  ['a quest without progress', { type: 'achievement', payload: [{ id: 1 }] }, []],
  ['nothing but a type', { type: 'achievement' }, []],
  [
    'news for the whole screen',
    { type: 'fullscreen-alert', payload: [{}] },
    [{ data: { title: 'fullscreen-alert', subtitle: '' } }],
  ],
  ['a type of tomorrow', { type: 'season-finale', payload: [1, 2] }, []],
])('%s', (_, event, shown) => {
  tell(event);
  expect(opened()).toEqual(shown);
});

test('new totals replace the coins and leave the dollars; an event without them changes nothing', () => {
  store.dispatch(setUserFunds({ usd: 20, deruduvi: 1, silvercoins: 2, craftingcoins: 3 }));
  tell({ type: 'balance-change', payload: [{ balance: 10, silvercoins: 11, craftingcoins: 12 }] });
  tell({ type: 'balance-change', payload: [] });
  tell({ type: 'balance-change' });
  expect(store.getState().auth.funds).toEqual({ usd: 20, deruduvi: 10, silvercoins: 11, craftingcoins: 12 });
});

test('quests wait while an animation plays, and then come one at a time', () => {
  store.dispatch(pauseAchievement());
  for (const id of [1, 2, 2]) store.dispatch(showFullScreenAchievement(quest(id)));
  expect(opened()).toEqual([]);

  // A reward that the service tells of just now doesn't wait.
  tell({ type: 'achievement', payload: [quest(3)] });
  store.dispatch(resumeAchievement());
  store.dispatch(resumeAchievement());
  expect(opened()).toEqual([{ item: quest(3) }, { item: quest(1) }, { item: quest(2) }]);

  // The last one is still open.
  expect(app()).toMatchObject({ achievementQueue: [], achievementsPaused: true });
  store.dispatch(resumeAchievement());
  expect(app().achievementsPaused).toBe(false);
});

test('what a match brings is celebrated after it: first the rank, then the quests', () => {
  store.dispatch(beginMatch());
  tell({ type: 'achievement', payload: [quest(1)] });
  tell({ type: 'alert', payload: [{ alertType: 'ut-new-core-badge', data: { circuit } }] });
  expect(opened()).toEqual([]);
  store.dispatch(endMatch());
  store.dispatch(endMatch());
  expect(opened()).toEqual([{ circuit }]);
  // As the seen rank does.
  store.dispatch(resumeAchievement());
  expect(opened()).toEqual([{ circuit }, { item: quest(1) }]);
});

const alertOf = (alertType: string): LiveEvent => ({ type: 'alert', payload: [{ alertType }] });

test.each<[what: string, event: LiveEvent, calls: string[]]>([
  ['a trade', alertOf('trade-accepted'), ['GET packs/count?categoryId=1']],
  ['a purchase', alertOf('market-bought'), ['GET user/funds?', 'GET packs/count?categoryId=1']],
  ['a bought pack', alertOf('pack-purchased'), ['GET user/funds?', 'GET packs/count?categoryId=1']],
  ['an opened pack', alertOf('pack-opened'), ['GET packs/count?categoryId=1']],
  // Of a craft nothing else tells.
  ['a payment', { type: 'balance-change', payload: [] }, ['GET packs/count?categoryId=1']],
  ['a quest, which gives nothing yet', alertOf('achievement'), []],
])('the items are read again after what another phone may have done: %s', async (_, event, calls) => {
  await connection.signIn();
  const { result } = renderHook(() => useUserPacksCount(1).data);
  await waitFor(() => expect(result.current).toBeGreaterThan(0));
  connection.calls.length = 0;
  tell(event);
  await settle(() => setTimeout(1000));
  expect([...connection.calls].sort()).toEqual([...calls].sort());
});

test('a challenge that arrives is counted at once, and leaves the closed ones where they are', async () => {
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
  // Somebody may be reading on there.
  expect(lists().challengeHistory).toEqual(payload);
  liveSocket.close();
});

test('what the service tells before it answers is read again once, with the answer', async () => {
  await connection.signIn();
  const { result } = renderHook(() => useUserPacksCount(1).data);
  await waitFor(() => expect(result.current).toBeGreaterThan(0));
  connection.calls.length = 0;
  for (const alertType of ['trade-accepted', 'trade-gift']) tell({ type: 'alert', payload: [{ alertType }] });
  await settle(userItemsChanged);
  await settle(() => setTimeout(1000));
  expect(connection.calls).toEqual(['GET packs/count?categoryId=1']);
});

test('once the service is back, everything that it would have told meanwhile is read again', async () => {
  await connection.signIn();
  const told = [alertsKey(1), alertsCountKey(1), achievementsKey({ categoryId: 1, userId: 1 })];
  for (const key of [...told, ['categories']]) queryClient.setQueryData(key, []);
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
  expect(outdated.map(({ queryKey }) => queryKey)).toEqual([...told, trades]);
});

test('that also happens when a new token, due since the connection was lost, comes during the next try', async () => {
  ({ connection, store } = await startSignedIn());
  tell({ type: 'socket/connected' });
  store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: 'Fri, 01 Jan 2021 00:00:00 GMT' }));
  const answer = holdNextAnswer('auth/refresh-jwt');
  tell({ type: 'socket/disconnected' });
  tell({ type: 'socket/reconnecting' });
  answer();
  await waitFor(() => expect(store.getState().auth.jwt).not.toBe('old'));
  tell({ type: 'socket/connected' });
  await waitFor(() => expect(connection.calls).toContain('GET user/funds?'));
});
