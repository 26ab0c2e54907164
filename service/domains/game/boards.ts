/*
 * Keeps wins, losses and scores per user for each week and month, and serves them as ranked lists.
 * Reading a board and counting a match both go through `boardOf`, which makes the board on first
 * use and stores it with its world. The key includes the end of the period, so a new week or month
 * gets a new board without any reset. Ranks aren't stored but worked out from the rows on each
 * request.
 */
import type { GameBreakdown, GameLeaderboardEntry, LeaderboardReward } from '@service/records';
import type { Input } from '../../core/Input';
import { pageOf } from '../../core/paging';
import type { Domain } from '../../Domain';
import { domainState } from '../../world/parts';
import { DEMO, hasPlayedBefore } from '../../world/seedUsers';
import { DAY } from '../../world/time';
import type { World } from '../../world/World';
import type { GameKind } from './matches';

/** Weeks are counted from January 5, 1970. */
const FIRST_MONDAY = 4 * DAY;

type Period = 'week' | 'month';

type BoardName = GameKind | `circuit ${number}`;

interface Row {
  wins: number;
  losses: number;
  score: number;
}

function endOf({ clock }: World, period: Period): number {
  if (period === 'week') {
    // Counts the full weeks since the first Monday and returns the start of the next one. On day
    // 10 after January 1, 1970, (10 - 4) / 7 rounds down to 0, so the week ends on day 4 + 7 = 11.
    // Exactly at that moment the next week has begun.
    return FIRST_MONDAY + (Math.floor((clock.now() - FIRST_MONDAY) / (7 * DAY)) + 1) * 7 * DAY;
  }
  const now = new Date(clock.now());
  // `Date.UTC` carries month 12 over into January of the next year, so December needs no case of
  // its own.
  return Date.UTC(now.getUTCFullYear(), now.getUTCMonth() + 1);
}

/**
 * Maps a board's key to its rows by user id. Boards of past periods stay here, and `boardOf`
 * relies on that to count them.
 */
const boards = domainState(() => new Map<string, Map<number, Row>>());

/** A new leaderboard is filled with random results, so that it's never empty. */
function boardOf(world: World, name: BoardName, period: Period): Map<number, Row> {
  const key = `${name} ${period} ${endOf(world, period)}`;
  const known = boards(world).get(key);
  if (known) return known;
  // The count of earlier boards goes into the name for the random numbers, so that a new period
  // doesn't repeat old results: the third 'pve' week uses 'board pve week again again'. It counts
  // boards that were made, not weeks that have passed.
  const past = [...boards(world).keys()].filter((one) => one.startsWith(`${name} ${period} `)).length;
  const random = world.random(`board ${name} ${period}${' again'.repeat(past)}`);
  const board = new Map<number, Row>();
  for (const user of world.users.all()) {
    // The demo user gets random results only on the 'pve' leaderboards of the first week and month in which the app
    // uses them. On later ones, they start without results.
    if (!hasPlayedBefore(user) || (user.email === DEMO.email && (name !== 'pve' || past > 0))) continue;
    const { id } = user;
    // A month's results include those of the current week, so add them to the random ones.
    const inWeek = period === 'month' ? boardOf(world, name, 'week').get(id) : undefined;
    // With 10 wins in the week and a draw of 25, the month gets 35.
    const wins = random.whole(1, 30 + (inWeek ? 30 : 0)) + (inWeek?.wins ?? 0);
    const losses = random.whole(0, 30) + (inWeek?.losses ?? 0);
    // For 10 wins and 4 losses this is 200 - 24 = 176 plus the last draw. Many losses can't push
    // it below 1.
    board.set(id, { wins, losses, score: Math.max(1, wins * 20 - losses * 6 + random.whole(0, 19)) });
  }
  boards(world).set(key, board);
  return board;
}

function entriesOf(world: World, name: BoardName, period: Period): GameLeaderboardEntry[] {
  // Equal scores are ordered by user id, so the order stays the same between requests and no entry
  // is repeated or lost at the border of two pages.
  return [...boardOf(world, name, period)]
    .sort(([id, row], [otherId, other]) => other.score - row.score || id - otherId)
    .map(([id, row], index) => ({ rank: index + 1, user: world.users.shown(world.users.get(id)), ...row }));
}

export function countMatch(world: World, kind: GameKind, { user1, user2, circuitId }: GameBreakdown) {
  const counted: [BoardName, Period][] = [
    [kind, 'week'],
    [kind, 'month'],
  ];
  if (circuitId !== undefined) counted.push([`circuit ${circuitId}`, 'week']);
  for (const [name, period] of counted) {
    const board = boardOf(world, name, period);
    for (const { id, winner, points } of [user1, user2]) {
      // The opponent in a 'pve' match has no user id, and so no row.
      if (id === undefined) continue;
      const { wins, losses, score } = board.get(id) ?? { wins: 0, losses: 0, score: 0 };
      // The score stops at 0: 10 with -15 points gives 0, not -5.
      board.set(id, {
        wins: wins + (winner ? 1 : 0),
        losses: losses + (winner ? 0 : 1),
        score: Math.max(0, score + points),
      });
    }
  }
}

function rewardsOf({ catalogue }: World): LeaderboardReward[] {
  const pack = catalogue.packTemplates.find(({ acquireType }) => acquireType.includes('zarn'));
  // Without a matching template the list is empty, rather than holding an entry with no id.
  const packs = (quantity: number) => (pack ? [{ id: pack.id, quantity }] : []);
  const card = catalogue.cardTemplates.find(({ categoryId }) => categoryId === 1);
  const cardTemplates = card ? [{ id: card.id, quantity: 1 }] : [];
  const none = { cardTemplates: [], deruduvi: 0, silvercoins: 0 };
  return [
    { ...none, type: 'count', start: 0, stop: 1, packTemplates: packs(3), cardTemplates, deruduvi: 500 },
    { ...none, type: 'count', start: 2, stop: 10, packTemplates: packs(2), deruduvi: 100 },
    { ...none, type: 'percent', start: 0, stop: 25, packTemplates: packs(1), silvercoins: 1000 },
    { ...none, type: 'percent', start: 25, stop: 50, packTemplates: [], silvercoins: 400 },
  ];
}

export const gameBoards: Domain = ({ api, world }) => {
  // Any other value, or none, means the week.
  const periodOf = (query: Input): Period => (query.text('type') === 'month' ? 'month' : 'week');
  const isGame = (path: Input) => path.number('category') === 1;

  const circuitOf = (path: Input): BoardName => `circuit ${path.id('circuitId')}`;
  api.get(
    'ultimate-team/leaderboards/pve-circuit/:circuitId',
    ({ path, query }) => pageOf(entriesOf(world, circuitOf(path), 'week'), query).entries,
  );
  api.get('ultimate-team/leaderboards/pve-circuit/:circuitId/rewards', () => rewardsOf(world));
  // The filter runs after ranking, so the entry keeps its rank on the whole board. A user without
  // a row gets an empty list.
  api.get('ultimate-team/leaderboards/pve-circuit/:circuitId/user/:userId', ({ path }) =>
    entriesOf(world, circuitOf(path), 'week').filter(({ user }) => user.id === path.id('userId')),
  );

  for (const kind of ['pve', 'pvp'] as const) {
    const address = `ultimate-team/leaderboards/:category/${kind}`;
    const entries = (path: Input, query: Input) =>
      isGame(path) ? entriesOf(world, kind, periodOf(query)) : [];
    api.get(address, ({ path, query }) => pageOf(entries(path, query), query).entries);
    api.get(`${address}/reset-times`, () => ({
      week: new Date(endOf(world, 'week')).toISOString(),
      month: new Date(endOf(world, 'month')).toISOString(),
    }));
    api.get(`${address}/user/:userId`, ({ path, query }) =>
      entries(path, query).filter(({ user }) => user.id === path.id('userId')),
    );
  }
  api.get('ultimate-team/leaderboards/:category/pve/rewards', ({ path }) =>
    isGame(path) ? rewardsOf(world) : [],
  );
};
