import { circuitPlans } from '@service/domains/circuits/book';
import { rosterBook } from '@service/domains/rosters/book';
import { MAPS } from '@service/domains/rosters/maps';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { GameBreakdown } from '@/data/records';
import {
  dismissAllModals,
  dismissOverlay,
  screen as layout,
  popTo,
  showModal,
  showOverlay,
} from '@/navigation/navigator';
import type { BanPick } from '@/routes/game';
import { openBattleMatchup } from '@/routes/matches';
import { stopTheClock } from '@/testing/clock';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { goBack, leaveEmpty, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { MapTile } from './MapTile';
import { startPVEBattle } from './startPVEBattle';

const BANS = 'nuvra.screens.game.SelectMapBans';
const PICKER = 'nuvra.screens.rosters.SelectRoster';
const MATCHUP = 'nuvra.screens.game.BattleMatchup';
const MATCHES = 'ultimate-team/pve/games';

/**
 * Loses the response to the next match, and to the check that follows. Before both, the app loads the earlier matches:
 * the first fault lets that request pass.
 */
async function loseMatch({ dev }: Connection) {
  await dev('fault', { path: `GET ${MATCHES}`, kind: 'slow', seconds: 0, times: 1 });
  await dev('fault', { path: MATCHES, kind: 'lose', times: 2 });
}

stopTheClock();

/** Opens the screen for banning maps, for a match between users or one in the season's first stage. */
async function openBans({
  type,
  canLoadMatches = true,
  canLoadMaps = true,
}: {
  type: 'pve' | 'pvp';
  canLoadMatches?: boolean;
  canLoadMaps?: boolean;
}) {
  const app = await openApp(() => {});
  const { world, calls } = app.connection;
  if (!canLoadMatches) await app.connection.dev('fault', { path: `GET ${MATCHES}`, error: 'Not now.' });
  if (!canLoadMaps) await app.connection.dev('fault', { path: 'ultimate-team/maps', status: 503 });
  const roster = [...rosterBook(world).values()].find(({ userId }) => userId === app.user.id);
  const [circuit] = circuitPlans(world);
  const [stage] = circuit?.stages ?? [];
  const picks: BanPick[] = [];
  const games: GameBreakdown[] = [];

  const battle = ({ componentId, rosterId, userBannedMapIds }: BanPick) =>
    startPVEBattle({
      componentId,
      rosterId,
      enemyRosterId: stage?.rosters[0]?.ut_pve_roster_id ?? 0,
      bannedMapIds: userBannedMapIds,
      circuit: { id: circuit?.id ?? 0, stageId: stage?.id ?? 0 },
      onSuccess: (breakdown, reloaded) => {
        games.push(breakdown);
        openBattleMatchup(componentId, { breakdown, nextComponentId: reloaded && componentId });
      },
    });
  const props = {
    type,
    rosterId: roster?.id ?? 0,
    description: 'Ban two.',
    pvpBannedMapIds: type === 'pvp' ? [3, 4] : undefined,
    onConfirm: (pick: BanPick) => {
      picks.push(pick);
      if (type === 'pve') app.store.dispatch(battle(pick));
    },
  };
  leaveEmpty(PICKER);
  const picker = layout(PICKER, { onConfirm: () => {} });
  const bans = layout(BANS, props, { options: { topBar: { backButton: false } } });
  const open = () => settle(() => showModal({ screens: [picker, bans] }));
  await open();
  await screen.findByRole('button', { name: canLoadMaps ? 'Quarry' : 'TRY AGAIN' });
  return {
    ...app,
    open,
    picks,
    games,
    toasts: () => app.store.getState().notifications.map(({ subtitle }) => subtitle),
    orders: () => calls.filter((call) => call.startsWith('POST ultimate-team/pve/games')).length,
    lockIn: async () => {
      for (const name of ['Quarry', 'Relay', 'LOCK IN BANS']) await press(name);
    },
  };
}

const letSecondsPass = async (seconds: number) => {
  for (let second = 0; second < seconds; second += 1) await act(async () => jest.advanceTimersByTime(1000));
};

test('the user can ban exactly two maps, and none that the opponent has banned', async () => {
  const { picks } = await openBans({ type: 'pvp' });
  const button = (name: string) => screen.getByRole('button', { name });
  expect(button('Cable Car')).toBeDisabled();
  expect(button('BAN 2 MAPS')).toBeDisabled();
  await press('Quarry');
  expect(button('BAN 1 MAP')).toBeDisabled();
  await press('Relay');
  expect(button('Old Harbour')).toBeDisabled();
  skipCooldown();
  await press('Quarry');
  await press('Old Harbour');
  await letSecondsPass(22);
  expect(picks).toEqual([]);
  await press('LOCK IN BANS');
  expect(picks[0]?.userBannedMapIds).toEqual([5, 2]);
});

test('a wrong ban can be undone immediately', async () => {
  await openBans({ type: 'pve' });
  const tap = (timestamp: number) =>
    settle(() =>
      fireEvent.press(screen.getByRole('button', { name: 'Quarry' }), { nativeEvent: { timestamp } }),
    );
  await tap(10_000);
  expect(screen.getByRole('button', { name: 'BAN 1 MAP' })).toBeTruthy();
  await tap(10_500);
  expect(screen.getByRole('button', { name: 'BAN 2 MAPS' })).toBeTruthy();
});

test('there is only a back button while the maps can’t be loaded', async () => {
  const { connection } = await openBans({ type: 'pve', canLoadMaps: false });
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy();
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'Quarry' });
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
});

test('the countdown pauses below a dialog', async () => {
  const { picks } = await openBans({ type: 'pve' });
  leaveEmpty('nuvra.screens.achievements.Claim');
  let quest = '';
  await settle(() => {
    quest = showOverlay({ screen: layout('nuvra.screens.achievements.Claim', {} as never) });
  });
  await letSecondsPass(25);
  expect(picks).toEqual([]);
  await settle(() => dismissOverlay(quest));
  await letSecondsPass(21);
  expect(picks).toHaveLength(1);
});

test('when the time runs out, a random map is banned too, and one match starts', async () => {
  const { picks, orders } = await openBans({ type: 'pve' });
  await press('Quarry');
  await letSecondsPass(21);
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  expect(picks).toHaveLength(1);
  expect(new Set(picks[0]?.userBannedMapIds).size).toBe(2);
  expect(picks[0]?.userBannedMapIds[0]).toBe(1);
  await letSecondsPass(21);
  expect(orders()).toBe(1);
});

test('a tap that ends just after the time has run out doesn’t change the bans', async () => {
  const { picks } = await openBans({ type: 'pve' });
  await press('Quarry');
  const tiles = screen.UNSAFE_getAllByType(MapTile);
  const removeBan = tiles.find(({ props }) => props.map.name === 'Quarry')?.props.onPress;
  await letSecondsPass(20);
  await settle(removeBan);
  await letSecondsPass(1);
  expect(picks.map(({ userBannedMapIds }) => userBannedMapIds.length)).toEqual([2]);
});

test('after a refused match with random bans, the user can change them', async () => {
  const { connection, toasts, picks } = await openBans({ type: 'pve' });
  await connection.dev('fault', { path: `POST ${MATCHES}`, error: 'The arena is full.', times: 1 });
  await letSecondsPass(21);
  await waitFor(() => expect(toasts()).toEqual(['The arena is full.']));
  const [randomBan] = picks[0]?.userBannedMapIds ?? [];
  await press(MAPS[(randomBan ?? 1) - 1]?.name ?? '');
  expect(screen.getByRole('button', { name: 'BAN 1 MAP' })).toBeTruthy();
});

test('the countdown only begins once no other match is being started', async () => {
  const { lockIn, open, orders } = await openBans({ type: 'pve' });
  const respond = holdNextAnswer(`${MATCHES}?`);
  await lockIn();
  // Closes the screen and opens it again, as a link would.
  await settle(() => void dismissAllModals());
  await open();
  await letSecondsPass(5);
  // Also hold back the second request, which the app sends because the first one hangs.
  holdNextAnswer(`${MATCHES}?`);
  await letSecondsPass(20);
  expect(orders()).toBe(0);
  expect(shownScreen().options.get().canGoBack).toBe(true);
  await settle(respond);
  await letSecondsPass(21);
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  expect(orders()).toBe(2);
});

test('the user can’t go back while a battle is starting', async () => {
  const { lockIn } = await openBans({ type: 'pve' });
  leaveEmpty(MATCHUP);
  const respond = holdNextAnswer('ultimate-team/circuits/');
  await lockIn();
  expect(screen.getByRole('button', { name: 'STARTING BATTLE...' })).toBeDisabled();
  await goBack();
  expect(shownScreen().name).toBe(BANS);
  await settle(respond);
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
});

test('after a refusal, the match only starts when the user tries again', async () => {
  const { connection, lockIn, toasts, orders, store } = await openBans({ type: 'pve' });
  await connection.dev('fault', { path: `POST ${MATCHES}`, error: 'The arena is full.', times: 1 });
  await lockIn();
  await waitFor(() => expect(toasts()).toEqual(['The arena is full.']));
  expect(store.getState().app.isInMatch).toBe(false);
  expect(await screen.findByRole('button', { name: 'Back' })).toBeTruthy();
  await letSecondsPass(25);
  expect(orders()).toBe(1);
  skipCooldown();
  await press('LOCK IN BANS');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
});

test('a match whose response was lost is found, and not played again', async () => {
  const { connection, games, lockIn, orders } = await openBans({ type: 'pve' });
  await connection.dev('fault', { path: `POST ${MATCHES}`, kind: 'lose', times: 1 });
  await lockIn();
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  expect(orders()).toBe(1);
  expect(games[0]?.user2.roster.cards).toHaveLength(5);
});

test.each([
  ['by a later check', () => letSecondsPass(6), 1],
  ['at the next try, which says so', () => press('LOCK IN BANS'), 2],
])(
  'a match whose response and first check were lost is found %s, and not played again',
  async (_, check, toastCount) => {
    const { connection, lockIn, toasts, orders } = await openBans({ type: 'pve' });
    await loseMatch(connection);
    await lockIn();
    await waitFor(() => expect(toasts().join()).toContain('It may still go through'));
    skipCooldown();
    await check();
    await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
    expect(toasts()).toHaveLength(toastCount);
    expect(orders()).toBe(1);
  },
);

test('once a match with a lost response is found, no other can be started while its circuit loads', async () => {
  const { connection, lockIn, toasts, orders } = await openBans({ type: 'pve' });
  await loseMatch(connection);
  await lockIn();
  await waitFor(() => expect(toasts().join()).toContain('It may still go through'));
  const respond = holdNextAnswer('ultimate-team/circuits/');
  await letSecondsPass(6);
  await waitFor(() => expect(connection.calls.at(-1)).toContain('ultimate-team/circuits/'));
  expect(screen.getByRole('button', { name: 'STARTING BATTLE...' })).toBeDisabled();
  await settle(respond);
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  expect(orders()).toBe(1);
});

test('a match that is only found after the user has left the ban screen still updates their rank', async () => {
  const { connection, lockIn, toasts } = await openBans({ type: 'pve' });
  await loseMatch(connection);
  await lockIn();
  await waitFor(() => expect(toasts().join()).toContain('It may still go through'));
  await settle(() => void dismissAllModals());
  await letSecondsPass(6);
  await waitFor(() => expect(toasts().join()).toContain('match history'));
  for (const board of ['1/pve', 'pve-circuit/1']) {
    expect(connection.calls.join()).toContain(`GET ultimate-team/leaderboards/${board}/user/`);
  }
});

test('a match can be played even if earlier ones can’t be loaded, and is found after a lost response', async () => {
  const { connection, lockIn, toasts, orders } = await openBans({ type: 'pve', canLoadMatches: false });
  await connection.dev('fault', { path: `POST ${MATCHES}`, kind: 'lose', times: 1 });
  await lockIn();
  await waitFor(() => expect(toasts().join()).toContain('It may still go through'));
  skipCooldown();
  // The app still can't check whether the match was played.
  await press('LOCK IN BANS');
  await waitFor(() => expect(toasts()).toHaveLength(2));
  await connection.dev('clear-faults');
  skipCooldown();
  await press('LOCK IN BANS');
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  expect(orders()).toBe(1);
});

test('the last match isn’t mistaken for the next one, whose request never arrived', async () => {
  const { connection, lockIn, toasts } = await openBans({ type: 'pve' });
  const bans = shownScreen().key;
  await lockIn();
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  await settle(() => popTo(bans));
  await screen.findByRole('button', { name: 'BAN 2 MAPS' });
  // The list of earlier matches can't be loaded either.
  await connection.dev('fault', { path: `GET ${MATCHES}`, error: 'Not now.', times: 1 });
  await connection.dev('fault', { path: `POST ${MATCHES}`, kind: 'drop', times: 1 });
  skipCooldown();
  await lockIn();
  await waitFor(() => expect(toasts().join()).toContain('It may still go through'));
  expect(shownScreen().name).toBe(BANS);
});

test('a match opens even if its circuit can’t be refetched', async () => {
  const { connection, lockIn } = await openBans({ type: 'pve' });
  await connection.dev('fault', { path: 'ultimate-team/circuits/*', kind: 'drop' });
  await lockIn();
  await waitFor(() => expect(shownScreen().name).toBe(MATCHUP));
  expect(shownScreen().props).toMatchObject({ nextComponentId: undefined });
});
