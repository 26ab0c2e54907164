import { percentageOf } from '@/data/format/percentageOf';
import type { Circuit, CircuitStage, PveRoster, StageRoster, StageRosterProgress } from '@/data/records';

export interface Opponent {
  /** Says how many wins it takes to beat this opponent. */
  stageRoster: StageRoster;
  /** Absent until the user has played against this opponent. */
  progress: StageRosterProgress | undefined;
  /** Absent until it has been loaded. */
  roster: PveRoster | undefined;
}

const isBeaten = (opponent: Opponent) =>
  opponent.progress !== undefined && seriesOf(opponent, false).isBeaten;

export function progressOf(stage: CircuitStage) {
  const { rosters, completed } = stage;
  const beaten = completed ? rosters.length : opponentsOf(stage).filter(isBeaten).length;
  const percentage = completed ? 100 : percentageOf(beaten, rosters.length);
  return { beaten, total: rosters.length, percentage };
}

/** A stage's opponents, the weakest first. Those without a known rating come last. */
export function opponentsOf(stage: CircuitStage, rosters: readonly PveRoster[] = []): Opponent[] {
  const opponents = stage.rosters.map((stageRoster) => ({
    stageRoster,
    progress: stage.rosterProgress.find((one) => one.ut_pve_roster_id === stageRoster.ut_pve_roster_id),
    roster: rosters.find(({ id }) => id === stageRoster.ut_pve_roster_id),
  }));
  const strength = ({ roster }: Opponent) => roster?.rating || Number.MAX_VALUE;
  return opponents.sort((one, other) => strength(one) - strength(other));
}

export const nextStageOf = ({ stages }: Circuit) => stages.find(({ completed }) => !completed);

export const nextOpponentOf = (stage: CircuitStage, rosters: readonly PveRoster[]) =>
  opponentsOf(stage, rosters).find((opponent) => !isBeaten(opponent));

/**
 * How close the user is to beating an opponent. `length` is the number of marks to show: one for each match of a
 * series, or for each required win if there is no series.
 */
export function seriesOf(
  { stageRoster, progress }: Pick<Opponent, 'stageRoster' | 'progress'>,
  isStageComplete: boolean,
) {
  const { games, wins } = stageRoster;
  if (games) {
    const { best_of: needed = Math.floor(games / 2) + 1 } = stageRoster;
    const { match_wins = 0, match_losses = 0 } = progress ?? {};
    return { length: games, won: match_wins, lost: match_losses, needed, isBeaten: match_wins >= needed };
  }
  const won = isStageComplete ? wins : (progress?.wins ?? 0);
  return { length: wins, won, lost: 0, needed: wins, isBeaten: won >= wins };
}

export type Mark = 'won' | 'lost' | 'skipped' | 'open';

/**
 * Returns the marks for an opponent: first the wins, then the losses. The rest is 'skipped' if the opponent is already
 * beaten, otherwise 'open'.
 */
export const marksOf = ({ length, won, lost, isBeaten }: ReturnType<typeof seriesOf>): Mark[] =>
  Array.from({ length }, (_, index) => {
    if (index < won) return 'won';
    if (index < won + lost) return 'lost';
    return isBeaten ? 'skipped' : 'open';
  });
