import type { ServiceOptions } from '@service/createService';
import { challengeBook } from '@service/domains/game/challenges';
import { rosterBook } from '@service/domains/rosters/book';
import { RIVAL } from '@service/world/seedUsers';
import { fireEvent, screen as shown, waitFor } from '@testing-library/react-native';
import { screen, showModal } from '@/navigation/navigator';
import { openOverlay } from '@/navigation/open';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { leaveEmpty, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { findChallenger } from '../challenges/findChallenger';

const BANS = 'nuvra.screens.game.SelectMapBans';
const CHALLENGES = 'ultimate-team/pvp/challenges';

/** Opens the confirmation dialog above a modal with an empty screen for banning maps. */
async function openDialog({ lean = {} }: Pick<ServiceOptions, 'lean'> = {}) {
  const app = await openApp(() => {}, { lean });
  const { world } = app.connection;
  const rival = world.users.named(RIVAL.username);
  const rostersOf = (owner: number) =>
    [...rosterBook(world).values()].filter(({ userId }) => userId === owner).map(({ id }) => id);
  const [rosterId = 0] = rostersOf(app.user.id);
  const [enemyRosterId = 0] = rostersOf(rival.id);
  const sent = () =>
    challengeBook(world)
      .all()
      .filter(({ maker, other, gameId }) => maker.user.id === app.user.id && other && !gameId).length;

  leaveEmpty(BANS);
  await settle(() => showModal({ screens: [screen(BANS, {} as never)] }));
  await settle(() =>
    openOverlay(
      screen('nuvra.screens.market.ConfirmSendChallenge', {
        enemyPlayer: { id: rival.id, username: rival.username, avatar: '' },
        challengePayload: { userId: rival.id, rosterId, enemyRosterId, bannedMapIds: [1, 2] },
        rootComponentId: shownScreen().key,
      }),
    ),
  );
  return {
    ...app,
    sent,
    before: sent(),
  };
}

test('the search for an opponent leaves out the signed-in user', async () => {
  const { user } = await openApp(findChallenger);
  fireEvent.changeText(await shown.findByLabelText('Who are you looking for?'), 'r');
  await shown.findByRole('button', { name: RIVAL.username });
  expect(user.username).toContain('r');
  expect(shown.queryByRole('button', { name: user.username })).toBeNull();
});

test('sending a challenge closes the screens where it was set up', async () => {
  const { before, toasts, sent } = await openDialog();
  await press('SEND');
  await waitFor(() => expect(shownScreen().name).not.toBe(BANS));
  expect(toasts()).toEqual(['Challenge sent!: You have successfully sent a challenge to rival.']);
  expect(sent()).toBe(before + 1);
});

test('if the user closes the dialog before the response arrives, the screen below stays open and a toast reports the outcome', async () => {
  const { before, toasts, sent } = await openDialog();
  const respond = holdNextAnswer(CHALLENGES);
  await press('SEND');
  await press('CLOSE');
  await settle(respond);
  await waitFor(() => expect(toasts().join()).toContain('Challenge sent!'));
  expect([sent(), shownScreen().name]).toEqual([before + 1, BANS]);
});

test('a refusal also closes the screens where the challenge was set up, and a toast gives the service’s reason', async () => {
  const { connection, toasts } = await openDialog();
  await connection.dev('fault', { path: `POST ${CHALLENGES}`, error: 'They are asleep.', times: 1 });
  await press('SEND');
  await waitFor(() => expect(shownScreen().name).not.toBe(BANS));
  expect(toasts()).toEqual(['Challenge was not sent: They are asleep.']);
});

test.each([
  ['by all that the user has chosen', []],
  [
    'even if the service doesn’t say which maps were banned',
    ['Challenge.user1BannedMapIds', 'OpenBattle.user1BannedMapIds'],
  ],
])('a challenge whose response was lost is found immediately, %s', async (_, without) => {
  const { before, connection, toasts, sent } = await openDialog({ lean: { without } });
  await connection.dev('fault', { path: `POST ${CHALLENGES}`, kind: 'lose', times: 1 });
  await press('SEND');
  await waitFor(() => expect(toasts().join()).toContain('Challenge sent!'));
  expect(sent()).toBe(before + 1);
});
