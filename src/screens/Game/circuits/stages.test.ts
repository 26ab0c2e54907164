import type { CircuitStage, PveRoster } from '@/data/records';
import { type Mark, marksOf, nextOpponentOf, opponentsOf, progressOf, seriesOf } from './stages';

const series = { ut_pve_roster_id: 1, games: 3, best_of: 2, wins: 0 };
const counted = { ut_pve_roster_id: 1, games: 0, best_of: 0, wins: 3 };
const result = (match_wins: number, match_losses: number, wins = 0) => ({
  ut_pve_roster_id: 1,
  match_wins,
  match_losses,
  wins,
});

test.each<[string, typeof series, ReturnType<typeof result> | undefined, boolean, Mark[]]>([
  ['a series at 1–1', series, result(1, 1), false, ['won', 'lost', 'open']],
  ['a series won 2–0', series, result(2, 0), true, ['won', 'won', 'skipped']],
  ['a series won 2–1', series, result(2, 1), true, ['won', 'won', 'lost']],
  ['a series that hasn’t begun', series, undefined, false, ['open', 'open', 'open']],
  // Opponents without a series are beaten by a number of wins. Losses don't count.
  ['one of three single wins', counted, result(0, 4, 1), false, ['won', 'open', 'open']],
  ['three of three single wins', counted, result(0, 0, 3), true, ['won', 'won', 'won']],
])('%s has the right marks', (_, stageRoster, progress, isBeaten, marks) => {
  const standing = seriesOf({ stageRoster, progress }, false);
  expect(standing.isBeaten).toBe(isBeaten);
  expect(marksOf(standing)).toEqual(marks);
  const stage = {
    completed: false,
    rosters: [stageRoster],
    rosterProgress: progress ? [progress] : [],
  } as unknown as CircuitStage;
  expect(progressOf(stage).beaten).toBe(isBeaten ? 1 : 0);
});

const stageOf = (part: Partial<CircuitStage>) =>
  ({ rosterProgress: [], completed: false, ...part }) as CircuitStage;

test('in a completed stage all opponents are beaten, and a stage without opponents is at 0%', () => {
  const rosters = [series, { ...series, ut_pve_roster_id: 2 }, { ...series, ut_pve_roster_id: 3 }];
  expect(progressOf(stageOf({ rosters, completed: true }))).toEqual({ beaten: 3, total: 3, percentage: 100 });
  expect(progressOf(stageOf({ rosters: [] }))).toEqual({ beaten: 0, total: 0, percentage: 0 });
});

test('the next opponent is the weakest one that isn’t beaten yet', () => {
  const rosters = [1, 2, 3, 4].map((id) => ({ ...series, ut_pve_roster_id: id }));
  const stage = stageOf({ rosters, rosterProgress: [{ ...result(2, 0), ut_pve_roster_id: 2 }] });
  // The fourth roster hasn't loaded.
  const loaded = [
    { id: 1, rating: 80 },
    { id: 2, rating: 70 },
    { id: 3, rating: 75 },
  ] as PveRoster[];
  const order = opponentsOf(stage, loaded).map(({ stageRoster }) => stageRoster.ut_pve_roster_id);
  expect(order).toEqual([2, 3, 1, 4]);
  expect(nextOpponentOf(stage, loaded)?.roster?.id).toBe(3);
});
