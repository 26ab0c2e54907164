import { percentageOf } from '@/data/format/percentageOf';
import type { Circuit, CircuitStage, PveRoster, StageRoster, StageRosterProgress } from '@/data/records';

/** What the service tells of an opponent in a stage. */
export interface Opponent {
  /** How it is to be beaten. */
  stageRoster: StageRoster;
  /** Absent as long as nobody has played it. */
  progress: StageRosterProgress | undefined;
  /** Absent until it has been loaded. */
  roster: PveRoster | undefined;
}

const isBeaten = (opponent: Opponent) =>
  opponent.progress !== undefined && seriesOf(opponent, false).isBeaten;

/** How many of a stage's opponents are beaten. */
export function standingOf(stage: CircuitStage) {
  const { rosters, completed } = stage;
  const beaten = completed ? rosters.length : opponentsOf(stage).filter(isBeaten).length;
  const percentage = completed ? 100 : percentageOf(beaten, rosters.length);
  return { beaten, total: rosters.length, percentage };
}

/** The weakest first; those that have not been loaded come last. */
export function opponentsOf(stage: CircuitStage, rosters: readonly PveRoster[] = []): Opponent[] {
  const opponents = stage.rosters.map((stageRoster) => ({
    stageRoster,
    progress: stage.rosterProgress.find((one) => one.ut_pve_roster_id === stageRoster.ut_pve_roster_id),
    roster: rosters.find(({ id }) => id === stageRoster.ut_pve_roster_id),
  }));
  const strength = ({ roster }: Opponent) => roster?.rating || Number.MAX_VALUE;
  return opponents.sort((one, other) => strength(one) - strength(other));
}

/** The stage to play next. */
export const nextStageOf = ({ stages }: Circuit) => stages.find(({ completed }) => !completed);

/** The weakest of its opponents that is still to be beaten. */
export const nextOpponentOf = (stage: CircuitStage, rosters: readonly PveRoster[]) =>
  opponentsOf(stage, rosters).find((opponent) => !isBeaten(opponent));

/** Wins and losses against an opponent, as its row of marks shows them, and how many wins it takes. */
export function seriesOf(
  { stageRoster, progress }: Pick<Opponent, 'stageRoster' | 'progress'>,
  isOver: boolean,
) {
  const { games, wins } = stageRoster;
  if (games) {
    const { best_of: needed = Math.floor(games / 2) + 1 } = stageRoster;
    const { match_wins = 0, match_losses = 0 } = progress ?? {};
    return { length: games, won: match_wins, lost: match_losses, needed, isBeaten: match_wins >= needed };
  }
  const won = isOver ? wins : (progress?.wins ?? 0);
  return { length: wins, won, lost: 0, needed: wins, isBeaten: won >= wins };
}

export type Mark = 'won' | 'lost' | 'spared' | 'open';

/** A mark for each match of a series: the wins first, then the losses, then those that are no longer needed. */
export const marksOf = ({ length, won, lost, isBeaten }: ReturnType<typeof seriesOf>): Mark[] =>
  Array.from({ length }, (_, place) => {
    if (place < won) return 'won';
    if (place < won + lost) return 'lost';
    return isBeaten ? 'spared' : 'open';
  });
