/*
 * Plays through joining and creating open battles in the app, against a simulated service. Besides
 * the normal course, the tests cover lost and late answers, deleted rosters and battles that
 * somebody else joins first. They compare what the app shows with the service's own records, since
 * a battle may exist there before the app knows about it.
 */
import { challengeBook } from '@service/domains/game/challenges';
import { rosterBook } from '@service/domains/rosters/book';
import { MAPS } from '@service/domains/rosters/maps';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Challenge } from '@/data/records';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { openPvpOpenBattles } from '@/routes/game';
import { goBack, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

const LIST = 'nuvra.game.screens.PVPOpenBattles';

/**
 * Waits for a JOIN BATTLE button, so the list has loaded when a test reads it.
 */
async function openBattles() {
  const app = await openApp(openPvpOpenBattles);
  const { store, connection } = app;
  await screen.findAllByRole('button', { name: 'JOIN BATTLE' });
  const { user } = app;
  return {
    ...app,
    lists: () => store.getState().screens.game.PVPOpenBattles,
    toasts: () => store.getState().notifications.map(({ subtitle }) => subtitle),
    // Reads the service's records and not the app's list, so it shows what was really created.
    // Private challenges and battles that have been joined are left out.
    ownBattles: () =>
      challengeBook(connection.world)
        .all()
        .filter(({ isOpenBattle, maker, gameId }) => isOpenBattle && maker.user.id === user.id && !gameId),
  };
}

/** Chooses a roster and bans two maps, none of which the battle's sender has banned. */
async function pickRosterAndBans(battle?: Challenge) {
  // If the sender has banned the first map, this takes the second and third. Without a battle, or
  // if its bans are unknown, it takes the first two.
  const free = MAPS.filter(({ id }) => !battle?.user1BannedMapIds?.includes(id)).slice(0, 2);
  for (const name of [
    'First Five',
    'CONTINUE TO MAP BANS',
    ...free.map(({ name }) => name),
    'LOCK IN BANS',
  ]) {
    skipCooldown();
    await press(name);
  }
}

test('joining a battle opens its match and removes it from the list', async () => {
  const { lists } = await openBattles();
  const [battle] = lists().openBattles.items ?? [];
  await press('JOIN BATTLE', 0);
  await pickRosterAndBans(battle);
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.screens.game.BattleMatchup'));
  await goBack();
  expect(shownScreen().name).toBe(LIST);
  await waitFor(() => expect(lists().openBattles.items?.map(({ id }) => id)).not.toContain(battle?.id));
});

test('joining a battle that another user has joined in the meantime returns to the list', async () => {
  const { connection, lists, user } = await openBattles();
  const [battle] = lists().openBattles.items ?? [];
  await press('JOIN BATTLE', 0);
  const book = challengeBook(connection.world);
  const record = book.get(battle?.id ?? 0);
  // A third user is needed, neither the battle's sender nor the signed-in user. The maker of
  // another challenge will do.
  const other = book
    .all()
    .find(({ maker }) => ![record.maker.user.id, user.id].includes(maker.user.id))?.maker;
  // The battle is taken while the user is still at the roster picker, so the app only learns of it
  // when the bans are locked in.
  if (other) book.accept(record, { ...other, bannedMapIds: [] });
  await pickRosterAndBans(battle);
  await waitFor(() => expect(shownScreen().name).toBe(LIST));
  await waitFor(() => expect(lists().openBattles.items?.map(({ id }) => id)).not.toContain(battle?.id));
});

test('a battle whose response was lost is created once, with its message', async () => {
  const { connection, toasts, ownBattles } = await openBattles();
  const before = ownBattles().length;
  await press('CREATE NEW BATTLE');
  await pickRosterAndBans();
  fireEvent.changeText(await screen.findByLabelText('Message'), 'Who dares?');
  // The first try is refused with an error, and the second one below creates the battle but loses
  // the answer.
  await connection.dev('fault', {
    path: 'ultimate-team/pvp/public-challenges',
    error: 'Too many.',
    times: 1,
  });
  await press('CONTINUE');
  await waitFor(() => expect(toasts()).toEqual(['Too many.']));
  // The dialog still has the message for the next try.
  await connection.dev('fault', { path: 'ultimate-team/pvp/public-challenges', kind: 'lose', times: 1 });
  skipCooldown();
  await press('CONTINUE');
  await waitFor(() => expect(shownScreen().name).toBe(LIST));
  expect(ownBattles().map(({ message }) => message)).toContain('Who dares?');
  // Exactly one more: the lost answer must not lead to a second battle.
  expect(ownBattles()).toHaveLength(before + 1);
});

test('a battle can be created even if the existing ones can’t be loaded', async () => {
  const { connection, toasts, ownBattles } = await openBattles();
  const before = ownBattles().length;
  // Has no `times`, so the fault lasts for the whole test. The app can't compare with existing
  // battles, and creating one must not depend on that.
  await connection.dev('fault', { path: 'ultimate-team/pvp/challenges', error: 'Not now.' });
  await press('CREATE NEW BATTLE');
  await pickRosterAndBans();
  await press('CONTINUE');
  await waitFor(() => expect(toasts()).toEqual(['You have successfully created an open PVP battle.']));
  expect(ownBattles()).toHaveLength(before + 1);
});

test.each(['JOIN BATTLE', 'CREATE NEW BATTLE'])(
  '%s: a roster that was deleted on another phone can’t be chosen a second time',
  async (begin) => {
    const { connection, lists, toasts } = await openBattles();
    const [battle] = lists().openBattles.items ?? [];
    await press(begin, 0);
    await screen.findByText('First Five');
    const rosters = rosterBook(connection.world);
    // The picker has already loaded, so it still offers the roster that is deleted here.
    for (const { id, name } of [...rosters.values()]) if (name === 'First Five') rosters.delete(id);
    await pickRosterAndBans(begin === 'JOIN BATTLE' ? battle : undefined);
    if (begin === 'CREATE NEW BATTLE') await press('CONTINUE');
    await waitFor(() => expect(toasts()).toEqual(['This roster doesn’t exist.']));
    // Joining has no such dialog. When creating, it lies above the bans and has to be closed
    // before going back.
    if (begin === 'CREATE NEW BATTLE') await press('CANCEL');
    await press('Back');
    await screen.findByText('Veterans');
    // “Veterans” was found first, so the missing roster isn't just a list that hasn't loaded yet.
    await waitFor(() => expect(screen.queryByRole('button', { name: 'First Five' })).toBeNull());
  },
);

test('a battle that is only created after the user has returned to the list appears there', async () => {
  const { connection, lists, ownBattles } = await openBattles();
  await press('CREATE NEW BATTLE');
  await pickRosterAndBans();
  const before = ownBattles().length;
  // The delay gives the user time to get back to the list before the battle exists. `POST` limits
  // it to the request that creates the battle.
  const late = { path: 'POST ultimate-team/pvp/public-challenges', kind: 'late', seconds: 1.5, times: 1 };
  await connection.dev('fault', late);
  await press('CONTINUE');
  // Closes the dialog, the bans and the picker, in this order.
  for (const name of ['CANCEL', 'Back', 'Back']) {
    skipCooldown();
    await press(name);
  }
  // The battle must exist before the app is told to check, or that check would find nothing.
  await waitFor(() => expect(ownBattles()).toHaveLength(before + 1));
  // When the service has recovered, the app checks immediately.
  await settle(notifyServiceRecovered);
  await waitFor(() => expect(lists().myBattles.items).toHaveLength(before + 1));
});

test('a battle that is only joined after the user has returned to the list disappears there, and a toast reports its match', async () => {
  const { connection, lists, toasts } = await openBattles();
  const [battle] = lists().openBattles.items ?? [];
  const ids = () => lists().openBattles.items?.map(({ id }) => id);
  await press('JOIN BATTLE', 0);
  const late = {
    path: `ultimate-team/pvp/challenges/${battle?.id}/accept`,
    kind: 'late',
    seconds: 1.5,
    times: 1,
  };
  await connection.dev('fault', late);
  await pickRosterAndBans(battle);
  // Two steps back are enough here, from the bans and from the picker.
  for (const name of ['Back', 'Back']) {
    skipCooldown();
    await press(name);
  }
  // The service sets `gameId` when the match is played, so this tells when the late request has
  // taken effect.
  const isPlayed = () => challengeBook(connection.world).get(battle?.id ?? 0).gameId !== undefined;
  await waitFor(() => expect(isPlayed()).toBe(true));
  await settle(notifyServiceRecovered);
  await waitFor(() => expect(ids()).not.toContain(battle?.id));
  // Looks at the latest toast only, as others may have come before it.
  expect(toasts().at(-1)).toContain('PVP leaderboard');
});
