import type { StageData } from '@/routes/game';

/** How far the series against a stage's opponent has come. */
export function seriesOf({ games, bestOf, wins, legacyWins, legacyWinsTotal }: StageData) {
  return games ? { won: wins, needed: bestOf } : { won: legacyWins, needed: legacyWinsTotal };
}

/** The opponent is still to be beaten. Nobody knows without the wins so far. */
export function isSeriesOpen(stageData: StageData): boolean {
  const { won, needed } = seriesOf(stageData);
  return won !== undefined && won < needed;
}

export function isSeriesWon(stageData: StageData): boolean {
  const { won, needed } = seriesOf(stageData);
  return won !== undefined && won >= needed;
}
