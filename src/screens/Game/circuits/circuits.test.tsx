import { circuitPlans, progressOf } from '@service/domains/circuits/book';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { MAIN_TABS } from '@/core/roots/tabs';
import { jwtQuery } from '@/data/jwt';
import { queryClient } from '@/data/queryClient';
import { pveCircuitsKey, setPveCircuit } from '@/data/queryHooks';
import type { Circuit, CircuitStage, PveRoster } from '@/data/records';
import { selectTab } from '@/navigation/navigator';
import { GAME_ROOT, openPve, openPveModal } from '@/routes/game';
import { newPveBattleModal } from '@/routes/matches';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

const CLAIM = 'ultimate-team/circuits/1/stages/1/claim';
/** Text on the season's circuit. Unlike the circuit's name, it is on no other button. */
const SEASON = 'Win two best-of-three series';

/** Presses the first button with such a label. */
async function pressFirst(label: RegExp) {
  const [button = screen.root] = await screen.findAllByLabelText(label);
  await settle(() => fireEvent.press(button));
}

async function openPveBattles() {
  const started = await openApp(() => {
    selectTab(MAIN_TABS, 'GameTab');
    openPve(GAME_ROOT);
  });
  await screen.findByText('Partner Circuits');
  const { connection, store, user } = started;
  const { world } = connection;
  return {
    ...started,
    titles: () => store.getState().notifications.map(({ title }) => title),
    packs: () => world.items.packs.of(user.id).length,
    balance: () => world.funds.of(user.id).deruduvi,
  };
}

/** Changes the user's results on the service, so that all matches of these circuits are won. */
function winAll({ connection: { world }, user }: Awaited<ReturnType<typeof openApp>>, names: RegExp) {
  for (const { name, stages } of circuitPlans(world)) {
    for (const { id, rosters } of names.test(name) ? stages : []) {
      const won = rosters.map((roster) => ({ ...roster, match_wins: roster.best_of, match_losses: 0 }));
      progressOf(world, user.id).results.set(id, won);
    }
  }
}

test.each([
  ['a response', undefined],
  ['a lost response', 'lose'],
])('after %s, a stage’s reward has been paid once', async (_, kind) => {
  const { connection, store, titles, packs, balance } = await openPveBattles();
  await press(SEASON);
  await press('Qualifier');
  await screen.findByRole('img', { name: /Pack/ });
  const before = { packs: packs(), balance: balance() };
  if (kind) await connection.dev('fault', { path: CLAIM, kind, times: 1 });
  await press('COLLECT');

  await screen.findByText('✓ CLAIMED');
  await waitFor(() => expect(titles()).toContain('Rewards claimed!'));
  expect(titles()).not.toContain('Unable to claim rewards');
  expect(packs()).toBe(before.packs + 1);
  expect(balance()).toBe(before.balance + 10);
  await waitFor(() => expect(store.getState().auth.funds?.deruduvi).toBe(balance()));
});

test('a refused reward shows the reason, and can be collected at the next try', async () => {
  const { connection, store, titles } = await openPveBattles();
  await press(SEASON);
  await press('Qualifier');
  await connection.dev('fault', { path: CLAIM, error: 'Out of order', times: 1 });
  await press('COLLECT');
  await waitFor(() =>
    expect(store.getState().notifications).toContainEqual(
      expect.objectContaining({ title: 'Unable to claim rewards', subtitle: 'Out of order' }),
    ),
  );
  expect(titles()).not.toContain('Rewards claimed!');
  skipCooldown();
  await press('COLLECT');
  await screen.findByText('✓ CLAIMED');
});

test('a circuit that fails to load says so, and doesn’t show the stages of another one', async () => {
  const { connection } = await openPveBattles();
  const [season, , harbour] = circuitPlans(connection.world);
  await connection.dev('fault', { path: `ultimate-team/circuits/${harbour?.id}`, kind: 'refuse' });
  await press('Harbour Open');
  await screen.findByText('We couldn’t load this.');
  expect(screen.queryByText('Quarter-final')).toBeNull();
  expect(shownScreen().props).toMatchObject({ circuitSource: { id: harbour?.id } });
  expect((shownScreen().props as { circuitSource: Circuit }).circuitSource.id).not.toBe(season?.id);
});

test('if the teams fail to load, the stage says so, and its opponents can be played after another try', async () => {
  const { connection } = await openApp(() => selectTab(MAIN_TABS, 'GameTab'));
  await connection.dev('fault', { path: 'teams' });
  await settle(() => openPve(GAME_ROOT));
  await press(SEASON);
  await press('Group Stage');
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await press('Play Glasshouse');
  expect(shownScreen().name).toBe('nuvra.screens.rosters.SelectRoster');
});

test('completing a stage unlocks the next one, which starts at 0%', async () => {
  await openPveBattles();
  await press(SEASON);
  await screen.findByText('Quarter-final');
  expect(screen.queryByLabelText('0%')).toBeNull();
  const win = (stage: CircuitStage) => ({
    ...stage,
    completed: stage.completed || stage.name === 'Group Stage',
  });
  await settle(() =>
    setPveCircuit(1, (circuit) => circuit && { ...circuit, stages: circuit.stages.map(win) }),
  );
  expect(screen.getByRole('button', { name: 'Quarter-final' })).toBeEnabled();
  expect(screen.getByLabelText('0%')).toBeOnTheScreen();
});

test('the content stays visible while it is refetched with a new token', async () => {
  const { connection } = await openPveBattles();
  await connection.dev('fault', { path: 'ultimate-team/*', kind: 'slow', seconds: 0.5 });
  const reads = connection.calls.length;
  await settle(() => queryClient.refetchQueries(jwtQuery));
  await waitFor(() => expect(connection.calls.slice(reads).join()).toContain('circuits/?'));
  expect(screen.getByText('Partner Circuits')).toBeOnTheScreen();
});

test.each<[string, won: RegExp, shown: string]>([
  [
    'suggests other opponents if there is none',
    /./,
    'Play against other collectors. What are you waiting for?',
  ],
  ['says so if its circuit fails to load', /^Season 2022$/, 'We couldn’t load this.'],
])('once a circuit is won, the shortcut to the next match %s', async (_, names, shown) => {
  const app = await openPveBattles();
  const { connection } = app;
  await screen.findByText('NEXT ZARN MATCH');
  winAll(app, names);
  await connection.dev('fault', { path: 'ultimate-team/circuits/2', kind: 'refuse' });
  await settle(() => queryClient.invalidateQueries({ queryKey: pveCircuitsKey() }));
  await screen.findByText(shown);
});

test('if the only circuit left hasn’t started, the user can go on from Home to matches against other users', async () => {
  const app = await openApp(() => undefined);
  winAll(app, /^(?!Winter)/);
  await settle(openPveModal);
  fireEvent.press(await screen.findByText(/^Play against other collectors/));
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.game.screens.ChallengeChat'));
});

test('a locked circuit says which one must be completed first', async () => {
  const app = await openApp(() => undefined);
  winAll(app, /^Season 2022$/);
  await settle(openPveModal);
  await screen.findByText('You must complete');
  const locked = screen.getAllByRole('button', { disabled: true, name: /You must complete/ });
  expect(locked).toHaveLength(1);
  expect(locked[0]).toHaveTextContent(/^Season 2022 Legend.*You must completeSeason 2022 Prestige$/);
});

test('pressing an opponent opens the rosters that its circuit allows', async () => {
  const { connection } = await openPveBattles();
  await press('Masters League');
  await press('Qualifier');
  await pressFirst(/^Play /);
  // The service expects the opponents' ids in one parameter, separated by commas.
  expect(connection.calls.join()).toMatch(/pve\/rosters\/\?categoryId=1&ids=\d+%2C\d+/);
  await screen.findByText('Required Roster Level:');
  // This roster doesn't have the required level.
  expect(screen.queryByRole('button', { name: 'First Five' })).toBeNull();
  await press('Veterans');
  await press('CONTINUE TO MAP BANS');
  await waitFor(() =>
    expect(shownScreen()).toMatchObject({ name: 'nuvra.screens.game.SelectMapBans', props: { type: 'pve' } }),
  );
});

test('a roster that is much stronger than the opponent’s needs a confirmation', async () => {
  const onConfirm = jest.fn();
  const weak = { id: 1, rating: 60 } as PveRoster;
  await openApp(() => newPveBattleModal(weak, onConfirm));
  await press('First Five');
  await press('CONTINUE TO MAP BANS');
  await press('CANCEL');
  expect(shownScreen().name).toBe('nuvra.screens.rosters.SelectRoster');
  skipCooldown();
  await press('CONTINUE TO MAP BANS');
  await press('CONFIRM');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.screens.game.SelectMapBans'));
});
