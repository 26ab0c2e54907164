import { rosterBook } from '@service/domains/rosters/book';
import { MINUTE, SECOND } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { listenTo } from '@/testing/orders/listenTo';
import { startSignedIn } from '@/testing/startSignedIn';
import { createRoster } from './ConfirmCreateRoster/createRoster';
import { addCardToRoster } from './SelectRosterCard/addCardToRoster';
import { updateRoster } from './UpdateRosterDialog/updateRoster';

const FIRST = 'Early Birds';
const NEXT = 'Night Owls';

stopTheClock();

async function start() {
  const { connection, store, user } = await startSignedIn();
  const { items } = connection.world;
  const roster = [...rosterBook(connection.world).values()].find(({ slots }) => slots.length === 3);
  const cards = items.cards.of(user.id).filter(({ status }) => status === 'available');
  if (!roster) throw new Error('No roster');
  const rosterId = roster.id;
  const cardNamed = (name: string) => cards[name === FIRST ? 0 : 1];
  const { tell, ...ears } = listenTo(store);
  const isOpen = jest.fn(() => true);
  /** Changes that overwrite each other. Their screens close after success. */
  const choices = {
    card: {
      path: `ultimate-team/rosters/${rosterId}/cards`,
      choose: (name: string) => {
        const card = cardNamed(name);
        const onSuccess = () => tell('closed');
        if (!card) throw new Error('No card');
        store.dispatch(addCardToRoster({ card: items.shown(card), roleId: 3, rosterId, onSuccess }));
      },
      has: (name: string) => roster.slots.some(({ card }) => card === cardNamed(name)),
    },
    name: {
      path: `ultimate-team/rosters/${rosterId}`,
      choose: (name: string) =>
        store.dispatch(updateRoster({ rosterId, name, isOpen, onSuccess: () => tell('closed') })),
      has: (name: string) => roster.name === name,
    },
  };
  return {
    connection,
    choices,
    /** Whether the dialog is still open. */
    isOpen,
    make: (name: string) =>
      store.dispatch(createRoster({ name, categoryId: 1, close: isOpen, onSuccess: () => tell('opened') })),
    ...ears,
  };
}

test.each(['card', 'name'] as const)(
  'the last %s that the user has chosen stays, even if an earlier one arrives later',
  async (what) => {
    const { connection, choices, hear, wait } = await start();
    const { path, choose, has } = choices[what];
    await connection.dev('fault', { path, kind: 'late', seconds: 30, times: 1 });
    choose(FIRST);
    await wait(20 * SECOND);
    choose(NEXT);
    expect(await hear()).toContain('closed');
    expect(has(NEXT)).toBe(true);

    await wait(11 * SECOND);
    expect(has(FIRST)).toBe(true);
    await wait(3 * MINUTE);
    expect(has(NEXT)).toBe(true);
  },
);

test('the user isn’t told about a lost card that another one has replaced', async () => {
  const { connection, choices, hear, wait } = await start();
  const { path, choose } = choices.card;
  await connection.dev('fault', { path, kind: 'drop', times: 1 });
  choose(FIRST);
  await wait(2 * SECOND);
  choose(NEXT);
  expect(await hear()).toContain('closed');
  expect(await wait(3 * MINUTE)).toBe('');
});

test.each([
  ['created', `Roster created: Find it under My Rosters: ${NEXT}`],
  ['renamed', `Roster renamed: ${NEXT}`],
])('after closing the dialog, the user is told that a roster was %s after all', async (what, toast) => {
  const { connection, choices, hear, isOpen, make, wait } = await start();
  const { path, choose } = choices.name;
  const isNew = what === 'created';
  await connection.dev('fault', {
    path: isNew ? 'ultimate-team/rosters' : path,
    kind: 'late',
    seconds: 30,
    times: 1,
  });
  isOpen.mockReturnValue(false);
  (isNew ? make : choose)(NEXT);
  expect(await hear()).toMatch(/^No answer yet/);
  expect(await wait(3 * MINUTE)).toBe(toast);
});
