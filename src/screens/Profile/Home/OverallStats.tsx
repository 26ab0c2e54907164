import { StandingRow } from '@/components/leaderboards/StandingRow';
import { formatFundAmount } from '@/components/shell/formatFundAmount';
import type { LeaderboardListEntry } from '@/data/records';
import { progressOf } from './ownRow';

/** In few letters, for four of them stand side by side. */
const short = (figure: number) => (figure > 0 ? formatFundAmount(figure).toLowerCase() : '-');

/** Of somebody who isn't ranked there is nothing to tell but dashes. */
export function overallFigures(own: LeaderboardListEntry | undefined) {
  if (!own) return { rank: '-', progress: '-', items: '-', score: '-' };
  return {
    rank: String(own.rank),
    progress: own.totalEntities > 0 ? `${progressOf(own)}%` : '-',
    items: short(own.cardCount),
    score: short(Math.round(10 * own.score)),
  };
}

export const OverallStats = ({ own }: { own: LeaderboardListEntry | undefined }) => (
  <StandingRow figures={overallFigures(own)} />
);
