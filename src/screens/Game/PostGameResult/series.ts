import type { StageData } from '@/routes/game';

/** The user's wins against a stage's opponent, and how many are needed to beat it. */
export function seriesOf({ games, bestOf, wins, legacyWins, legacyWinsTotal }: StageData) {
  return games ? { won: wins, needed: bestOf } : { won: legacyWins, needed: legacyWinsTotal };
}

/** Whether the opponent isn't beaten yet. False if the number of wins is unknown. */
export function isSeriesOpen(stageData: StageData): boolean {
  const { won, needed } = seriesOf(stageData);
  return won !== undefined && won < needed;
}

export function isSeriesWon(stageData: StageData): boolean {
  const { won, needed } = seriesOf(stageData);
  return won !== undefined && won >= needed;
}
