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

/** The question, above the bans' modal. */
async function openQuestion({ lean = {} }: Pick<ServiceOptions, 'lean'> = {}) {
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

test('whoever looks for an opponent doesn’t find themselves', async () => {
  const { user } = await openApp(findChallenger);
  fireEvent.changeText(await shown.findByLabelText('Who are you looking for?'), 'r');
  await shown.findByRole('button', { name: RIVAL.username });
  expect(user.username).toContain('r');
  expect(shown.queryByRole('button', { name: user.username })).toBeNull();
});

test('whoever sends a challenge is back where they came from', async () => {
  const { before, toasts, sent } = await openQuestion();
  await press('SEND');
  await waitFor(() => expect(shownScreen().name).not.toBe(BANS));
  expect(toasts()).toEqual(['Challenge sent!: You have successfully sent a challenge to rival.']);
  expect(sent()).toBe(before + 1);
});

test('whoever closes the question while it is sent hears what came of it, and stays where they are', async () => {
  const { before, toasts, sent } = await openQuestion();
  const answer = holdNextAnswer(CHALLENGES);
  await press('SEND');
  await press('CLOSE');
  await settle(answer);
  await waitFor(() => expect(toasts().join()).toContain('Challenge sent!'));
  expect([sent(), shownScreen().name]).toEqual([before + 1, BANS]);
});

test('a refusal closes the way too, and is told in the service’s words', async () => {
  const { connection, toasts } = await openQuestion();
  await connection.dev('fault', { path: `POST ${CHALLENGES}`, error: 'They are asleep.', times: 1 });
  await press('SEND');
  await waitFor(() => expect(shownScreen().name).not.toBe(BANS));
  expect(toasts()).toEqual(['Challenge was not sent: They are asleep.']);
});

test.each([
  ['with all that was chosen', []],
  ['though nobody tells of the bans', ['Challenge.user1BannedMapIds', 'OpenBattle.user1BannedMapIds']],
])('one whose answer was lost is found at once, %s', async (_, without) => {
  const { before, connection, toasts, sent } = await openQuestion({ lean: { without } });
  await connection.dev('fault', { path: `POST ${CHALLENGES}`, kind: 'lose', times: 1 });
  await press('SEND');
  await waitFor(() => expect(toasts().join()).toContain('Challenge sent!'));
  expect(sent()).toBe(before + 1);
});
