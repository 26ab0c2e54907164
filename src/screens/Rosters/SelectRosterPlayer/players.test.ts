/*
 * Checks who is listed for a role, who can be chosen and how the list is sorted, using one set of
 * five players in two teams. The expectations are lists of player ids, so they cover membership
 * and order at once.
 */
import type { Player, PlayerSummary, Team } from '@/data/records';
import { canPlay, PLAYER_SORT_OPTIONS, playersOfRole } from './players';

const RIFLER = 1;
const SNIPER = 2;

/**
 * `fields` is spread last, so a test names only what differs from a rifler of team 1 with a
 * salary.
 */
const player = (id: number, fields: Partial<Player>): Player => ({
  id,
  handle: `player${id}`,
  name: '',
  country: 'se',
  images: [],
  maxSalary: 5000,
  playerFrames: [{ playerRoleId: RIFLER, teamId: 1 }],
  ...fields,
});
const summary = (playerId: number, fields: Partial<PlayerSummary> = {}): PlayerSummary => ({
  playerId,
  count: 1,
  total: 3,
  minRating: 60,
  maxRating: 70,
  ...fields,
});
const teams = [
  { id: 1, shortName: 'NWD' },
  { id: 2, shortName: 'AXE' },
] as Team[];

const players = [
  player(1, { handle: 'Zeta', country: 'de' }),
  player(2, { playerFrames: [{ playerRoleId: SNIPER, teamId: 2 }] }),
  // Once a rifler, now a sniper in another team.
  player(3, {
    handle: 'alpha',
    playerFrames: [
      { playerRoleId: SNIPER, teamId: 2 },
      { playerRoleId: RIFLER, teamId: 1 },
    ],
  }),
  player(4, { handle: 'Beta', maxSalary: undefined }),
  player(5, { handle: 'gamma', maxSalary: 9000 }),
];
/**
 * Ids run from 5 down to 1 with ratings from 65 to 61. This order shows up again wherever a
 * comparison finds a tie.
 */
const all = [5, 4, 3, 2, 1].map((id) => summary(id, { maxRating: 60 + id }));
const idsOf = (rows: { player: Player }[]) => rows.map(({ player: { id } }) => id);

test('a role lists all players who ever had it, as long as the user has cards of them', () => {
  expect(idsOf(playersOfRole(RIFLER, all, players, teams))).toEqual([5, 4, 3, 1]);
  expect(idsOf(playersOfRole(SNIPER, all, players, teams))).toEqual([3, 2]);
  // A count of 0 and an id without a player record each drop the row.
  expect(playersOfRole(RIFLER, [summary(1, { count: 0 }), summary(99)], players, teams)).toEqual([]);
});

// Player 4 has no salary. Player 3 now plays for team 2, where nobody has been a rifler, so only
// the sniper list lets the user choose them.
test('players without a salary, or in a team without that role, can’t be chosen', () => {
  expect(idsOf(playersOfRole(RIFLER, all, players, teams).filter(canPlay))).toEqual([5, 1]);
  expect(idsOf(playersOfRole(SNIPER, all, players, teams).filter(canPlay))).toEqual([3, 2]);
});

// By salary, 5 leads with 9000, 3 and 1 tie at 5000 and keep their order, and 4 counts as 0. By
// team, 3 comes first because a missing team sorts as empty text.
test.each([
  ['name', [3, 4, 5, 1]],
  ['rating', [5, 4, 3, 1]],
  ['salary', [5, 3, 1, 4]],
  ['country', [1, 5, 4, 3]],
  ['team', [3, 5, 4, 1]],
])('players can be sorted by %s', (key, ids) => {
  const compare = PLAYER_SORT_OPTIONS.find(({ id }) => id === key)?.compare;
  expect(idsOf(playersOfRole(RIFLER, all, players, teams).sort(compare))).toEqual(ids);
});
