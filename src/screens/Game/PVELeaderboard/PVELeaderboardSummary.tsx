import type { Circuit } from '@/data/records';
import { openPveLeaderboard } from '@/routes/game';
import { UserLeaderboard } from '../leaderboards/UserLeaderboard';
import { pveLeaderboards } from './slice';

interface Props {
  /** Of the screen on whose stack the board opens. */
  componentId: string;
  /** Without it the category's board. */
  circuit?: Circuit;
}

/** Where the signed-in user stands this week; leads to the board. */
export function PVELeaderboardSummary({ componentId, circuit }: Props) {
  return (
    <UserLeaderboard
      boards={pveLeaderboards}
      name={{ period: 'week', circuitId: circuit?.id }}
      onPress={() => openPveLeaderboard(componentId, circuit)}
    />
  );
}
