import { rosterBook } from '@service/domains/rosters/book';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { userItemsChanged } from '@/data/queryHooks';
import type { PveRoster } from '@/data/records';
import { setTransport, transport } from '@/platform/http';
import { newPveBattleModal } from '@/routes/matches';
import { openRosters } from '@/routes/rosters';
import { checkGameMaintenance } from '@/screens/Game/Home/slice';
import { mockAppState } from '@/testing/mockAppState';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

async function openList() {
  const { connection, store, toasts, user } = await openApp(openRosters);
  await screen.findByText('First Five');
  const own = () => [...rosterBook(connection.world).values()].filter(({ userId }) => userId === user.id);
  return {
    connection,
    store,
    user,
    names: () => own().map(({ name }) => name),
    toasts,
    /** Number of requests to change a roster so far. */
    changes: () =>
      connection.calls.filter((call) => /^(POST|PATCH|DELETE) ultimate-team\/rosters/.test(call)).length,
  };
}

async function type(name: string) {
  const field = await screen.findByLabelText('Enter Roster Name');
  await settle(() => fireEvent.changeText(field, name));
}

const FIRST = ['First Five', 'Veterans', 'Big Names', 'Next Season'];

test('pressing an empty slot opens the editor', async () => {
  await openList();
  expect(screen.getAllByText('OVER SALARY')).toHaveLength(1);
  await press('Empty slot', 0);
  await screen.findByRole('heading', { name: 'Next Season' });
});

test('a roster without a salary has a dash instead, which is shorter where the user selects a roster', async () => {
  const { connection, user } = await openList();
  rosterBook(connection.world).set(101, { id: 101, userId: user.id, name: 'Empty', slots: [] });
  await settle(userItemsChanged);
  await screen.findByText('$–');
  await settle(() => newPveBattleModal({ id: 1 } as PveRoster, jest.fn()));
  await screen.findByText('$-');
});

test('the list says when the user can create only one more roster, or none', async () => {
  const { connection, names, toasts, user } = await openList();
  expect(screen.queryByText(/one more|maximum/)).toBeNull();
  for (const [id, note] of [
    [101, /one more roster/],
    [102, /maximum number/],
  ] as const) {
    rosterBook(connection.world).set(id, { id, userId: user.id, name: `Roster ${id}`, slots: [] });
    await settle(userItemsChanged);
    await screen.findByText(note);
  }
  await press('CREATE NEW ROSTER');
  await type('Seventh');
  await press('CONTINUE');
  await waitFor(() =>
    expect(toasts()).toEqual([expect.stringMatching(/^Failed to create roster: .*up to 6/)]),
  );
  expect(names()).toHaveLength(6);
});

test('during maintenance, the screen only says so; afterwards, it loads the rosters', async () => {
  const change = mockAppState();
  const { connection, store } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'ultimate-team/leaderboards/*', error: 'Down for maintenance' });
  await settle(() => store.dispatch(checkGameMaintenance({ response: 'Down for maintenance, really' })));
  expect(store.getState().screens.game.Home.isUnderMaintenance).toBe(false);
  await settle(() => store.dispatch(checkGameMaintenance({ response: 'Down for maintenance' })));
  await settle(openRosters);
  await screen.findByText('Undergoing maintenance');
  expect(screen.queryByRole('button', { name: 'CREATE NEW ROSTER' })).toBeNull();

  // When the user returns to the app after the maintenance, the screen tries to load the rosters.
  await connection.dev('clear-faults');
  await connection.dev('fault', { path: 'ultimate-team/rosters', kind: 'drop' });
  await change('background', 'active');
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('First Five');
});

test('a name can’t be empty or contain a rude word', async () => {
  const { toasts, changes } = await openList();
  await press('CREATE NEW ROSTER');
  for (const name of ['', 'Bullshit Five', 'A*Team']) {
    await type(name);
    await press('CONTINUE');
    skipCooldown();
  }
  expect(toasts()).toEqual(Array(3).fill(expect.stringMatching(/^Invalid roster name/)));
  expect(changes()).toBe(0);
});

test.each<[what: string, fault: object | undefined, reason: RegExp | undefined]>([
  ['', undefined, undefined],
  [', even if the response is lost', { kind: 'lose' }, undefined],
  [', even if the service refuses at first', { kind: 'refuse', error: 'Not now.' }, /Not now\./],
])('a new roster is created once, and opens%s', async (_, fault, reason) => {
  const { connection, names, toasts, changes } = await openList();
  await press('CREATE NEW ROSTER');
  await type('Fresh');
  if (fault) await connection.dev('fault', { path: 'ultimate-team/rosters', times: 1, ...fault });
  await press('CONTINUE');
  if (reason) {
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(reason)]));
    expect(names()).toEqual(FIRST);
    skipCooldown();
    await press('CONTINUE');
  }
  await screen.findByRole('heading', { name: 'Fresh' });
  await screen.findByRole('button', { name: 'Support, empty' });
  expect(names()).toEqual([...FIRST, 'Fresh']);
  expect(changes()).toBe(reason ? 2 : 1);
});

test('the dialog says why a new name was refused, and closes once the roster is renamed, even without a response', async () => {
  const { connection, names, changes } = await openList();
  await press('Edit Veterans');
  await press('Rename');
  expect((await screen.findByLabelText('Enter Roster Name')).props.value).toBe('Veterans');
  await type('Old Hands');
  await connection.dev('fault', { path: 'ultimate-team/rosters/*', error: 'Not now.', times: 1 });
  await press('CONTINUE');
  await screen.findByText('Not now.');
  await press('CANCEL');
  skipCooldown();
  await press('Rename');
  expect(screen.queryByText('Not now.')).toBeNull();
  await type('Old Hands');

  await connection.dev('fault', { path: 'ultimate-team/rosters/*', kind: 'lose', times: 1 });
  skipCooldown();
  await press('CONTINUE');
  await screen.findByRole('heading', { name: 'Old Hands' });
  expect(screen.queryByText('Rename Roster')).toBeNull();
  expect(names()).toEqual(['First Five', 'Old Hands', 'Big Names', 'Next Season']);
  expect(changes()).toBe(2);
});

test('if renaming gets no response, the dialog says so, or a toast if the user has closed the dialog', async () => {
  const { toasts } = await openList();
  await press('Edit Veterans');
  await press('Rename');
  const send = transport.fetch;
  let giveUp = () => {};
  setTransport(async (input, init) => {
    if (init?.method !== 'PATCH') return send(input, init);
    await new Promise<void>((resolve) => {
      giveUp = resolve;
    });
    return new Response('The gateway gave up', { status: 504 });
  });
  await type('Old Hands');
  await press('CONTINUE');
  await settle(() => giveUp());
  await screen.findByText('No answer yet. It may still go through. We’ll let you know.');
  expect(toasts()).toEqual([]);

  await type('Old Boys');
  skipCooldown();
  await press('CONTINUE');
  await press('CLOSE');
  await settle(() => giveUp());
  await waitFor(() =>
    expect(toasts()).toEqual(['No answer yet.: It may still go through. We’ll let you know.']),
  );
});

test.each([
  ['lose', /^Roster deleted/, FIRST.slice(1)],
  ['drop', /^No answer yet/, FIRST],
])(
  'deleting a roster closes the dialog, and a toast says how it went (fault: %s)',
  async (kind, toast, left) => {
    const { connection, names, toasts, changes } = await openList();
    await press('Delete First Five');
    await connection.dev('fault', { path: 'ultimate-team/rosters/*', kind, times: 1 });
    await press('DELETE');
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
    expect(screen.queryByText('Delete Roster')).toBeNull();
    expect(screen.queryAllByText('First Five')).toHaveLength(left === FIRST ? 1 : 0);
    expect(names()).toEqual(left);
    expect(changes()).toBe(1);
  },
);

test('deleting a roster that another phone has just deleted counts as a success', async () => {
  const { connection, names, toasts } = await openList();
  await press('Delete First Five');
  const rosters = rosterBook(connection.world);
  for (const { id, name } of [...rosters.values()]) if (name === 'First Five') rosters.delete(id);
  await press('DELETE');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Roster deleted/)]));
  expect(screen.queryByText('First Five')).toBeNull();
  expect(names()).toEqual(FIRST.slice(1));
});

test('if it is unknown whether a roster was created, the next press checks before creating another', async () => {
  const { connection, names, toasts, changes } = await openList();
  await press('CREATE NEW ROSTER');
  await type('Fresh');
  await connection.dev('fault', { path: 'ultimate-team/rosters', kind: 'lose' });
  await press('CONTINUE');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  expect(names()).toEqual([...FIRST, 'Fresh']);

  await connection.dev('clear-faults');
  skipCooldown();
  await press('CONTINUE');
  await screen.findByRole('heading', { name: 'Fresh' });
  expect(names()).toEqual([...FIRST, 'Fresh']);
  expect(changes()).toBe(1);
});
