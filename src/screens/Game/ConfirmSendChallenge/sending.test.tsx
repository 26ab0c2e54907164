import type { ServiceOptions } from '@service/createService';
import { challengeBook } from '@service/domains/game/challenges';
import { rosterBook } from '@service/domains/rosters/book';
import { RIVAL } from '@service/world/seedUsers';
import { fireEvent, screen as shown, waitFor } from '@testing-library/react-native';
import { screen, showModal } from '@/navigation/navigator';
import { openOverlay } from '@/navigation/open';
import { leaveEmpty, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { findChallenger } from '../challenges/findChallenger';

const BANS = 'nuvra.screens.game.SelectMapBans';
const CHALLENGES = 'ultimate-team/pvp/challenges';

interface Options extends Pick<ServiceOptions, 'lean'> {
  canReadOthers?: boolean;
}

/** The question, above the bans' modal. `canReadOthers`: whether the service tells of the challenges that there are. */
async function openQuestion({ canReadOthers = true, lean = {} }: Options = {}) {
  const app = await openApp(() => {}, { lean });
  const { world } = app.connection;
  const rival = world.users.named(RIVAL.username);
  const rostersOf = (owner: number) =>
    [...rosterBook(world).values()].filter(({ userId }) => userId === owner).map(({ id }) => id);
  const [rosterId = 0] = rostersOf(app.user.id);
  const [enemyRosterId = 0, otherEnemyRosterId = 0] = rostersOf(rival.id);
  const sent = () =>
    challengeBook(world)
      .all()
      .filter(({ maker, other, gameId }) => maker.user.id === app.user.id && other && !gameId).length;

  leaveEmpty(BANS);
  await settle(() => showModal({ screens: [screen(BANS, {} as never)] }));
  const ask = (wanted = enemyRosterId, bannedMapIds = [1, 2]) =>
    settle(() =>
      openOverlay(
        screen('nuvra.screens.market.ConfirmSendChallenge', {
          enemyPlayer: { id: rival.id, username: rival.username, avatar: '' },
          challengePayload: {
            userId: rival.id,
            rosterId,
            enemyRosterId: wanted,
            bannedMapIds,
          },
          rootComponentId: shownScreen().key,
        }),
      ),
    );
  if (!canReadOthers) await app.connection.dev('fault', { path: `GET ${CHALLENGES}`, status: 503 });
  await ask();
  if (canReadOthers)
    await waitFor(() => expect(app.store.getState().screens.game.ConfirmSendChallenge.known).toBeDefined());
  return {
    ...app,
    ask,
    askForOther: () => ask(otherEnemyRosterId),
    askWithOtherBans: () => ask(enemyRosterId, [3, 4]),
    sent,
    before: sent(),
    notices: () => app.store.getState().notifications.map(({ title, subtitle }) => `${title}: ${subtitle}`),
  };
}

afterEach(() => jest.restoreAllMocks());

test('whoever looks for an opponent doesn’t find themselves', async () => {
  const { user } = await openApp(findChallenger);
  fireEvent.changeText(await shown.findByLabelText('Who are you looking for?'), 'r');
  await shown.findByRole('button', { name: RIVAL.username });
  expect(user.username).toContain('r');
  expect(shown.queryByRole('button', { name: user.username })).toBeNull();
});

test('whoever sends a challenge is back where they came from', async () => {
  const { before, notices, sent } = await openQuestion();
  await press('SEND');
  await waitFor(() => expect(shownScreen().name).not.toBe(BANS));
  expect(notices()).toEqual(['Challenge sent!: You have successfully sent a challenge to rival.']);
  expect(sent()).toBe(before + 1);
});

test('a refusal closes the way too, and is told in the service’s words', async () => {
  const { connection, notices } = await openQuestion();
  await connection.dev('fault', { path: CHALLENGES, kind: 'refuse', error: 'They are asleep.', times: 1 });
  await press('SEND');
  await waitFor(() => expect(shownScreen().name).not.toBe(BANS));
  expect(notices()).toEqual(['Challenge was not sent: They are asleep.']);
});

test('whoever wants the same match again much later gets another one', async () => {
  const { ask, before, connection, notices, sent } = await openQuestion();
  await connection.dev('fault', { path: CHALLENGES, kind: 'lose', times: 2 });
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('nothing happens twice'));
  skipCooldown();
  await press('CANCEL');
  const later = Date.now() + 20 * 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  await ask();
  skipCooldown();
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('Challenge sent!'));
  expect(sent()).toBe(before + 2);
});

test('one is sent as well if nobody tells of the others, and found if its answer is lost', async () => {
  const { ask, before, connection, notices, sent } = await openQuestion({ canReadOthers: false });
  await press('SEND');
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(/^Challenge sent!/)]));

  await ask();
  await connection.dev('fault', { path: `POST ${CHALLENGES}`, kind: 'lose', times: 1 });
  skipCooldown();
  await press('SEND');
  await waitFor(() => expect(notices()).toHaveLength(2));
  expect(notices()[1]).toContain('nothing happens twice');
  await connection.dev('clear-faults');
  skipCooldown();
  await press('SEND');
  await waitFor(() => expect(notices()).toHaveLength(3));
  expect(sent()).toBe(before + 2);
});

test.each([
  ['with all that was chosen', []],
  ['though nobody tells of the bans', ['Challenge.user1BannedMapIds', 'OpenBattle.user1BannedMapIds']],
])('one whose answer was lost is found at once, %s', async (_, without) => {
  const { before, connection, notices, sent } = await openQuestion({ lean: { without } });
  await connection.dev('fault', { path: CHALLENGES, kind: 'lose', times: 1 });
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('Challenge sent!'));
  expect(sent()).toBe(before + 1);
});

test('one of which nobody could be asked is looked for before the next try, even from a new question', async () => {
  const { ask, before, connection, notices, sent } = await openQuestion();
  await connection.dev('fault', { path: CHALLENGES, kind: 'lose', times: 2 });
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('nothing happens twice'));
  skipCooldown();
  await press('CANCEL');
  await waitFor(() => expect(shown.queryByText('Send Challenge')).toBeNull());
  await ask();
  skipCooldown();
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('Challenge sent!'));
  expect(sent()).toBe(before + 1);
});

test('a lost challenge isn’t taken for one against another roster, nor forgotten for it', async () => {
  const { ask, askForOther, before, connection, notices, sent } = await openQuestion();
  await connection.dev('fault', { path: CHALLENGES, kind: 'lose', times: 2 });
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('nothing happens twice'));
  skipCooldown();
  await press('CANCEL');
  await waitFor(() => expect(shown.queryByText('Send Challenge')).toBeNull());
  await askForOther();
  skipCooldown();
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('Challenge sent!'));
  expect(sent()).toBe(before + 2);

  await ask();
  skipCooldown();
  await press('SEND');
  await waitFor(() =>
    expect(
      notices()
        .join()
        .match(/Challenge sent!/g),
    ).toHaveLength(2),
  );
  expect(sent()).toBe(before + 2);
});

test('whoever has chosen other bans meanwhile hears that the lost one has arrived', async () => {
  const { askWithOtherBans, before, connection, notices, sent } = await openQuestion();
  await connection.dev('fault', { path: CHALLENGES, kind: 'lose', times: 2 });
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('nothing happens twice'));
  skipCooldown();
  await press('CANCEL');
  await waitFor(() => expect(shown.queryByText('Send Challenge')).toBeNull());
  await askWithOtherBans();
  skipCooldown();
  await press('SEND');
  await waitFor(() => expect(notices().join()).toContain('as you made it then'));
  expect(sent()).toBe(before + 1);
});
