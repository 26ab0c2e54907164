/*
 * Plays matches through the app, from the matchup over the video and the replay to the result, and
 * checks where each way out leads. openMatch prepares a finished match and shows its first screen,
 * and watch goes on to the replay. The replay's web page is mocked, so the tests call its handlers
 * themselves to load it, fail it or send messages. Timers only move when a test advances them.
 */
import { matchesOf } from '@service/domains/game/matches';
import { playPastMatches } from '@service/domains/game/pastMatches';
import { rosterBook } from '@service/domains/rosters/book';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fetchData } from '@/data/fetchData';
import type { GameBreakdown } from '@/data/records';
import { screen as layout, showModal } from '@/navigation/navigator';
import { acceptPress, recordTouch } from '@/platform/repeatedTaps';
import type { WebPageProps } from '@/platform/WebPage';
import type { StageData } from '@/routes/game';
import { openBattleMatchup, openGameResult, openMatchBreakdown, startGame } from '@/routes/matches';
import { stopTheClock } from '@/testing/clock';
import { goBack, leaveEmpty, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

/**
 * Holds the props of the last rendered page. Jest lets a mock factory use outer variables only if
 * their names start with "mock".
 */
let mockPage: WebPageProps | undefined;

jest.mock('@/platform/WebPage', () => ({
  WebPage: (page: WebPageProps) => {
    mockPage = page;
    return null;
  },
}));

const BANS = 'nuvra.screens.game.SelectMapBans';
const VIDEO = 'nuvra.game.screens.StartGameAnimation';
const RESULT = 'nuvra.screens.game.PostGameResult';

stopTheClock();

/**
 * The given values are spread last, so an explicit undefined also replaces a default. `wins` has
 * no default.
 */
const stage = (series: Partial<StageData>): StageData => ({
  circuitId: 1,
  stageId: 1,
  icon: '',
  name: 'Grand Final',
  progress: '1/2',
  teamName: 'NOVA',
  bestOf: 2,
  games: 3,
  legacyWins: 0,
  legacyWinsTotal: 1,
  ...series,
});

/** Opens a match's first screen. `isOld`: the match is watched again, so it must return to the screen below. */
async function openMatch({
  isOld = false,
  isWon,
  stageData,
}: {
  isOld?: boolean;
  isWon?: boolean;
  stageData?: StageData;
} = {}) {
  const app = await openApp(() => {});
  const { world } = app.connection;
  // Fills the service with finished matches, so there is a breakdown to fetch.
  playPastMatches(world);
  const roster = [...rosterBook(world).values()].find(({ userId }) => userId === app.user.id);
  // Without isWon, the first match will do, whoever won it.
  const match = matchesOf(world, 'pve', roster?.id ?? 0).find(
    ({ user1 }) => isWon === undefined || user1.winner === isWon,
  );
  const path = `ultimate-team/pve/games/${match?.id}`;
  const { game: breakdown } = await fetchData<{ game: GameBreakdown }>(app.jwt, path);

  leaveEmpty(BANS);
  // This screen lies below the match. Its key lets the tests tell whether the user came back to
  // it.
  await settle(() => showModal({ screens: [layout(BANS, {} as never)] }));
  const before = shownScreen().key;
  // An old match is told where to return to, a new one where the next match starts. The two ways
  // are never given together.
  const way = isOld ? { popToComponentId: before } : { nextComponentId: before };
  await settle(() => openBattleMatchup(before, { breakdown, stageData, ...way }));
  await screen.findByText('Battle Matchup');
  return { ...app, breakdown, before };
}

const watch = async () => {
  await press('CONTINUE');
  await press('SKIP ANIMATION');
  await waitFor(() => expect(mockPage).toBeDefined());
};
/**
 * The handler gets its message as a JSON string, so objects are converted first.
 */
const post = (message: object) => settle(() => mockPage?.onMessage?.(JSON.stringify(message)));
/**
 * Wrapped in act, so that state changes made by the timers are rendered before the test goes on.
 */
const letPass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
/**
 * Counts hidden buttons as well, so a second result lying on top of the first would be noticed.
 */
const results = () => screen.getAllByRole('button', { name: 'DONE', includeHiddenElements: true }).length;

test('after the replay has ended, the result shows the cards’ final health', async () => {
  const { breakdown, connection, store } = await openMatch();
  expect(store.getState().app.isInMatch).toBe(true);
  await watch();
  // Swiping back on an iPhone must not lead to the video, which has already been played.
  expect(shownScreen().options.get().canGoBack).toBe(false);
  await settle(() => mockPage?.onLoadEnd?.());
  const [fallen, standing] = breakdown.user1.roster.cards.map(({ card }) => card.id);
  // Health is keyed by card id. Of the two cards only the first is no longer alive, so exactly one
  // is marked as fallen.
  await post({ [fallen ?? 0]: { health: 0, alive: false }, [standing ?? 0]: { health: 35, alive: true } });
  expect(screen.getAllByLabelText('Fallen')).toHaveLength(1);
  await post({ message: 'round_ended' });
  // The result opens within a second of the end of the round.
  await letPass(1000);
  expect(shownScreen().name).toBe(RESULT);
  expect(screen.getAllByLabelText('Fallen')).toHaveLength(1);
  // The page may still send messages or fail after the result has opened. Neither may open a
  // second one.
  await post({ message: 'round_ended' });
  await settle(() => mockPage?.onError?.(new Error('Too late')));
  expect(results()).toBe(1);

  skipCooldown();
  await press('DONE');
  expect(store.getState().app.isInMatch).toBe(false);
  // The match may have changed the user's rank, so leaving the result requests their row of the
  // weekly board again.
  expect(connection.calls.join()).toMatch(/leaderboards\/1\/pve\/user\/\d+\?type=week/);
});

test.each<[string, leave: () => Promise<unknown>]>([
  ['fails to load', () => settle(() => mockPage?.onError?.(new Error('Gone')))],
  ['takes too long to load', () => letPass(20_000)],
  [
    'is skipped',
    async () => {
      // The replay can't be skipped before its page has loaded.
      expect(screen.getByRole('button', { name: 'SKIP TO SUMMARY' })).toBeDisabled();
      await settle(() => mockPage?.onLoadEnd?.());
      await press('SKIP TO SUMMARY');
      await letPass(100);
    },
  ],
])('if the replay %s, the result opens without the cards’ health', async (_, leave) => {
  await openMatch();
  await watch();
  await leave();
  expect(shownScreen().name).toBe(RESULT);
  // The page sent no message in any of these cases, so there is no health to show.
  expect(screen.queryByLabelText('Health')).toBeNull();
});

test('a replay that has loaded continues even if it sends no messages', async () => {
  await openMatch();
  await watch();
  await settle(() => mockPage?.onLoadEnd?.());
  // Three times the 20 seconds after which a page that hasn't loaded is given up. Loading must
  // therefore end that limit.
  await letPass(60_000);
  expect(shownScreen().name).toBe('nuvra.screens.game.WatchGame');
});

test('the chosen speed is sent to the replay’s page once that has loaded', async () => {
  await openMatch();
  await watch();
  const run = jest.fn();
  const { ref } = mockPage ?? {};
  // The mocked page fills no ref, so the test puts in an object that records the scripts it is
  // asked to run.
  if (ref && typeof ref === 'object') ref.current = { run, stop: () => {} };
  // Takes the digit after "value: " out of each script.
  const speeds = () => run.mock.calls.map(([script]) => Number(/value: (\d)/.exec(script)?.[1]));
  await press('Pause');
  // Pause was pressed before the page had loaded, so nothing may be sent yet.
  expect(speeds()).toEqual([]);
  await settle(() => mockPage?.onLoadEnd?.());
  for (const name of ['4x', 'Pause', 'Play']) {
    skipCooldown();
    await press(name);
  }
  // The first 0 is the earlier pause, sent on loading. Then come 4x, Pause and Play, which sends 2
  // even though 4 was chosen before the pause.
  expect(speeds()).toEqual([0, 4, 0, 2]);
});

test.each([
  ['a new match', []],
  ['its video', ['CONTINUE']],
])('“back” skips from %s to the result, and from there leaves the match', async (_, way) => {
  const { before } = await openMatch();
  for (const button of way) await press(button);
  await goBack();
  expect(shownScreen().name).toBe(RESULT);
  await goBack();
  // Checks the key and the name, so neither the old screen nor a new one of the same kind may be
  // showing.
  expect(shownScreen().key).not.toBe(before);
  expect(shownScreen().name).not.toBe(BANS);
});

test('“back” returns from an old match to where it was opened', async () => {
  const { before } = await openMatch({ isOld: true });
  await press('CONTINUE');
  await goBack();
  expect(shownScreen().key).toBe(before);
});

test('repeated taps can’t skip a match’s first screen before it is visible', async () => {
  // Both taps hit the same spot, and their times are given explicitly instead of being taken from
  // the clock.
  const tapAt = (timestamp: number) => ({ nativeEvent: { pageX: 200, pageY: 750, timestamp } });
  acceptPress(tapAt(0));
  // Stop the clock, or on a busy machine the screen could become visible before the tap.
  jest.spyOn(performance, 'now').mockReturnValue(performance.now());
  await openMatch();
  const tap = async (timestamp: number) => {
    recordTouch(tapAt(timestamp));
    await settle(() => fireEvent.press(screen.getByRole('button', { name: 'CONTINUE' }), tapAt(timestamp)));
    return shownScreen().name;
  };
  // The tap at 700 is ignored and the matchup stays. The one at 1400 goes on to the video.
  expect(await tap(700)).toBe('nuvra.screens.game.BattleMatchup');
  skipCooldown();
  skipCooldown();
  expect(await tap(1400)).toBe(VIDEO);
});

test.each([
  ['SKIP', RESULT],
  ['WATCH GAME', VIDEO],
])(
  'the match breakdown shows the numbers of both sides, and %s continues from there',
  async (button, screenName) => {
    const { breakdown } = await openMatch();
    const matchup = shownScreen().key;
    // The breakdown doesn't know how to continue. It is given both ways as functions, each
    // starting from the matchup below it.
    const skipGame = () => openGameResult(matchup, { breakdown });
    const start = () => startGame(matchup, { breakdown });
    await settle(() => openMatchBreakdown({ breakdown, skipGame, startGame: start }));
    await screen.findByText('DECK RATING');
    await press(button);
    await waitFor(() => expect(shownScreen().name).toBe(screenName));
  },
);

// With bestOf at 2, one win leaves the opponent standing and two beat them. In the last case
// `games` is 0 and single wins count instead: 1 of 3 isn't enough.
test.each<[string, Partial<StageData>, isOffered: boolean]>([
  ['after a win and a loss', { wins: 1 }, true],
  ['once the series is won', { wins: 2 }, false],
  ['if the number of wins is unknown', { wins: undefined }, false],
  ['while more single wins are needed', { games: 0, legacyWins: 1, legacyWinsTotal: 3 }, true],
])('the next match is only offered if the opponent isn’t beaten yet: %s', async (_, series, isOffered) => {
  const { before } = await openMatch({ stageData: stage(series) });
  await goBack();
  await screen.findByRole('button', { name: 'DONE' });
  const next = screen.queryByRole('button', { name: /PLAY NEXT MATCH/ });
  expect(next !== null).toBe(isOffered);
  if (!next) return;
  skipCooldown();
  await settle(() => fireEvent.press(next));
  // The next match starts from the screen that openMatch passed as nextComponentId.
  expect(shownScreen().key).toBe(before);
});

test('after a match in a circuit, the user’s rank there is refetched', async () => {
  const { connection } = await openMatch({ stageData: stage({ wins: 2 }) });
  await goBack();
  await press('DONE');
  // The stage belongs to circuit 1, so that circuit's board is requested.
  expect(connection.calls.join()).toMatch(/pve-circuit\/1\/user\/\d+/);
});

test.each([
  [true, 1],
  [false, 0],
])(
  'playing a beaten opponent again only shows “defeated” if the user wins (here: %s)',
  async (isWon, banners) => {
    // The series stands at two wins in both cases, so only the result of this match can make the
    // difference.
    await openMatch({ isWon, stageData: stage({ wins: 2 }) });
    await goBack();
    // Waits for the result first, or a count of zero banners could pass before anything is shown.
    await screen.findByRole('heading', { name: isWon ? 'Victory' : 'Defeat' });
    expect(screen.queryAllByText(/DEFEATED!/)).toHaveLength(banners);
  },
);
